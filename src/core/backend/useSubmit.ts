import { useEffect, useRef, useState } from 'react';
import { StatusStringConsts } from '@/core/constants/enums';
import { logError } from '@/core/log';
import { toast } from '@/platform/feedback';
import { beginPending } from './pending';

/** One piece of work at a time: a second tap while it runs does nothing. */
export function useSubmit() {
  const [busy, setBusy] = useState(false);
  const isRunning = useRef(false);

  // Some work never settles, such as sharing to certain apps: it must not stay pending after its screen has closed.
  useEffect(() => (busy ? beginPending({ kind: 'action' }) : undefined), [busy]);

  async function submit(work: () => Promise<unknown>) {
    if (isRunning.current) return;
    isRunning.current = true;
    setBusy(true);
    await reportingFailure(work);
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
