import { backendHeaders, safePath } from '@/core/backend/requests';
import { messagesOf } from '@/core/backend/result';
import { endSessionIfExpired, saysExpired } from '@/core/backend/sessionExpiry';
import { request_write_external_storage_runtime_permission } from '@/core/device/permissions';
import { log, logError } from '@/core/log';
import { duringSession } from '@/core/session/lifetime';
import { GetGlobalConstants } from '@/core/session/session';
import { tell, toast } from '@/platform/feedback';
import { base64Of, bytesOf, isPdfContent } from '@/platform/files/base64';
import { downloadFile, fileExists, folders, writeAndOpen } from '@/platform/files/download';
import { safeFileName } from '@/platform/files/fileNames';
import { isWebAddress } from '@/platform/links';
import { settings } from '@/settings';

const pdfType = 'application/pdf';

type Source = {
  /** The operation is a whole address. */
  isNonGlobalURL?: boolean;
};
type NamedSource = Source & {
  /** Without extension. */
  fileName: string;
};

/** Downloads a PDF from the backend, to print or share. On failure it tells the user and returns nothing. */
export async function RNFetchBlobGETCALL(
  operation: string,
  parameter: string,
  { fileName, isNonGlobalURL }: NamedSource,
): Promise<{ path: string } | undefined> {
  try {
    if (!(await maySave())) return;
    const address = `${addressOf(operation, isNonGlobalURL)}/${safePath(parameter)}`;
    log('GET', __DEV__ ? address : operation);
    const title = `${safeFileName(fileName)}.pdf`;
    const file = { path: `${folders.DCIM}/${title}`, title, mime: pdfType, check: checkPdf };
    return { path: await duringSession(downloadFile({ address, headers: fileHeaders(address), ...file })) };
  } catch (error) {
    reportFailure(error, operation);
  }
}

/**
 * Posts to an operation that returns a file; `data` is its content in Base64, unchecked. Rejects when the transfer
 * fails. For a document's PDF, use `openVoucherPdf`.
 */
export async function RNFetchBlobPOSTCALL(
  operation: string,
  body: string,
  { isNonGlobalURL }: Source = {},
): Promise<{ data: string }> {
  const { status, content } = await duringSession(postForFile(addressOf(operation, isNonGlobalURL), body));
  const data = await base64Of(content);
  if (status >= 300) throw new NotAFile(data, `The server returned ${status}`);
  return { data };
}

/** By XMLHttpRequest, since Android's `fetch` takes a truncated response for a whole one. */
function postForFile(address: string, body: string): Promise<{ status: number; content: Blob }> {
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open('POST', address);
    for (const [name, value] of Object.entries(fileHeaders(address))) request.setRequestHeader(name, value);
    request.responseType = 'blob';
    request.timeout = 60_000;
    request.onload = () => resolve({ status: request.status, content: request.response });
    request.onerror = () => reject(new Error('The file did not arrive'));
    request.ontimeout = request.onerror;
    request.send(body);
  });
}

export async function RNFetchBlobPOSTCALLForBarcode(operation: string, body: string, options: Source = {}) {
  try {
    if (!(await maySave())) return;
    log('POST', operation);
    return await RNFetchBlobPOSTCALL(operation, body, options);
  } catch (error) {
    reportFailure(error, operation);
  }
}

/** Saves a document's PDF among the downloads and opens it in the system's viewer. On failure it tells the user. */
export async function openVoucherPdf(guid: string, voucherType: number) {
  const operation = 'order_item_dynamic_pdf_by_id';
  try {
    if (!(await request_write_external_storage_runtime_permission())) return;
    const { data } = await RNFetchBlobPOSTCALL(operation, JSON.stringify({ guid, voucher_type: voucherType }));
    checkPdf(data);
    await writeAndOpen(`${folders.Download}/${safeFileName(`Order-${guid}`)}.pdf`, data, pdfType);
  } catch (error) {
    reportFailure(error, operation);
  }
}

