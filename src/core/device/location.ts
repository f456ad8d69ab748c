import { logError } from '@/core/log';
import { duringSession } from '@/core/session/lifetime';
import { type Coordinate, type Position, readPosition } from '@/platform/position';
import { hasPermission } from '@/platform/runtimePermission';
import {
  request_access_coarse_location_runtime_permission,
  request_access_fine_location_runtime_permission,
} from './permissions';

/** The device's position, by default at most ten seconds old. Nothing without the user's permission. */
export async function getCurrentGeoLocationF({
  timeout = 15_000,
  maximumAge = 10_000,
  silent = false,
} = {}): Promise<Position | undefined> {
  const allowed = silent
    ? await hasPermission('fineLocation')
    : (await request_access_fine_location_runtime_permission()) &&
      (await request_access_coarse_location_runtime_permission());
  return allowed ? duringSession(readPosition({ highAccuracy: true, timeout, maximumAge, silent })) : undefined;
}

/** Rejects when there is no position or no permission; the caller decides how to continue. */
export async function getGeoLocationF({ silent = false } = {}): Promise<{ status: 200; coordinates: Coordinate }> {
  const position = await getCurrentGeoLocationF({ silent });
  if (!position) {
    throw new Error('Location permission denied');
  }
  return { status: 200, coordinates: coordinatesOf(position) };
}

export async function getGeoLocationF1234(): Promise<Coordinate | undefined> {
  try {
    const position = await getCurrentGeoLocationF();
    return position && coordinatesOf(position);
  } catch (error) {
    logError(error, 'Location');
    throw error;
  }
}

const coordinatesOf = ({ coords: { latitude, longitude } }: Position): Coordinate => ({ latitude, longitude });
