import { base64Of, bytesOf, isPdfContent } from './base64';
import { safeFileName } from './fileNames';
import type * as Native from './files';

export const addressOf: typeof Native.addressOf = (path) => path;

export const readFile: typeof Native.readFile = async (uri) => {
  const response = await fetch(uri);
  if (!response.ok) {
    throw new Error(`Can't read the file: ${response.status}`);
  }
  return response.blob();
};

export const release: typeof Native.release = () => {};

export const fileStatus: typeof Native.fileStatus = async (uri) => {
  try {
    const { size, type } = await readFile(uri);
    return { uri, exists: true, size, type };
  } catch {
    return { uri, exists: false };
  }
};

export const readBase64: typeof Native.readBase64 = async (uri) => base64Of(await readFile(uri));

export const cacheFile: typeof Native.cacheFile = async (name, base64) => {
  const type = typesByExtension[name.split('.').pop() ?? ''];
  return URL.createObjectURL(new File([bytesOf(base64)], safeFileName(name), { type }));
};

const typesByExtension: Record<string, string> = {
  pdf: 'application/pdf',
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
};

export const deleteFile: typeof Native.deleteFile = async (uri) => URL.revokeObjectURL(uri);

/** The browser prints a PDF from its own viewer. */
export const printFile: typeof Native.printFile = async (uri) => {
  if (!uri.startsWith('blob:') || !isPdfContent(await readBase64(uri))) throw new Error('Not a downloaded PDF');
  window.open(uri, '_blank', 'noopener');
};
