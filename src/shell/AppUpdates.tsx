import { useEffect, useState } from 'react';
import { getAppVersion } from '@/core/appVersion';
import { navigationRef } from '@/core/navigation';
import { installGlobalUI } from '@/core/session';
import { tell, toast } from '@/platform/feedback';
import { localStore } from '@/platform/localStore';
import { settings } from '@/settings';
import { recordOf } from './launch';
import { ProgressBox } from './ProgressBox';
import { type SyncStatus, synchronise, syncMessages } from './updateCheck';

/** Looks for an update at every start and whenever the user asks, and shows its download. */
export function AppUpdates() {
  const [sync, setSync] = useState<{ status: SyncStatus; done: number }>();
  const [isHidden, setIsHidden] = useState(false);

  useEffect(() => {
    let running: Promise<SyncStatus> | undefined;

    /** One update at a time: whoever asks while one runs gets its outcome. */
    const update = () => {
      running ??= synchronise((status, done = 0) => {
        if (status === 'checking') setIsHidden(false);
        setSync({ status, done });
      }).finally(() => {
        running = undefined;
      });
      return running;
    };

    const updateOnRequest = async () => {
      toast(syncMessages.checking);
      getAppVersion();
      const outcome = await update();
      if (outcome === 'upToDate') tell('App is upto date!');
      if (outcome === 'failed') toast(syncMessages.failed);
    };

    installGlobalUI({ CodePushSyncUpdateF: update, CodePushSyncDialogUpdateF: updateOnRequest });
    firstScreen().then(async () => {
      if (await isCheckedAtStart()) update();
      getAppVersion();
    });
  }, []);

  const isUnderWay = sync?.status === 'downloading' || sync?.status === 'installing';
  return (
    <ProgressBox
      isVisible={isUnderWay && !isHidden}
      message={sync ? syncMessages[sync.status] : ''}
      transfer={{ percent: Math.round(100 * (sync?.done ?? 0)) }}
      onHide={() => setIsHidden(true)}
    />
  );
}

/** Waits until the launch has led to a home or the sign-in, so that the start has the network for itself. */
function firstScreen() {
  return new Promise<void>((resolve) => {
    const stop = navigationRef.addListener('state', () => {
      const screen: string | undefined = navigationRef.getCurrentRoute()?.name;
      if (screen !== 'WebAuthLoading') {
        stop();
        resolve();
      }
    });
  });
}

async function isCheckedAtStart() {
  const { secretCode } = recordOf(await localStore.getItem('ConfigData'));
  return !secretCode || secretCode !== settings.appKeyWithoutUpdateCheck;
}
