import dayjs from 'dayjs';
import { logError } from '@/core/log';
import { GetDeviceIdF } from '@/core/session/stored';
import { fileStatus } from '@/platform/files';
import { listChannels, scheduleLocal } from '@/platform/notifications';
import { pickDocument } from '@/platform/pickFile';
import { type Shared, share } from '@/platform/share';

/** Opens the system's share sheet. False when sharing failed. */
export async function MediaShareF(shared: Shared): Promise<false | undefined> {
  try {
    await share(shared);
  } catch (error) {
    logError(error, 'MediaShareF');
    return false;
  }
}

/** Shares a text under one title, for the support staff. */
const shareDiagnosis = (title: string, message: string, subject = title) => MediaShareF({ title, message, subject });

export async function shareDeviceIdF() {
  await shareDiagnosis('FBDeviceId', (await GetDeviceIdF()) || '', 'Share FBDeviceId');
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
