import { useRef } from 'react';
import { duringSession } from '@/core/session/lifetime';
import { confirm } from '@/platform/feedback';
import { doubtWrite, perform, settleWrite } from './write';

export type Create = typeof perform;

/**
 * Returns the `perform` of a form that creates a record. After an unknown outcome every further attempt counts as a
 * repeat until one is done, whatever has been edited. A form that stays open asks before it creates the same again.
 */
export function useCreation(): Create {
  const unconfirmed = useRef<unknown[]>([]);
  const created = useRef('');

  return async (operation, payload, action) => {
    const record = JSON.stringify([operation, payload]);
    if (record === created.current && !(await confirmAnother())) return { outcome: 'cancelled' };
    // The first attempt's body, so that a form which is opened again and filled in alike is asked too.
    const identity = unconfirmed.current[0] ?? payload;
    const result = await perform(operation, payload, { ...action, identity });
    if (result.outcome === 'unknown' && !result.isDeclined) {
      unconfirmed.current.push(payload);
      doubtWrite(operation, payload);
    }
    if (result.outcome === 'done') {
      created.current = record;
      for (const body of unconfirmed.current.splice(0)) settleWrite(operation, body);
    }
    return result;
  };
}

const confirmAnother = () =>
  duringSession(
    confirm('Send again?', {
      message: 'This was saved a moment ago. Sending it again saves it twice.',
      yes: 'Send again',
      no: 'Cancel',
    }),
  );
