import { type Permission, PermissionsAndroid, Platform } from 'react-native';

type Rule = {
  /** The first decides; the others have to be requested in the same dialog. */
  permissions: [Permission, ...Permission[]];
  /** The Android version (API level) from which the system grants this without the permission, and refuses to ask. */
  freeFrom?: number;
};

const { PERMISSIONS, RESULTS } = PermissionsAndroid;

const rules = {
  readStorage: { permissions: [PERMISSIONS.READ_EXTERNAL_STORAGE], freeFrom: 33 },
  writeStorage: { permissions: [PERMISSIONS.WRITE_EXTERNAL_STORAGE], freeFrom: 29 },
  camera: { permissions: [PERMISSIONS.CAMERA] },
  microphone: { permissions: [PERMISSIONS.RECORD_AUDIO] },
  fineLocation: { permissions: [PERMISSIONS.ACCESS_FINE_LOCATION, PERMISSIONS.ACCESS_COARSE_LOCATION] },
  coarseLocation: { permissions: [PERMISSIONS.ACCESS_COARSE_LOCATION] },
} satisfies Record<string, Rule>;

export type RuntimePermission = keyof typeof rules;

function isFree(name: RuntimePermission) {
  const { freeFrom = Number.POSITIVE_INFINITY }: Rule = rules[name];
  return Number(Platform.Version) >= freeFrom;
}

/** Without asking. */
export const hasPermission = async (name: RuntimePermission): Promise<boolean> =>
  isFree(name) || PermissionsAndroid.check(rules[name].permissions[0]);

/** Shows the system's dialog, unless the user has decided before. */
export async function requestPermission(name: RuntimePermission): Promise<boolean> {
  if (isFree(name)) return true;
  const { permissions } = rules[name];
  const results = await PermissionsAndroid.requestMultiple(permissions);
  return results[permissions[0]] === RESULTS.GRANTED;
}
