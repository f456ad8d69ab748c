import dayjs from 'dayjs';
import { inTime } from '@/core/backend/requests';
import { EnumTypes } from '@/core/constants/enums';
import { logError } from '@/core/log';
import { GetGlobalConstants } from '@/core/session/session';
import { toast } from '@/platform/feedback';
import { readFile, release } from '@/platform/files';
import { localStore } from '@/platform/localStore';
import { settings } from '@/settings';
import type { UploadProgress } from './cloud';

const { uploadProgress, toast: overlayToast } = EnumTypes.GLOBAL_UI_TYPES;

/**
 * Stores a picture in the cloud, with its progress on the overlay, and answers its address. Answers nothing when the
 * picture has no place to go to, and fails when the upload does.
 */
export async function uploadImageF(uri: string, contentType = 'image/jpg'): Promise<string | undefined> {
  const overlay = GetGlobalConstants().GlobalUIContexts;
  overlay.GlobalUIStartF({ uiType: uploadProgress });

  const path = await newPath('.jpg');
  if (!path) {
    overlay.GlobalUIEndF({ message: 'Upload guid failed!' });
    overlay.GlobalToastF({ uiType: overlayToast, toastMessage: 'Please, try again!' });
    return;
  }
  try {
    return await putFile(uri, path, contentType, overlay.GlobalUploadProgressF);
  } catch (error) {
    overlay.GlobalUIEndF({ message: 'Upload to FB failed!' });
    throw error;
  }
}

/** The same for a PDF, without the overlay. */
export async function uploadDocGlobalF(
  document: { uri: string },
  contentType = 'application/pdf',
): Promise<string | undefined> {
  const path = await newPath('.pdf');
  if (path) {
    return putFile(document.uri, path, contentType);
  }
  toast('Please, try again!', { long: true });
}

async function putFile(uri: string, path: string, type: string, onProgress?: (progress: UploadProgress) => void) {
  const content = await readFile(uri);
  try {
    const { storeInCloud } = await import('./cloud');
    return await storeInCloud(path, content, type, onProgress);
  } finally {
    release(content);
  }
}

/** A fresh name in the tenant's folder; '' when either is not to be had. */
async function newPath(ending: string): Promise<string> {
  const [{ isCorrect, folderName }, answer] = await Promise.all([getFirebaseFolderNameF(), getNewGuidF()]);
  const guid = guidsIn(answer)[0];
  return isCorrect && guid ? `${folderName}/${guid}${ending}` : '';
}

/** One folder for each tenant and calendar month. */
export async function getFirebaseFolderNameF(): Promise<{ isCorrect: boolean; folderName: string }> {
  const appKey = await tenantKey();
  return { isCorrect: appKey !== '', folderName: `0000${dayjs().format('MMMYYYY')}${appKey}`.toUpperCase() };
}

async function tenantKey(): Promise<string> {
  try {
    const { secretCode } = JSON.parse((await localStore.getItem('ConfigData')) || '{}');
    return typeof secretCode === 'string' ? secretCode : '';
  } catch (error) {
    logError(error, 'ConfigData');
    return '';
  }
}

/** The GUID service's answer as it came, a JSON array of texts; '' when there is none. */
export async function getNewGuidF(count = 1): Promise<string> {
  try {
    const many = count > 1 ? `/count/${count}` : '';
    const answer = fetch(`${settings.guidService}/api/generate/v1${many}`, {
      headers: { contentType: 'text/plain; charset=utf-8' },
    });
    return await inTime(
      answer.then((response) => response.text()),
      GetGlobalConstants().APICallWaitFor,
    );
  } catch (error) {
    logError(error, 'GUID');
    return '';
  }
}

/** The GUIDs of such an answer; an answer that holds anything else has none. */
export function guidsIn(answer: string): string[] {
  try {
    const guids: unknown = JSON.parse(answer);
    return Array.isArray(guids) && guids.every((guid) => typeof guid === 'string' && guid) ? guids : [];
  } catch {
    return [];
  }
}
