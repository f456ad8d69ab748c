import { getBatteryLevelAsync } from 'expo-battery';
import Constants from 'expo-constants';
import { manufacturer, modelName, osName, osVersion } from 'expo-device';
import type { Device } from './device';

const { name = '', version = '', android } = Constants.expoConfig ?? {};

export const device: Device = {
  name: modelName ?? 'Browser',
  maker: manufacturer ?? '',
  model: modelName ?? '',
  baseOs: [osName, osVersion].filter(Boolean).join(' '),
  macAddress: '02:00:00:00:00:00',
  isEmulator: true,

  appName: name,
  packageId: android?.package ?? '',
  version,
  buildNumber: android?.versionCode ?? 0,

  batteryLevel: () => getBatteryLevelAsync(),
  instanceId: async () => '',
  installReferrer: async () => document.referrer,
  lastUpdateTime: async () => new Date(document.lastModified),
};
