import { logError } from '@/core/log';
import { devicePushToken } from '@/platform/notifications';
import { localStore } from '@/platform/storage/localStore';

/** Fetches the device's push token once; the backend gets it at configuration and sign-in. */
export async function storePushToken() {
  try {
    if (await localStore.getItem('FirebaseDID')) return;
    const token = await devicePushToken();
    if (token) await localStore.setItem('FirebaseDID', token);
  } catch (error) {
    logError(error, 'Push token');
  }
}
