import { inTime } from '@/core/backend/requests';
import { logError } from '@/core/log';
import { SetGlobalConstants } from '@/core/session/session';
import { MultiResetAsyncField } from '@/core/session/stored';
import { ResetAllGlobalVariables } from '@/core/session/variables';
import { clearCookies } from '@/platform/cookies';

/** Forgets the token, the modules' selections and the cookies, which are a web tenant's session. Never throws. */
export async function endSession() {
  await Promise.all([
    MultiResetAsyncField(['SessionToken', 'POSStoreSettings', 'POSStoreData', 'POSTerminalData', 'PROOrderData']),
    inTime(clearCookies(), 2000).catch((error) => logError(error, 'clearCookies')),
  ]);
  SetGlobalConstants({ ApiTokenValue: '' });
  ResetAllGlobalVariables();
}
