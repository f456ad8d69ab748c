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
import { settings } from '@/settings';

// The SDK is large and only uploads and the chat need it: reach this module by `await import('./cloud')`. Keep
// it the only way in: the browser build downloads at start-up whatever two such imports share.
export * as realtime from 'firebase/database';

const { emulator, ...project } = settings.cloud;

/** The cloud project: sign-in, realtime database and file store. */
export const CloudApp = initializeApp(project);

const auth = startCloudAuth(CloudApp);
const files = getStorage(CloudApp, settings.uploadBucket);
// The SDK would go on trying for ten minutes, with the user waiting.
const patience = 60_000;
files.maxUploadRetryTime = patience;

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

/** Stores a file and returns its download URL. */
export async function storeInCloud(
  path: string,
  content: Blob,
  contentType: string,
  onProgress?: (progress: UploadProgress) => void,
): Promise<string> {
  // A bucket's rules may need a user, or may not: the upload is tried either way.
  await signInToCloud().catch((error) => logError(error, 'Cloud sign-in'));
  const place = ref(files, path);
  const upload = uploadBytesResumable(place, content, { contentType });
  cancelWhenStuck(upload);
  if (onProgress) {
    upload.on('state_changed', onProgress, (error) => logError(error, 'Upload'));
  }
  await upload;
  return inTime(getDownloadURL(place), patience);
}

/** On a dead connection a request can wait for ever: the SDK's limit only ends its repeats. */
function cancelWhenStuck(upload: UploadTask) {
  let timer: ReturnType<typeof setTimeout>;
  const stop = () => clearTimeout(timer);
  const wait = () => {
    stop();
    timer = setTimeout(() => upload.cancel(), patience);
  };
  upload.on('state_changed', wait, stop, stop);
}