/** The backend sent something else in place of the file, usually a refusal in JSON. */
class NotAFile extends Error {
  readonly body: unknown;

  constructor(base64: string, message: string) {
    super(message);
    try {
      this.body = JSON.parse(new TextDecoder().decode(bytesOf(base64)));
    } catch {
      this.body = undefined;
    }
  }
}

/** A refusal can come with HTTP 200, so the content is checked. */
function checkPdf(base64: string) {
  if (!isPdfContent(base64)) throw new NotAFile(base64, 'The response is not a PDF');
}

function reportFailure(error: unknown, operation: string) {
  logError(error, operation);
  const body = error instanceof NotAFile ? error.body : undefined;
  if (saysExpired(body)) endSessionIfExpired(body);
  else toast(messagesOf(body).join(',') || 'Failed to download');
}

type AddressOptions = {
  /** Where to save, without extension. */
  PATH_OF_FILE?: string;
  title: string;
  description?: string;
};

/** Saves the file at any address. It may not be the backend's, so no session headers are sent. */
export async function RNFetchBlobDownloadByURL(
  address: string,
  { PATH_OF_FILE, title, description = 'file' }: AddressOptions,
): Promise<boolean | undefined> {
  if (!(await request_write_external_storage_runtime_permission())) return;
  const extension = `.${safeFileName(getExtention(address))}`;
  const path = (PATH_OF_FILE || `${folders.Download}/QOVApp/file`) + extension;
  try {
    const saved = await downloadFile({ address, headers: {}, path, title: title + extension, description });
    log('res -> ', saved);
    return true;
  } catch (error) {
    logError(error, 'RNFetchBlobDownloadByURL');
  }
}

/**
 * Saves a file that someone else has named in the Download folder, and returns its local URI. On failure it tells the
 * user and returns nothing.
 */
export async function saveToDownloads(address: string, name: string): Promise<string | undefined> {
  try {
    if (!(await maySave())) return;
    if (!isWebAddress(address)) throw new Error('Not a web address');
    const title = safeFileName(name);
    const saved = await downloadFile({ address, headers: {}, path: `${folders.Download}/${title}`, title });
    // The browser returns a URL, Android a path.
    return saved.startsWith('/') ? `file://${saved}` : saved;
  } catch (error) {
    logError(error, 'saveToDownloads');
    toast('Failed to download');
  }
}

/** Keeps the sound of back-store requests among the device's downloads. */
export async function SoundFileDownloadF() {
  const title = 'QOVApp_back_store_sr';
  const address = settings.notificationSound;
  const path = `${folders.Download}/${title}`;
  try {
    if (!(await fileExists(`${path}.${getExtention(address)}`))) {
      await RNFetchBlobDownloadByURL(address, { PATH_OF_FILE: path, title, description: 'sound file' });
    }
  } catch (error) {
    logError(error, title);
  }
}

/** The extension of the file at an address, without its dot. */
export function getExtention(address: string) {
  const [path = ''] = address.split(/[#?]/);
  return path.slice(path.lastIndexOf('.') + 1).trim();
}

const addressOf = (operation: string, isWhole = false) =>
  isWhole ? operation : `${GetGlobalConstants().GlobalUrl}/${operation}`;

/** The session goes to the tenant's backend alone. */
function fileHeaders(address: string): Record<string, string> {
  const base = GetGlobalConstants().GlobalUrl.replace(/\/*$/, '/');
  const isBackend = base !== '/' && address.startsWith(base);
  return {
    Accept: 'application/octet-stream',
    ...(isBackend ? backendHeaders() : { 'Content-Type': 'application/json' }),
  };
}

async function maySave() {
  const isGranted = await request_write_external_storage_runtime_permission();
  if (!isGranted) {
    await tell('Permission Denied!', 'You need to give storage permission to download the file');
  }
  return isGranted;
}
