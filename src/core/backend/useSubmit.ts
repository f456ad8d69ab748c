import { useRef, useState } from 'react';
import { StatusStringConsts } from '@/core/constants/enums';
import { logError } from '@/core/log';
import { toast } from '@/platform/feedback';
import { beginPending } from './pending';

/** One piece of work at a time: a second tap while it runs does nothing. */
export function useSubmit() {
  const [busy, setBusy] = useState(false);
  const isRunning = useRef(false);

  async function submit(work: () => Promise<unknown>) {
    if (isRunning.current) return;
    isRunning.current = true;
    setBusy(true);
    await reportingFailure(work).finally(beginPending({ kind: 'action' }));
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
