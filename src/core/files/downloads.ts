import { backendHeaders, safePath } from '@/core/backend/requests';
import { request_write_external_storage_runtime_permission } from '@/core/device/permissions';
import { log, logError } from '@/core/log';
import { GetGlobalConstants } from '@/core/session/session';
import { base64Of } from '@/platform/base64';
import { downloadFile, fileExists, folders, writeAndOpen } from '@/platform/download';
import { tell, toast } from '@/platform/feedback';
import { settings } from '@/settings';

type Source = {
  /** The operation is a whole address. */
  isNonGlobalURL?: boolean;
};
type NamedSource = Source & {
  /** Without extension. */
  fileName: string;
};

/** Saves a PDF of the backend on the device, for printing and sharing. Nothing when it couldn't be had. */
export async function RNFetchBlobGETCALL(
  operation: string,
  parameter: string,
  { fileName, isNonGlobalURL }: NamedSource,
): Promise<{ path: string } | undefined> {
  try {
    if (!(await maySave())) return;
    const address = `${addressOf(operation, isNonGlobalURL)}/${safePath(parameter)}`;
    log('GET', address);
    const title = `${safeFileName(fileName)}.pdf`;
    const path = `${folders.DCIM}/${title}`;
    return {
      path: await downloadFile({ address, headers: fileHeaders(address), path, title, mime: 'application/pdf' }),
    };
  } catch (error) {
    logError(error, operation);
    toast('Failed to download');
  }
}

/** Posts to an operation that answers a file; `data` is its content in Base64. Rejects when the transfer fails. */
export async function RNFetchBlobPOSTCALL(
  operation: string,
  body: string,
  { isNonGlobalURL }: Source = {},
): Promise<{ data: string }> {
  const address = addressOf(operation, isNonGlobalURL);
  return { data: await base64Of(await postForFile(address, body)) };
}

/** By XMLHttpRequest, since Android's `fetch` takes an answer that breaks off for a whole one. */
function postForFile(address: string, body: string): Promise<Blob> {
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open('POST', address);
    for (const [name, value] of Object.entries(fileHeaders(address))) request.setRequestHeader(name, value);
    request.responseType = 'blob';
    request.timeout = 60_000;
    request.onload = () => {
      if (request.status < 300) resolve(request.response);
      else reject(new Error(`The server answered ${request.status}`));
    };
    request.onerror = () => reject(new Error('The file did not arrive'));
    request.ontimeout = request.onerror;
    request.send(body);
  });
}

export async function RNFetchBlobPOSTCALLForBarcode(operation: string, body: string, options: Source = {}) {
  try {
    if (!(await maySave())) return;
    log('POST', addressOf(operation, options.isNonGlobalURL));
    return await RNFetchBlobPOSTCALL(operation, body, options);
  } catch (error) {
    logError(error, operation);
    toast('Failed to download');
  }
}

/** Saves a document's PDF among the downloads and opens it in the system's viewer. */
export async function openVoucherPdf(guid: string, voucherType: number) {
  if (!(await request_write_external_storage_runtime_permission())) return;
  const body = JSON.stringify({ guid, voucher_type: voucherType });
  const { data } = await RNFetchBlobPOSTCALL('order_item_dynamic_pdf_by_id', body);
  await writeAndOpen(`${folders.Download}/${safeFileName(`Order-${guid}`)}.pdf`, data, 'application/pdf');
}

type AddressOptions = {
  /** Where to save, without extension. */
  PATH_OF_FILE?: string;
  title: string;
  description?: string;
};

/** Saves whatever lies at an address. It needn't be the backend's, so it learns nothing of the session. */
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

/** A text of the backend as a file name: it stays in its folder, and Android takes it for a name. */
export function safeFileName(text: string) {
  return text.replace(/["*/:<>?|\\#%\p{Cc}]/gu, '') || 'file';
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
