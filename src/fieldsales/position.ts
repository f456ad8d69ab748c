import { getGeoLocationF } from '@/core/device/location';
import { logError } from '@/core/log';
import { tell } from '@/platform/feedback';
import type { Coordinate } from '@/platform/position';

/** Resolves with undefined when the permission is refused or there is no fix in time. Timers pass `silent`. */
export async function findPosition({ silent = false } = {}): Promise<Coordinate | undefined> {
  try {
    return (await getGeoLocationF({ silent })).coordinates;
  } catch (error) {
    logError(error, 'Location');
    return undefined;
  }
}

const advice =
  'Turn on location and allow the app your precise location, then try again. The device needs Google Play services.';

/** The same for a check-in or check-out: an alert explains why nothing is recorded. */
export async function requirePosition() {
  const position = await findPosition();
  if (!position) tell('Location not available', advice);
  return position;
}
