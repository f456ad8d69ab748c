import { useEffect, useState } from 'react';
import { navigationRef } from '@/core/navigation/navigation';
import { getAppVersion } from '@/core/session/appVersion';
import { readBinding } from '@/core/session/binding';
import { installGlobalUI } from '@/core/session/session';
import { tell, toast } from '@/platform/feedback';
import { settings } from '@/settings';
import { ProgressBox } from './ProgressBox';
import { type SyncStatus, synchronise, syncMessages } from './updateCheck';

/** Looks for an update at every start and whenever the user asks, and shows its download. */
export function AppUpdates() {
  const [sync, setSync] = useState<{ status: SyncStatus; done?: number }>();
  const [isShown, setIsShown] = useState(false);

  useEffect(() => {
    let running: Promise<SyncStatus> | undefined;

    /** One update at a time: a call while one runs gets its outcome. */
    const update = (isRequested = false) => {
      if (running) return running;
      running = synchronise((status, done) => {
        // The start-up check is silent; later steps show until the user hides them.
        if (done === undefined) setIsShown(isRequested || status !== 'checking');
        setSync({ status, done });
      }).finally(() => {
        running = undefined;
      });
      return running;
    };

    const updateOnRequest = async () => {
      getAppVersion();
      const outcome = await update(true);
      if (outcome === 'upToDate') tell('App is upto date!');
      if (outcome === 'failed') toast(syncMessages.failed);
    };

    installGlobalUI({ CodePushSyncUpdateF: () => update(), CodePushSyncDialogUpdateF: updateOnRequest });
    firstScreen().then(async () => {
      if (await isCheckedAtStart()) update();
      getAppVersion();
    });
  }, []);

  if (!sync || !isShown) return null;
  const { status } = sync;
  const done = sync.done ?? (status === 'installing' ? 1 : 0);
  const isDownload = status === 'downloading' || status === 'installing';
  if (!isDownload && status !== 'checking') return null;
  return (
    <ProgressBox
      message={syncMessages[status]}
      transfer={isDownload ? { percent: Math.round(100 * done) } : undefined}
      onHide={() => setIsShown(false)}
    />
  );
}

/** Waits until the launch has led to a home or the sign-in, so that the start has the network for itself. */
function firstScreen() {
  return new Promise<void>((resolve) => {
    const stop = navigationRef.addListener('ready', () => {
      stop();
      resolve();
    });
  });
}

async function isCheckedAtStart() {
  const { secretCode } = await readBinding();
  return !secretCode || secretCode !== settings.appKeyWithoutUpdateCheck;
}
