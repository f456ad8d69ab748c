import { base64Of, bytesOf } from './base64';
import type * as Native from './download';
import { readBase64 } from './files';

export const downloadFile: typeof Native.downloadFile = async ({ address, headers, check }) => {
  const response = await fetch(address, { headers });
  const content = await response.blob();
  check?.(await base64Of(content));
  if (!response.ok) throw new Error(`The server returned ${response.status}`);
  return URL.createObjectURL(content);
};

export const downloadBase64: typeof Native.downloadBase64 = readBase64;

export const writeFile: typeof Native.writeFile = async (_name, base64) =>
  URL.createObjectURL(new Blob([bytesOf(base64)]));

/** The browser saves to its own folder. */
export const copyToDownloads: typeof Native.copyToDownloads = async (path, name) => {
  const link = document.createElement('a');
  link.href = path;
  link.download = name;
  link.click();
};

export const replaceInDownloads: typeof Native.replaceInDownloads = copyToDownloads;

/** What the browser saved is out of reach. */
export const isInDownloads: typeof Native.isInDownloads = async () => false;

/** The browser offers to open what it has saved. */
export const openFile: typeof Native.openFile = async () => {};
