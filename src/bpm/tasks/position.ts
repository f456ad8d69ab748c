import { getCurrentGeoLocationF } from '@/core/device/location';
import { logError } from '@/core/log';

/** The device's position for a submission; both fields are '' without a fix or without permission. */
export async function positionNow(): Promise<{ Latitude: number | ''; Longitude: number | '' }> {
  const position = await getCurrentGeoLocationF({ timeout: 5000, maximumAge: 1000 }).catch((error) =>
    logError(error, 'Location'),
  );
  return { Latitude: position?.coords.latitude ?? '', Longitude: position?.coords.longitude ?? '' };
}
