import { backendHeaders, safePath } from '@/core/backend/requests';
import { messagesOf, saysExpired } from '@/core/backend/result';
import { endSessionIfExpired } from '@/core/backend/sessionExpiry';
import { request_write_external_storage_runtime_permission } from '@/core/device/permissions';
import { log, logError } from '@/core/log';
import { screenInFront } from '@/core/navigation/navigation';
import { duringSession } from '@/core/session/lifetime';
import { GetGlobalConstants } from '@/core/session/session';
import { tell, toast } from '@/platform/feedback';
import { base64Of, bytesOf, isPdfContent } from '@/platform/files/base64';
import {
  copyToDownloads,
  downloadFile,
  isInDownloads,
  openFile,
  replaceInDownloads,
  writeFile,
} from '@/platform/files/download';
import { safeFileName } from '@/platform/files/fileNames';
import { addressOf as fileAddress } from '@/platform/files/files';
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

/**
 * Downloads a PDF from the backend, to print or share, and keeps a copy among the downloads. On failure it tells the user
 * and returns nothing.
 */
export async function RNFetchBlobGETCALL(
  operation: string,
  parameter: string,
  { fileName, isNonGlobalURL }: NamedSource,
): Promise<{ path: string } | undefined> {
  try {
    if (!(await maySave())) return;
    const address = `${addressOf(operation, isNonGlobalURL)}/${safePath(parameter)}`;
    log('GET', __DEV__ ? address : operation);
    const name = `${safeFileName(fileName)}.pdf`;
    const download = downloadFile({ address, headers: fileHeaders(address), name, check: checkPdf });
    const path = await duringSession(download);
    // Invoices and credit notes never change, so one copy is enough for all their prints.
    await keepCopy(async () => (await isInDownloads(name)) || copyToDownloads(path, name));
    return { path };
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
    const isStillInFront = screenInFront();
    const { data } = await RNFetchBlobPOSTCALL(operation, JSON.stringify({ guid, voucher_type: voucherType }));
    checkPdf(data);
    const name = `${safeFileName(`Order-${guid}`)}.pdf`;
    const path = await writeFile(name, data);
    await keepCopy(() => replaceInDownloads(path, name));
    if (isStillInFront()) await openFile(path, pdfType).catch(reportNoViewer);
  } catch (error) {
    reportFailure(error, operation);
  }
}

/** For a file that is wanted for something else, which goes on without the copy. */
const keepCopy = (save: () => Promise<unknown>) => save().catch((error) => logError(error, 'Copy to downloads'));

function reportNoViewer(error: unknown) {
  logError(error, 'PDF viewer');
  toast('This phone has no app that opens PDFs');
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
  /** Without extension, and without the folder. */
  title: string;
};

/** Saves the file at any address among the downloads. It may not be the backend's, so no session headers are sent. */
export async function RNFetchBlobDownloadByURL(
  address: string,
  { title }: AddressOptions,
): Promise<boolean | undefined> {
  if (!(await request_write_external_storage_runtime_permission())) return;
  const name = `${title}.${safeFileName(getExtention(address))}`;
  try {
    await copyToDownloads(await downloadFile({ address, headers: {}, name }), name);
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
    const safeName = safeFileName(name);
    const path = await downloadFile({ address, headers: {}, name: safeName });
    await copyToDownloads(path, safeName);
    toast('Saved to Downloads');
    return fileAddress(path);
  } catch (error) {
    logError(error, 'saveToDownloads');
    toast('Failed to download');
  }
}

/** Keeps the sound of back-store requests among the device's downloads. */
export async function SoundFileDownloadF() {
  const title = 'QOVApp_back_store_sr';
  const address = settings.notificationSound;
  try {
    if (!(await isInDownloads(`${title}.${getExtention(address)}`))) await RNFetchBlobDownloadByURL(address, { title });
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
