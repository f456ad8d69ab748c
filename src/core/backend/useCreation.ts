import { useRef } from 'react';
import { perform } from './write';

export type Create = typeof perform;

/**
 * Returns the `perform` of a form that creates a record. After an unknown outcome every further attempt counts as a
 * repeat until one is done, whatever has been edited.
 */
export function useCreation(): Create {
  const unconfirmed = useRef<unknown>(undefined);

  return async (operation, payload, action) => {
    // The first attempt's body, so that a form which is opened again and filled in alike is asked too.
    const identity = unconfirmed.current ?? payload;
    const result = await perform(operation, payload, { ...action, identity });
    if (result.outcome === 'unknown' && !result.isDeclined) unconfirmed.current = identity;
    if (result.outcome === 'done') unconfirmed.current = undefined;
    return result;
  };
}
