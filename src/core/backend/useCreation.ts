import { useRef } from 'react';
import { doubtWrite, perform, settleWrite } from './write';

export type Create = typeof perform;

/**
 * Returns the `perform` of a form that creates a record. After an unknown outcome every further attempt counts as a
 * repeat until one is done, whatever has been edited.
 */
export function useCreation(): Create {
  const unconfirmed = useRef<unknown[]>([]);

  return async (operation, payload, action) => {
    // The first attempt's body, so that a form which is opened again and filled in alike is asked too.
    const identity = unconfirmed.current[0] ?? payload;
    const result = await perform(operation, payload, { ...action, identity });
    if (result.outcome === 'unknown' && !result.isDeclined) {
      unconfirmed.current.push(payload);
      doubtWrite(operation, payload);
    }
    if (result.outcome === 'done') {
      for (const body of unconfirmed.current.splice(0)) settleWrite(operation, body);
    }
    return result;
  };
}
