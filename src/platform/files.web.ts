import { base64Of } from './base64';
import type * as Native from './files';

export const addressOf: typeof Native.addressOf = (path) => path;

export const readFile: typeof Native.readFile = async (uri) => {
  const answer = await fetch(uri);
  if (!answer.ok) {
    throw new Error(`Can't read the file: ${answer.status}`);
  }
  return answer.blob();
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
  const bytes = Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0));
  return URL.createObjectURL(new File([bytes], name, { type: typesByEnding[name.split('.').pop() ?? ''] }));
};

const typesByEnding: Record<string, string> = {
  pdf: 'application/pdf',
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
};

export const deleteFile: typeof Native.deleteFile = async (uri) => URL.revokeObjectURL(uri);

export const openFile: typeof Native.openFile = async (uri) => {
  window.open(uri, '_blank', 'noopener');
};

/** The browser prints a PDF from its own viewer. */
export const printFile: typeof Native.printFile = openFile;
