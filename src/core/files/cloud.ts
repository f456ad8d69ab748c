import { initializeApp } from 'firebase/app';
import { connectAuthEmulator, onAuthStateChanged, signInAnonymously } from 'firebase/auth';
import { connectDatabaseEmulator, forceWebSockets, getDatabase } from 'firebase/database';
import {
  connectStorageEmulator,
  getDownloadURL,
  getStorage,
  ref,
  type UploadTask,
  uploadBytesResumable,
} from 'firebase/storage';
import { inTime } from '@/core/backend/inTime';
import { logError } from '@/core/log';
import { startCloudAuth } from '@/platform/cloudAuth';
import { patience, whileMoving } from '@/platform/files/whileMoving';
import { settings } from '@/settings';

// The SDK is large and only uploads and the chat need it: reach this module by `await import('./cloud')`. Keep
// it the only way in: the browser build downloads at start-up whatever two such imports share.
export * as realtime from 'firebase/database';

const { emulator, ...project } = settings.cloud;

/** The cloud project: sign-in, realtime database and file store. */
export const CloudApp = initializeApp(project);

const auth = startCloudAuth(CloudApp);
const files = getStorage(CloudApp, settings.uploadBucket);

if (emulator) {
  const { hostname, port } = new URL(emulator);
  connectAuthEmulator(auth, emulator, { disableWarnings: true });
  // After a dropped connection a browser would fall back to long polling, which the demo server doesn't offer.
  forceWebSockets();
  connectDatabaseEmulator(getDatabase(CloudApp), hostname, Number(port || 80));
  connectStorageEmulator(files, hostname, Number(port || 80));
}

/** Signs the device in anonymously, unless it is from an earlier launch. */
export async function signInToCloud() {
  await auth.authStateReady();
  if (!auth.currentUser) await signInAnonymously(auth);
}

/** Reports the uid of the device's sign-in now and at every change; undefined while there is none. */
export const watchCloudUser = (listener: (uid?: string) => void) =>
  onAuthStateChanged(auth, (user) => listener(user?.uid));

export type UploadProgress = { bytesTransferred: number; totalBytes: number };

/** On a weak line, the half megabyte that the system takes ahead of it can need a minute, without a sign of progress. */
const drainTime = 60_000;

/** Stores a file and returns its download URL. */
export function storeInCloud(
  path: string,
  content: Blob,
  contentType: string,
  onProgress?: (progress: UploadProgress) => void,
): Promise<string> {
  let upload: UploadTask | undefined;
  return whileMoving(
    async (moved) => {
      // A bucket's rules may need a user, or may not: the upload is tried either way.
      await inTime(signInToCloud(), patience / 2).catch((error) => logError(error, 'Cloud sign-in'));
      const place = ref(files, path);
      upload = uploadBytesResumable(place, content, { contentType });
      upload.on('state_changed', (progress) => {
        if (progress.bytesTransferred > 0) moved(drainTime);
        onProgress?.(progress);
      });
      await upload;
      moved();
      return getDownloadURL(place);
    },
    () => upload?.cancel(),
  );
}
