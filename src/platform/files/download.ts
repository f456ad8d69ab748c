import { File } from 'expo-file-system';
import { Platform } from 'react-native';
import BlobUtil, { type FetchBlobResponse } from 'react-native-blob-util';
import { patience, whileMoving } from './whileMoving';

export type FileDownload = {
  address: string;
  headers: Record<string, string>;
  /** What the file is called wherever it is shared or saved. */
  name: string;
  /** Gets the content in Base64, also that of a refusal, and throws if it isn't the expected file. */
  check?: (base64: string) => void;
};

/** Downloads a file into the app's cache and returns its path. */
export async function downloadFile({ address, headers, name, check }: FileDownload): Promise<string> {
  const path = newPath(name);
  const download = BlobUtil.config({ path, timeout: patience }).fetch('GET', address, headers);
  // The package's own time-out ends with the connecting: it waits without end for the bytes of a file.
  const response = await whileMoving(
    (moved) => download.progress({ interval: 1000 }, () => moved()),
    () => download.cancel(),
  );
  check?.(await BlobUtil.fs.readFile(path, 'base64'));
  refuseFailure(response);
  return path;
}

/** Downloads a small file into memory. */
export async function downloadBase64(address: string): Promise<string> {
  // An instruction to the package, which isn't sent: it would take what it can for text, and break letters beyond ASCII.
  const inBase64 = { 'RNFB-Response': 'base64' };
  const response = await BlobUtil.config({ timeout: patience }).fetch('GET', address, inBase64);
  refuseFailure(response);
  return response.base64();
}

/** Writes a file into the app's cache and returns its path. */
export async function writeFile(name: string, base64: string): Promise<string> {
  const path = newPath(name);
  await BlobUtil.fs.writeFile(path, base64, 'base64');
  return path;
}

/** A folder for each file keeps its name from meeting another's. Android empties the cache when it needs the room. */
const newPath = (name: string) => `${BlobUtil.fs.dirs.CacheDir}/downloads/${Date.now()}/${name}`;

function refuseFailure(response: FetchBlobResponse) {
  const { status } = response.info();
  if (status >= 400) throw new Error(`The server returned ${status}`);
}

/**
 * Copies a file from the cache into the user's Download folder, beside what is there. A file of the same name and size
 * counts as the same: a ticket's photo is downloaded whenever somebody looks at it.
 */
export async function copyToDownloads(path: string, name: string): Promise<void> {
  if ((await sizeOf(path)) === (await sizeOf(inDownloads(name)))) return;
  // Android finds no type for a name with a space or a letter beyond ASCII, and then numbers equal names after ".pdf".
  const [extension = ''] = /\.\w+$/.exec(name) ?? [];
  const mimeType = new File(`file:///file${extension}`).type || 'application/octet-stream';
  if (Number(Platform.Version) >= 29) {
    const copyAs = (freeName: string) =>
      BlobUtil.MediaCollection.copyToMediaStore({ name: freeName, parentFolder: '', mimeType }, 'Download', path);
    // The system numbers equal names, but not without end.
    await copyAs(name).catch(() => copyAs(dated(name)));
    return;
  }
  const copy = inDownloads((await isInDownloads(name)) ? dated(name) : name);
  await BlobUtil.fs.cp(path, copy);
  await BlobUtil.fs.scanFile([{ path: copy, mime: mimeType }]);
}

/** The same, but over an earlier copy: for a name that no other file can have. */
export async function replaceInDownloads(path: string, name: string): Promise<void> {
  const overwrite = () => BlobUtil.fs.cp(path, inDownloads(name)).then(() => true);
  // What an earlier installation has saved can't be written.
  const isReplaced = (await isInDownloads(name)) && (await overwrite().catch(() => false));
  if (!isReplaced) await copyToDownloads(path, name);
}

/** Differs from any other size if there is no such file. */
const sizeOf = (path: string) =>
  BlobUtil.fs.stat(path).then(
    ({ size }) => size,
    () => Number.NaN,
  );

const dated = (name: string) => name.replace(/(\.\w+)?$/, `-${Date.now()}$1`);

const inDownloads = (name: string) => `${BlobUtil.fs.dirs.LegacyDownloadDir}/${name}`;

export const isInDownloads = (name: string) => BlobUtil.fs.exists(inDownloads(name));

/** Shows a file of the cache in the system's viewer. */
export async function openFile(path: string, mime: string): Promise<void> {
  await BlobUtil.android.actionViewIntent(path, mime);
}
