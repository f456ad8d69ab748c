import dayjs from 'dayjs';
import { EnumTypes } from '@/core/constants/enums';
import { logError } from '@/core/log';
import { GetGlobalConstants } from '@/core/session/session';
import { GetDeviceIdF } from '@/core/session/stored';
import { toast } from '@/platform/feedback';
import { pictureTypeOf } from '@/platform/files/base64';
import { downloadBase64 } from '@/platform/files/download';
import { fileStatus } from '@/platform/files/files';
import { pickDocument } from '@/platform/files/pickFile';
import { type Shared, share } from '@/platform/files/share';
import { isWebAddress } from '@/platform/links';
import { listChannels, scheduleLocal } from '@/platform/notifications';

/** Opens the system's share sheet. False when sharing failed. */
export async function MediaShareF(shared: Shared): Promise<false | undefined> {
  try {
    await share(shared);
  } catch (error) {
    logError(error, 'MediaShareF');
    return false;
  }
}

/** `mime` applies unless the content is a picture of a known type. */
export type RemoteFile = { url: string; mime: string };

/**
 * Downloads the files behind the "Loading..." overlay and shares them in order. A file that can't be downloaded, or
 * whose URL isn't http(s), stops the share with a toast; with `skipFailed` it is left out.
 */
export async function shareDownloads(shared: Shared, remote: readonly RemoteFile[], { skipFailed = false } = {}) {
  const overlay = GetGlobalConstants().GlobalUIContexts;
  overlay.GlobalUIStartF({ uiType: EnumTypes.GLOBAL_UI_TYPES.uploadProgress, message: 'Loading...' });
  const files: string[] = [];
  for (const file of remote) {
    const content = await dataUrlOf(file).catch((error) => logError(error, 'Share'));
    if (content) files.push(content);
    else if (!skipFailed) break;
  }
  // Some share targets never report back, so the overlay doesn't wait for the sheet.
  overlay.GlobalUIEndF({});
  if (skipFailed || files.length === remote.length) await MediaShareF({ ...shared, files });
  else toast("An attachment couldn't be downloaded");
}

async function dataUrlOf({ url, mime }: RemoteFile) {
  if (!isWebAddress(url)) throw new Error('Not a web address');
  const content = await downloadBase64(url);
  return `data:${pictureTypeOf(content) ?? mime};base64,${content}`;
}

/** Shares a text under one title, for the support staff. */
const shareDiagnosis = (title: string, message: string, subject = title) => MediaShareF({ title, message, subject });

export async function shareDeviceIdF() {
  const token = await GetDeviceIdF();
  if (token) await shareDiagnosis('FBDeviceId', token, 'Share FBDeviceId');
  else toast('No push token. Push needs Google Play services and a build with Firebase.', { long: true });
}

/** Lets the user pick a file and shares its path and status. */
export async function shareDocumentPathF() {
  const picked = await pickDocument();
  if (picked) {
    const status = await fileStatus(picked.uri).catch((error) => logError(error, 'shareDocumentPathF'));
    await shareDiagnosis('Document Path', JSON.stringify({ DP: picked, ST: status }));
  }
}

export async function shareAllNotifChannelsF() {
  await shareDiagnosis('All Channels', JSON.stringify(await listChannels()));
}

/** Schedules a test notification for 16:37 today. */
export async function onCreateTriggerNotification() {
  await scheduleLocal({
    title: 'Test notification',
    body: 'Scheduled for 16:37',
    channelId: 'BackStoreSRSound',
    at: dayjs().hour(16).minute(37).toDate(),
  });
}
