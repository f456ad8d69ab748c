import {
  applicationId,
  applicationName,
  getAndroidId,
  getInstallReferrerAsync,
  getLastUpdateTimeAsync,
  nativeApplicationVersion,
  nativeBuildVersion,
} from 'expo-application';
import { getBatteryLevelAsync } from 'expo-battery';
import { deviceName, isDevice, manufacturer, modelName, osName, osVersion } from 'expo-device';

export type Device = typeof device;

export const device = {
  name: deviceName ?? modelName ?? '',
  maker: manufacturer ?? '',
  model: modelName ?? '',
  baseOs: `${osName} ${osVersion}`,
  /** Android reports this same address to every app. */
  macAddress: '02:00:00:00:00:00',
  isEmulator: !isDevice,

  appName: applicationName ?? '',
  packageId: applicationId ?? '',
  version: nativeApplicationVersion ?? '',
  buildNumber: Number(nativeBuildVersion),

  /** From 0 to 1; -1 when the system doesn't report it. */
  batteryLevel: (): Promise<number> => getBatteryLevelAsync(),
  instanceId: async (): Promise<string> => getAndroidId(),
  installReferrer: (): Promise<string> => getInstallReferrerAsync(),
  lastUpdateTime: (): Promise<Date> => getLastUpdateTimeAsync(),
};
