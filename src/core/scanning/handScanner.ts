import { createVars, useVars } from '@/core/session/createVars';
import { GetGlobalConstants, useSession } from '@/core/session/session';

/** Nobody types a code's keys in so little time each, */
const keyMs = 40;
/** or ends one so soon after typing or pasting it. */
const endMs = 100;
/** Two thumbs are quick enough for two digits and Enter. */
const minLength = 4;

/** Lasts until the app is closed: the next user has the same phone and scanner. */
const seen = createVars(() => ({ hasTyped: false }));

/** Whether codes come from a hand scanner: the device is one, or one has typed a code before. */
export function useHandScanner() {
  const isScanDevice = useSession((session) => session.isScanDevice);
  const hasTyped = useVars(seen, (vars) => vars.hasTyped);
  return isScanDevice || hasTyped;
}

/** The same for handlers. */
export const hasHandScanner = () => GetGlobalConstants().isScanDevice || seen.get().hasTyped;

/** Tells a scanner from a person by the milliseconds from a code's first and last key to the one that ends it. */
export function noteTyping(code: string, sinceFirstKey: number, sinceLastKey: number) {
  if (code.length < minLength || sinceFirstKey > code.length * keyMs || !isScannersEnd(sinceLastKey)) return;
  if (!seen.get().hasTyped) seen.set({ hasTyped: true });
}

export const isScannersEnd = (sinceLastKey: number) => sinceLastKey < endMs;
