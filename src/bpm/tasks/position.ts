import {
  request_access_coarse_location_runtime_permission,
  request_access_fine_location_runtime_permission,
} from '@/core/device/permissions';
import { logError } from '@/core/log';
import { readPosition } from '@/platform/position';

/** The device's position for a submission; both fields are '' without a fix or without permission. */
export async function positionNow(): Promise<{ Latitude: number | ''; Longitude: number | '' }> {
  try {
    const isAllowed =
      (await request_access_fine_location_runtime_permission()) &&
      (await request_access_coarse_location_runtime_permission());
    if (isAllowed) {
      const { coords } = await readPosition({ highAccuracy: true, timeout: 5000, maximumAge: 1000 });
      return { Latitude: coords.latitude, Longitude: coords.longitude };
    }
  } catch (error) {
    logError(error, 'Location');
  }
  return { Latitude: '', Longitude: '' };
}
