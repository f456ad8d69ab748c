import { log, logError } from '@/core/log';
import { device } from '@/platform/device';
import { openAddress } from '@/platform/links';
import { settings } from '@/settings';
import { GetGlobalConstants } from './session';

/** Opens the app's store page when the installed build isn't the one that this code was made for. */
export async function getAppVersion(): Promise<void> {
  try {
    if (device.buildNumber === GetGlobalConstants().versionCode) {
      log('getBuildNumber:', device.buildNumber);
    } else if (!device.isEmulator && !(await openAddress(settings.appStorePage))) {
      log(`Can't handle url: ${settings.appStorePage}`);
    }
  } catch (error) {
    logError(error, 'An error occurred');
  }
}
