import * as s from '@/core/values/shape';
import { readStoredJSON } from './stored';

export const configData = s.record({
  isConfigured: s.boolean,
  /** The app key as typed. */
  secretCode: s.text,
  oAuth: s.text,
  appKey: s.text,
  appId: s.text,
  brandId: s.text,
  /** The device's push token. */
  deviceId: s.text,
  deviceName: s.text,
  manufacturerName: s.text,
  macAddress: s.text,
  phoneModel: s.text,
  logo: s.text,
  caption: s.text,
  companyName: s.text,
  subDomain: s.text,
  dBName: s.text,
});

/** The tenant that the device is bound to. */
export type ConfigData = s.Of<typeof configData>;

/** All fields are empty on a device that was never bound. */
export const readBinding = () => readStoredJSON('ConfigData', configData);
