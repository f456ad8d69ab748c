import dayjs from 'dayjs';
import { inTime } from '@/core/backend/inTime';
import { whilePending } from '@/core/backend/pending';
import { EnumTypes } from '@/core/constants/enums';
import { logError } from '@/core/log';
import { readBinding } from '@/core/session/binding';
import { duringSession } from '@/core/session/lifetime';
import { GetGlobalConstants } from '@/core/session/session';
import { toast } from '@/platform/feedback';
import { readFile, release } from '@/platform/files/files';
import { patience } from '@/platform/files/whileMoving';
import { settings } from '@/settings';
import type { UploadProgress } from './cloud';

const { uploadProgress, toast: overlayToast } = EnumTypes.GLOBAL_UI_TYPES;

/** Whoever awaits an upload goes on to save its URL, which must not happen in the next user's session. */
const ownUpload = <Result>(upload: Promise<Result>) => duringSession(whilePending(upload));

/**
 * Stores a picture in the cloud, with its progress on the overlay, and returns its URL. Returns nothing without a
 * folder or a GUID, and rejects when the upload fails.
 */
export const uploadImageF = (uri: string, contentType = 'image/jpg') => ownUpload(uploadImage(uri, contentType));

async function uploadImage(uri: string, contentType: string): Promise<string | undefined> {
  const overlay = GetGlobalConstants().GlobalUIContexts;
  overlay.GlobalUIStartF({ uiType: uploadProgress });

  const path = await newPath('.jpg');
  if (!path) {
    overlay.GlobalUIEndF({ message: 'Upload guid failed!' });
    overlay.GlobalToastF({ uiType: overlayToast, toastMessage: 'Please, try again!' });
    return;
  }
  try {
    return await store(uri, path, contentType, overlay.GlobalUploadProgressF);
  } catch (error) {
    overlay.GlobalUIEndF({ message: 'Upload to FB failed!' });
    throw error;
  }
}

/** The same for a PDF, without the overlay. */
export const uploadDocGlobalF = (document: { uri: string }, contentType = 'application/pdf') =>
  ownUpload(uploadDocument(document.uri, contentType));

async function uploadDocument(uri: string, contentType: string): Promise<string | undefined> {
  const path = await newPath('.pdf');
  if (path) {
    return store(uri, path, contentType);
  }
  toast('Please, try again!', { long: true });
}

/** Uploads a local file to a path in the cloud store and returns its URL. */
export const putFile = (uri: string, path: string, type: string) => ownUpload(store(uri, path, type));

async function store(uri: string, path: string, type: string, onProgress?: (progress: UploadProgress) => void) {
  const content = await readFile(uri);
  try {
    const { storeInCloud } = await import('./cloud');
    return await storeInCloud(path, content, type, onProgress);
  } finally {
    release(content);
  }
}

/** A fresh name in the tenant's folder; '' when the folder or the GUID is unavailable. */
async function newPath(extension: string): Promise<string> {
  const [{ isCorrect, folderName }, response] = await Promise.all([getFirebaseFolderNameF(), getNewGuidF()]);
  const guid = guidsIn(response)[0];
  return isCorrect && guid ? `${folderName}/${guid}${extension}` : '';
}

/** One folder for each tenant and calendar month. */
export async function getFirebaseFolderNameF(): Promise<{ isCorrect: boolean; folderName: string }> {
  const { secretCode: appKey } = await readBinding();
  return { isCorrect: appKey !== '', folderName: `0000${dayjs().format('MMMYYYY')}${appKey}`.toUpperCase() };
}

/** The GUID service's raw response, a JSON array of texts; '' when there is none. */
export async function getNewGuidF(count = 1): Promise<string> {
  try {
    const many = count > 1 ? `/count/${count}` : '';
    const request = fetch(`${settings.guidService}api/generate/v1${many}`, {
      headers: { contentType: 'text/plain; charset=utf-8' },
    });
    return await inTime(
      request.then((response) => response.text()),
      patience,
    );
  } catch (error) {
    logError(error, 'GUID');
    return '';
  }
}

/** The GUIDs in such a response; none if it holds anything else. */
export function guidsIn(response: string): string[] {
  try {
    const guids: unknown = JSON.parse(response);
    return Array.isArray(guids) && guids.every((guid) => typeof guid === 'string' && guid) ? guids : [];
  } catch {
    return [];
  }
}
