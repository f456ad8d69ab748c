import { SetAsyncHasHandScanner } from './persistence';
import { GetGlobalConstants, SetGlobalConstants, useSession } from './session';

/** Whether codes come from a hand scanner: the device is one, or the last code came from one. */
export const useHandScanner = () => useSession((session) => session.isScanDevice || session.hasHandScanner);

/** The same for handlers. */
export const hasHandScanner = () => GetGlobalConstants().isScanDevice || GetGlobalConstants().hasHandScanner;

/** Remembers, also after a restart, whether the last code came from one. */
export function noteHandScanner(hasHandScanner: boolean) {
  if (GetGlobalConstants().hasHandScanner === hasHandScanner) return;
  SetGlobalConstants({ hasHandScanner });
  void SetAsyncHasHandScanner();
}
