import { useSubmit } from '@/core/backend/useSubmit';
import { shareAllNotifChannelsF, shareDeviceIdF, shareDocumentPathF } from '@/core/files/sharing';
import { MenuCard } from '@/core/homes/MenuCard';
import { log, messageOf } from '@/core/log';
import { getAppVersion } from '@/core/session/appVersion';
import { device } from '@/platform/device';
import { tell } from '@/platform/feedback';
import { updates } from '@/platform/updates';
import { Setup } from '../push/push';

const diagnostics: Record<string, () => Promise<void>> = {
  'App Version': showVersion,
  'Check for PlayStore updates': getAppVersion,
  DI: shareDeviceIdF,
  DP: shareDocumentPathF,
  ACD: Setup.deleteAllChannelsF,
  SAC: shareAllNotifChannelsF,
  CPCU: async () => tell('', textOf(await updates.check())),
  async CPMD() {
    await tell('', `RUNNING${textOf(updates.running())}`);
    await tell('', `PENDING${textOf(updates.pending())}`);
    await tell('', `LATEST${textOf(updates.latest())}`);
  },
};

/** What the support staff looks up on a user's phone. */
export function DiagnosticsPanel() {
  const { submit } = useSubmit();
  const rows = Object.entries(diagnostics).map(([title, run]) => ({
    title,
    icon: 'settings-outline',
    onPress: () => submit(run),
  }));
  return <MenuCard rows={rows} />;
}

async function showVersion() {
  const { version, appName, buildNumber, packageId } = device;
  const [referrer, instanceId, lastUpdate] = await Promise.all(
    [device.installReferrer, device.instanceId, device.lastUpdateTime].map((read) => read().catch(messageOf)),
  );
  log({
    version,
    appName,
    buildNumber,
    packageId,
    readableVersion: `${version}.${buildNumber}`,
    referrer,
    instanceId,
    lastUpdate,
  });
  await tell(version);
}

const textOf = (update: object | undefined) => JSON.stringify(update ?? null);
