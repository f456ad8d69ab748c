import { getGeoLocationF } from '@/core/device/location';
import { logError } from '@/core/log';
import { readBinding } from '@/core/session/binding';
import { readPortal } from '@/core/session/portal';
import { readStoredJSON } from '@/core/session/stored';
import { GetRoundOffValue } from '@/core/values/numbers';
import * as s from '@/core/values/shape';
import { device } from '@/platform/device';

const deviceInfo = s.record({ baseOs: s.text, deviceName: s.text });

/** The fields that the response to "apptestdata" adds to its request. */
export async function readDeviceData() {
  const [{ companyName }, { loginUrl, brandUrl }, { baseOs, deviceName }, battery, position] = await Promise.all([
    readBinding(),
    readPortal(),
    readStoredJSON('DeviceInfo', deviceInfo),
    device.batteryLevel().catch(() => -1),
    getGeoLocationF().catch((error) => logError(error, 'Position')),
  ]);
  return {
    brand_name: companyName,
    web_url: loginUrl,
    api_url: brandUrl,
    tracking_status: 'Off',
    battery_percentage: GetRoundOffValue(battery * 100),
    os_version: baseOs,
    device_name: deviceName,
    // Undefined without a position, which also removes coordinates that the request carried.
    latitude: position?.coordinates.latitude,
    longitude: position?.coordinates.longitude,
  };
}
