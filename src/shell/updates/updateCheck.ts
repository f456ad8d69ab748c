import { untilNothingPending } from '@/core/backend/pending';
import { log, logError } from '@/core/log';
import { confirm } from '@/platform/feedback';
import { updates } from '@/platform/updates';

/** The dialog's text for each status of an update. */
export const syncMessages = {
  checking: 'Checking for update',
  awaiting: 'Awaiting user action',
  downloading: 'Downloading updates',
  installing: 'Installing update',
  upToDate: 'App is upto date.',
  ignored: 'Update cancelled by user',
  installed: 'Update completed and restarting',
  failed: 'An unknown error occurred',
} as const;

export type SyncStatus = keyof typeof syncMessages;

/** `done` is the part (0 to 1) that is downloaded. */
type ReportSync = (status: SyncStatus, done?: number) => void;

/**
 * Looks for an update, and installs it if the user agrees, as soon as no work is pending. Resolves with the final
 * status.
 */
export async function synchronise(report: ReportSync): Promise<SyncStatus> {
  const enter = (status: SyncStatus) => {
    log(syncMessages[status]);
    report(status);
    return status;
  };

  try {
    enter('checking');
    if (!(await updates.check())) return enter('upToDate');

    enter('awaiting');
    const isWanted = await confirm('Update available', {
      message: 'A new version of the app is ready. The app restarts to install it.',
      yes: 'Install',
      no: 'Later',
    });
    if (!isWanted) return enter('ignored');

    enter('downloading');
    if (!(await updates.download((done) => report('downloading', done)))) return enter('upToDate');

    enter('installing');
    enter('installed');
    await untilNothingPending();
    await updates.restart();
    return 'installed';
  } catch (error) {
    logError(error, 'Update');
    return enter('failed');
  }
}
