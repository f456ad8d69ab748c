import { useLayoutEffect, useRef, useState } from 'react';
import { unknownOutcomeMessage } from '@/core/backend/write';
import { logError } from '@/core/log';
import { tell } from '@/platform/feedback';

export interface ScanCountResult {
  isCounted: boolean;
  /** Why the code wasn't counted. */
  message: string;
  /** The response was lost, so the code may have been counted after all. */
  isUnconfirmed?: boolean;
}

/** The result of a code whose response was lost. */
export const unconfirmedScan: ScanCountResult = {
  isCounted: false,
  isUnconfirmed: true,
  message: unknownOutcomeMessage,
};

/** Returning nothing means that the code was counted. */
export type ScanHandler = (code: string, isTyped: boolean) => Promise<ScanCountResult | undefined> | undefined;

export type ScanFailure = { id: number; code: string; message: string };

export const reasonOf = ({ message }: ScanFailure) => message || 'Not counted!';

/**
 * Passes scanned codes to `handle` one at a time and in order. Equal codes are not merged, and codes that are still
 * waiting when the screen closes are handled all the same, and an alert names those that then fail.
 */
export function useScanQueue(handle: ScanHandler) {
  const [added, setAdded] = useState(0);
  const [handled, setHandled] = useState(0);
  const [failures, setFailures] = useState<readonly ScanFailure[]>([]);
  const tail = useRef(Promise.resolve<ScanCountResult | undefined>(undefined));
  const lastId = useRef(0);
  const lastHandledId = useRef(0);
  const unseenFailures = useRef<string[]>([]);
  const latestHandle = useRef(handle);
  const isMounted = useRef(false);
  const resume = useRef<() => void>(undefined);

  useLayoutEffect(() => {
    latestHandle.current = handle;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the cleanup signals that `handled` has been rendered
  useLayoutEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
      resume.current?.();
    };
  }, [handled]);

  const run = async (id: number, code: string, isTyped: boolean) => {
    const result = await attempt(latestHandle.current, code, isTyped);
    if (result && !result.isCounted) {
      const failure = { id, code, message: result.message };
      setFailures((before) => [failure, ...before]);
      if (!isMounted.current) unseenFailures.current.push(`${code}: ${reasonOf(failure)}`);
    }
    if (id === lastId.current && unseenFailures.current.length > 0) {
      void tell('Please check these codes', unseenFailures.current.splice(0).join('\n'));
    }
    lastHandledId.current = id;
    setHandled(id);
    // Wait for the render, so that the next code's handler sees the state that this one set (a bin, then its items).
    if (isMounted.current) {
      await new Promise<void>((resolve) => {
        resume.current = resolve;
      });
    }
    return result;
  };

  return {
    /** Resolves with the handler's result; never rejects. */
    add: (code: string, isTyped = true) => {
      lastId.current += 1;
      const id = lastId.current;
      setAdded(id);
      tail.current = tail.current.then(() => run(id, code, isTyped));
      return tail.current;
    },
    /** Codes waiting or being handled. */
    pending: added - handled,
    /** For event handlers, which would be recreated by every scan if they read `pending`. */
    isIdle: () => lastHandledId.current === lastId.current,
    /** Codes that weren't counted, newest first. */
    failures,
    clearFailures: () => setFailures([]),
  };
}

async function attempt(handle: ScanHandler, code: string, isTyped: boolean): Promise<ScanCountResult | undefined> {
  try {
    return await handle(code, isTyped);
  } catch (error) {
    logError(error, 'Scanned code');
    return { isCounted: false, message: 'Something went wrong!!' };
  }
}
