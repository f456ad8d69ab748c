import { logError } from '@/core/log';
import { followPushToken } from '@/platform/notifications';
import { localStore } from '@/platform/storage/localStore';

/** Stores the device's push token, which the service may replace; the backend gets it at configuration and sign-in. */
export function storePushToken() {
  const report = (error: unknown) => logError(error, 'Push token');
  followPushToken((token) => localStore.setItem('FirebaseDID', token).catch(report)).catch(report);
}
