import { base64Of, bytesOf } from './base64';
import type { FileDownload } from './download';
import { readBase64 } from './files';

/** The browser saves to its own folder. */
export const folders = { Download: '', DCIM: '' };

export async function downloadFile({ address, headers, path, check }: FileDownload): Promise<string> {
  const response = await fetch(address, { headers });
  if (!response.ok) throw new Error(`The server returned ${response.status}`);
  const content = await response.blob();
  check?.(await base64Of(content));
  return save(content, path);
}

export const downloadBase64 = (address: string) => readBase64(address);

/** What the browser saved is out of reach. */
export const fileExists = async (_path: string) => false;

export async function writeAndOpen(path: string, base64: string, mime: string) {
  save(new Blob([bytesOf(base64)], { type: mime }), path);
}

/** Puts a file into the browser's download folder and returns an address at which the app can read it. */
export function save(file: Blob, path: string) {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(file);
  link.download = path.slice(path.lastIndexOf('/') + 1);
  link.click();
  return link.href;
}
