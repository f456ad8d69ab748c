import { Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { logError } from '@/core/log';

export type FileDownload = {
  address: string;
  headers: Record<string, string>;
  path: string;
  title: string;
  description?: string;
  mime?: string;
  /** Gets the content in Base64, and throws if the file must not be kept. */
  check?: (base64: string) => void;
};

/**
 * The device's folders for the user's files. Since Android 10 the download manager writes only to Download,
 * and Android 10 itself lets an app read back only what is in its own.
 */
export const folders = {
  get Download() {
    return Platform.Version === 29 ? BlobUtil.fs.dirs.DownloadDir : BlobUtil.fs.dirs.LegacyDownloadDir;
  },
  get DCIM() {
    return Number(Platform.Version) >= 29 ? folders.Download : BlobUtil.fs.dirs.LegacyDCIMDir;
  },
};

/** Downloads through the system's download manager, with its notification, and returns the file's path. */
export async function downloadFile({ address, headers, path, check, ...shown }: FileDownload): Promise<string> {
  const download = { useDownloadManager: true, notification: true, mediaScannable: true, ...shown };
  const response = await BlobUtil.config({
    addAndroidDownloads: { ...download, path: await freePath(path) },
  }).fetch('GET', address, headers);
  const saved = response.path();
  try {
    check?.(await BlobUtil.fs.readFile(saved, 'base64'));
  } catch (error) {
    await BlobUtil.fs.unlink(saved).catch((failure) => logError(failure, 'Rejected download'));
    throw error;
  }
  return saved;
}

/**
 * Makes room for a file: the download manager would save beside one of that name, and still return the old one's path.
 * What an earlier installation of the app has left can't be removed; the new file then gets a name of its own.
 */
async function freePath(path: string): Promise<string> {
  if (!(await fileExists(path))) return path;
  try {
    await BlobUtil.fs.unlink(path);
    return path;
  } catch {
    return path.replace(/(\.\w+)?$/, `-${Date.now()}$1`);
  }
}

/** Downloads a small file into memory. */
export async function downloadBase64(address: string): Promise<string> {
  const response = await BlobUtil.config({ timeout: 30_000 }).fetch('GET', address);
  const { status } = response.info();
  if (status >= 400) throw new Error(`The server returned ${status}`);
  return response.base64();
}

export const fileExists = (path: string) => BlobUtil.fs.exists(path);

/** Writes a file over any of that name and shows it in the system's viewer. */
export async function writeAndOpen(path: string, base64: string, mime: string) {
  const place = await freePath(path);
  await BlobUtil.fs.writeFile(place, base64, 'base64');
  await BlobUtil.android.actionViewIntent(place, mime);
}
