import { useRef } from 'react';
import { perform } from './write';

export type Create = typeof perform;

const again = {
  title: 'Send again?',
  message: 'This has been saved. Sending it again would save it twice.',
  yes: 'Send again',
  no: 'Cancel',
};

/**
 * Returns the `perform` of a form that creates a record. After an unknown outcome every further attempt counts as a
 * repeat until one is done, whatever has been edited, unless the record has an `identity` of its own. A form that
 * `staysOpen` looks as if nothing had been saved, so it also asks before it creates the same record again.
 */
export function useCreation({ staysOpen = false } = {}): Create {
  const unconfirmed = useRef<unknown>(undefined);
  const created = useRef('');

  return async (operation, payload, action) => {
    // The first attempt's body, so that a form which is opened again and filled in alike is asked too.
    const identity = action?.identity ?? unconfirmed.current ?? payload;
    const body = JSON.stringify(payload);
    // An attempt in doubt has a question of its own.
    const confirm = body === created.current && identity !== unconfirmed.current ? again : undefined;
    const result = await perform(operation, payload, { confirm, ...action, identity });
    if (result.outcome === 'unknown' && !result.isDeclined) unconfirmed.current = identity;
    if (result.outcome === 'done') {
      unconfirmed.current = undefined;
      if (staysOpen) created.current = body;
    }
    return result;
  };
}
