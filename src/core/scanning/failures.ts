import { holdTaps } from '@/core/focus/tapHold';
import { createVars, useVars } from '@/core/session/createVars';

export type ScanFailure = { id: number; code: string; message: string };

let lastId = 0;

export function scanFailure(code: string, message: string): ScanFailure {
  lastId += 1;
  return { id: lastId, code, message: message || 'Not counted!' };
}

/** Outlives the session whose codes it names. */
const unseen = createVars(() => ({ failures: [] as readonly ScanFailure[] }));

/** Shows a code above all screens, since the one where it was scanned has closed or isn't in front. */
export function nameFailure(failure: ScanFailure) {
  // The screen moves down under the finger.
  if (unseen.get().failures.length === 0) holdTaps();
  unseen.set({ failures: [failure, ...unseen.get().failures] });
}

export const useUnseenFailures = () => useVars(unseen, ({ failures }) => failures);

export const dismissUnseenFailures = unseen.reset;
