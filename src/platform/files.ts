import { File, Paths } from 'expo-file-system';
import { printAsync } from 'expo-print';
import BlobUtil from 'react-native-blob-util';

export type FileStatus = { uri: string; exists: boolean; size?: number; type?: string; modifiedAt?: number };

/** Downloads answer bare paths; the system's services want addresses. */
export const addressOf = (path: string) => (path.startsWith('/') ? `file://${path}` : path);

export async function fileStatus(uri: string): Promise<FileStatus> {
  const file = new File(addressOf(uri));
  const { exists, size, modificationTime } = file.info();
  return { uri, exists, size, type: file.type, modifiedAt: modificationTime };
}

/** The file's content, for uploading. Call `release` when it is no longer needed. */
export async function readFile(uri: string): Promise<Blob> {
  if (!uri.startsWith('data:')) {
    return readLocal(addressOf(uri));
  }
  const copy = await cacheFile(`data-${Date.now()}`, uri.slice(uri.indexOf(',') + 1));
  return readLocal(copy).finally(() => deleteFile(copy));
}

function readLocal(uri: string): Promise<Blob> {
  // XMLHttpRequest, since fetch takes the missing status code of content: addresses for a failure.
  return new Promise((found, fail) => {
    const request = new XMLHttpRequest();
    request.onload = () => found(request.response);
    request.onerror = () => fail(new Error("Can't read the file"));
    request.responseType = 'blob';
    request.open('GET', uri);
    request.send();
  });
}

/** Gives back the memory that the system holds for a content read by `readFile`. */
export function release(content: Blob) {
  if ('close' in content && typeof content.close === 'function') {
    content.close();
  }
}

export function readBase64(uri: string): Promise<string> {
  return new File(addressOf(uri)).base64();
}

/** Keeps a Base64 text as a file in the app's cache and answers its address. */
export async function cacheFile(name: string, base64: string): Promise<string> {
  const file = new File(Paths.cache, name);
  file.create({ overwrite: true });
  file.write(base64, { encoding: 'base64' });
  return file.uri;
}

export async function deleteFile(uri: string): Promise<void> {
  const file = new File(addressOf(uri));
  if (file.exists) {
    file.delete();
  }
}

/** Opens the file in the app that the device has for its type. Fails when there is none. */
export async function openFile(uri: string, type?: string): Promise<void> {
  const path = decodeURIComponent(uri.replace(/^file:\/\//, ''));
  await BlobUtil.android.actionViewIntent(path, type ?? new File(addressOf(uri)).type);
}

/** Hands a PDF to the system's print dialog, by its local or web address. */
export async function printFile(uri: string): Promise<void> {
  await printAsync({ uri: addressOf(uri) });
}
