import { Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';

export type FileDownload = {
  address: string;
  headers: Record<string, string>;
  path: string;
  title: string;
  description?: string;
  mime?: string;
};

/**
 * The device's folders for the user's files. Since Android 10 the download manager writes only to Download,
 * and Android 10 itself lets an app read back only what lies in its own.
 */
export const folders = {
  get Download() {
    return Platform.Version === 29 ? BlobUtil.fs.dirs.DownloadDir : BlobUtil.fs.dirs.LegacyDownloadDir;
  },
  get DCIM() {
    return Number(Platform.Version) >= 29 ? folders.Download : BlobUtil.fs.dirs.LegacyDCIMDir;
  },
};

/** Downloads through the system's download manager, with its notification, and answers where the file lies. */
export async function downloadFile({ address, headers, path, ...shown }: FileDownload): Promise<string> {
  // The download manager would save beside a file of that name, and the answer would still name the old one.
  if (await fileExists(path)) {
    await BlobUtil.fs.unlink(path);
  }
  const response = await BlobUtil.config({
    addAndroidDownloads: { useDownloadManager: true, notification: true, mediaScannable: true, path, ...shown },
  }).fetch('GET', address, headers);
  return response.path();
}

export const fileExists = (path: string) => BlobUtil.fs.exists(path);

/** Writes a file over any of that name and shows it in the system's viewer. */
export async function writeAndOpen(path: string, base64: string, mime: string) {
  await BlobUtil.fs.writeFile(path, base64, 'base64');
  await BlobUtil.android.actionViewIntent(path, mime);
}
