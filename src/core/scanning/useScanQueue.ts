import { useState, useSyncExternalStore } from 'react';
import { beginPending } from '@/core/backend/pending';
import { unknownOutcomeMessage } from '@/core/backend/write';
import { logError } from '@/core/log';
import { onSessionEnd } from '@/core/session/lifetime';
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
 * waiting when the screen closes are handled all the same. A code's handler is that of the render in which it was
 * scanned: what one code changes for the next, such as the chosen box, belongs in `useLive`.
 * `of` names what the codes change, for a screen that waits for them with `useIsPending`.
 */
export function useScanQueue(handle: ScanHandler, of?: string) {
  const [queue] = useState(createScanQueue);
  const { pending, failures } = useSyncExternalStore(queue.subscribe, queue.state, queue.state);
  return {
    /** Resolves with the handler's result; never rejects. */
    add: (code: string, isTyped = true) => queue.add(code, of, () => handle(code, isTyped)),
    /** Codes waiting or being handled. */
    pending,
    /** For event handlers, which would be recreated by every scan if they read `pending`. */
    isIdle: () => queue.state().pending === 0,
    /** Codes that weren't counted, newest first. */
    failures,
    clearFailures: queue.clearFailures,
  };
}

type Scan = {
  id: number;
  code: string;
  handle: () => ReturnType<ScanHandler>;
  settle: (result: ScanCountResult | undefined) => void;
  endPending: () => void;
};

/** Outlives the screen that shows it, but not the session: an alert names the codes that fail after either. */
function createScanQueue() {
  /** The first one is being handled. */
  const waiting: Scan[] = [];
  const viewers = new Set<() => void>();
  const unseen: string[] = [];
  let lastId = 0;
  let failures: readonly ScanFailure[] = [];
  let state = { pending: 0, failures };

  function show() {
    state = { pending: waiting.length, failures };
    for (const update of [...viewers]) update();
  }

  function fail({ id, code }: Scan, message: string, isSeen = viewers.size > 0) {
    const failure = { id, code, message };
    failures = [failure, ...failures];
    if (!isSeen) unseen.push(`${code}: ${reasonOf(failure)}`);
  }

  const tellUnseen = () => void alertFailures(unseen.splice(0));

  /** The handler of the first code may never return. */
  function dropAll() {
    for (const [index, scan] of waiting.splice(0).entries()) {
      fail(scan, index === 0 ? unknownOutcomeMessage : 'Not sent', false);
    }
    tellUnseen();
    show();
  }

  async function work() {
    const stop = onSessionEnd(() => {
      stop();
      dropAll();
    });
    for (let scan = waiting[0]; scan; scan = waiting[0]) {
      const result = await attempt(scan);
      if (scan !== waiting[0]) break;
      waiting.shift();
      scan.endPending();
      if (result && !result.isCounted) fail(scan, result.message);
      show();
      scan.settle(result);
    }
    stop();
    tellUnseen();
  }

  return {
    state: () => state,
    subscribe(update: () => void) {
      viewers.add(update);
      return () => viewers.delete(update);
    },
    add(code: string, of: string | undefined, handle: Scan['handle']) {
      return new Promise<ScanCountResult | undefined>((settle) => {
        lastId += 1;
        waiting.push({ id: lastId, code, handle, settle, endPending: beginPending({ kind: 'scannedCode', of }) });
        show();
        if (waiting.length === 1) void work();
      });
    },
    clearFailures() {
      failures = [];
      show();
    },
  };
}

/** The lines of the open alert. */
let alerted: readonly string[] = [];

/** Another queue may have failures too, and Android's next alert replaces the open one: it repeats its lines. */
async function alertFailures(lines: readonly string[]) {
  if (lines.length === 0) return;
  const all = [...alerted, ...lines];
  alerted = all;
  await tell('Please check these codes', all.join('\n'));
  if (alerted === all) alerted = [];
}

async function attempt({ handle }: Scan): Promise<ScanCountResult | undefined> {
  try {
    return await handle();
  } catch (error) {
    logError(error, 'Scanned code');
    return { isCounted: false, message: 'Something went wrong!!' };
  }
}
