import { inTime } from '@/core/backend/inTime';
import { logError } from '@/core/log';
import { ResetAllGlobalVariables } from '@/core/session/createVars';
import { endSessionWork } from '@/core/session/lifetime';
import { SetGlobalConstants } from '@/core/session/session';
import { MultiResetAsyncField } from '@/core/session/stored';
import { dismissAll } from '@/platform/notifications';
import { sessionKeys } from '@/platform/storage/storedKeys';
import { clearCookies } from '@/platform/webView/cookies';
import { clearPageStorage } from '@/platform/webView/webPage';

/**
 * Forgets the token, the modules' selections, a web tenant's session in cookies or DOM storage, and the notifications in
 * the tray. Never throws.
 */
export async function endSession() {
  endSessionWork();
  SetGlobalConstants({ ApiTokenValue: '' });
  clearPageStorage();
  await Promise.all([
    MultiResetAsyncField(sessionKeys),
    inTime(clearCookies(), 2000).catch((error) => logError(error, 'clearCookies')),
    dismissAll().catch((error) => logError(error, 'Notifications')),
  ]);
  ResetAllGlobalVariables();
}
