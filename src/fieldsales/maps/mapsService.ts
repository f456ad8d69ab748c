import polyline from '@mapbox/polyline';
import { inTime } from '@/core/backend/inTime';
import { type APICallResult, failure, isSuccess, mapResult, success } from '@/core/backend/result';
import { log } from '@/core/log';
import { GetGlobalConstants } from '@/core/session/session';
import * as s from '@/core/values/shape';
import type { Coordinate } from '@/platform/position';
import { settings } from '@/settings';

const withStatus = s.record({ status: s.text });
/** The last two mean that the service worked and found nothing. */
const goodStatuses = ['', 'OK', 'ZERO_RESULTS', 'NOT_FOUND'];

/** Calls a Google Maps web service. The URL holds the key, so neither it nor an error that may quote it is logged. */
async function request<Fields extends s.Fields>(
  service: string,
  query: Record<string, string>,
  fields: Fields,
): Promise<APICallResult<s.Of<Fields>>> {
  const search = Object.entries(query).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  try {
    const sent = fetch(`${settings.maps.address}maps/api/${service}/json?${search.join('&')}`);
    const read = sent.then(async (response) => ({ response, body: await response.json() }));
    const { response, body } = await inTime(read, GetGlobalConstants().APICallWaitFor);
    const { status } = withStatus(body);
    if (response.ok && goodStatuses.includes(status)) return success(s.record(fields)(body));
    log(`Warning: maps ${service} responded with ${status || response.status}`);
    return failure('refused');
  } catch {
    log(`Warning: maps ${service} sent no readable response`);
    return failure('lost');
  }
}

type Journey = { origin: string; destination: string };

/** The points of the driving route between two addresses, or a failure that says why there is none. */
export async function loadRoute({ origin, destination }: Journey, key = settings.maps.key) {
  const result = await request(
    'directions',
    { origin, destination, key, mode: 'driving' },
    { routes: s.list({ overview_polyline: { points: s.text } }) },
  );
  if (!isSuccess(result)) return failure(result.cause, "The route can't be loaded right now.");
  const points = polyline.decode(result.Response.routes[0]?.overview_polyline.points ?? '');
  if (points.length === 0) return failure('refused', 'No route found between these places.');
  return success(points.map(([latitude, longitude]): Coordinate => ({ latitude, longitude })));
}

const places = <Fields extends s.Fields>(service: string, query: Record<string, string>, fields: Fields) =>
  request(`place/${service}`, { ...query, key: settings.maps.key, language: 'en' }, fields);

const suggestion = s.record({ place_id: s.text, description: s.text });
export type Suggestion = s.Of<typeof suggestion>;

export const loadPredictions = async (input: string) =>
  mapResult(await places('autocomplete', { input }, { predictions: s.list(suggestion) }), (body) => body.predictions);

export async function loadNearby({ latitude, longitude }: Coordinate) {
  const result = await places(
    'nearbysearch',
    { location: `${latitude},${longitude}`, rankby: 'distance', type: 'food' },
    { results: s.list({ place_id: s.text, name: s.text, vicinity: s.text }) },
  );
  // Routes are requested by text, and a name alone could be in any town.
  return mapResult(result, ({ results }): Suggestion[] =>
    results.map(({ place_id, name, vicinity }) => ({
      place_id,
      description: [name, vicinity].filter(Boolean).join(', '),
    })),
  );
}

/** Resolves with undefined when the place's details can't be loaded. */
export async function locate({ place_id }: Suggestion): Promise<Coordinate | undefined> {
  const result = await places(
    'details',
    { place_id, fields: 'geometry' },
    { result: { geometry: { location: s.optional({ lat: s.number, lng: s.number }) } } },
  );
  const location = isSuccess(result) ? result.Response.result.geometry.location : undefined;
  return location && { latitude: location.lat, longitude: location.lng };
}
