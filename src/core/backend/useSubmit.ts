import { useEffect, useRef, useState } from 'react';
import { StatusStringConsts } from '@/core/constants/enums';
import { logError } from '@/core/log';
import { GetGlobalConstants } from '@/core/session/session';
import { toast } from '@/platform/feedback';
import { beginPending } from './pending';

/** One piece of work at a time: a second tap while it runs does nothing. */
export function useSubmit() {
  const [busy, setBusy] = useState(false);
  const isRunning = useRef(false);
  const endPending = useRef(() => {});

  // Work goes on after its screen has closed, and may have a change still to send. But some never settles, such as
  // sharing to certain apps, so then it stays pending only for as long as a step can take.
  useEffect(
    () => () => {
      if (isRunning.current) setTimeout(endPending.current, GetGlobalConstants().APICallWaitFor);
    },
    [],
  );

  async function submit(work: () => Promise<unknown>) {
    if (isRunning.current) return;
    isRunning.current = true;
    setBusy(true);
    endPending.current = beginPending({ kind: 'action' });
    await reportingFailure(work).finally(endPending.current);
    isRunning.current = false;
    setBusy(false);
  }

  return { busy, submit };
}

async function reportingFailure(work: () => Promise<unknown>) {
  try {
    await work();
  } catch (error) {
    logError(error, 'useSubmit');
    toast(StatusStringConsts.errorMessage);
  }
}
