/*
 * Answers requests for directions, place suggestions, place details and nearby eateries out of the
 * local gazetteer. `mapsService` looks the path up in `endpoints` and passes the endpoint a reader
 * for the query's parameters. Failures such as an unknown place or a missing key are reported in
 * the `status` of the JSON body.
 */
import polyline from '@mapbox/polyline';
import { json, type Service } from '../../server/http';
import { eateries, geocode, type Location, places, search } from './places';

/**
 * The reader gives an empty string for a missing parameter, so endpoints need no check for null.
 */
type Endpoint = (query: (name: string) => string) => object;

const listed = (key: string, rows: object[]) => ({ [key]: rows, status: rows.length > 0 ? 'OK' : 'ZERO_RESULTS' });

/** A winding line from one place to the other. */
function road(from: Location, to: Location) {
  // 48 steps make 49 points, as both ends are included.
  const steps = 48;
  const [north, east] = [to.lat - from.lat, to.lng - from.lng];
  return Array.from({ length: steps + 1 }, (_, step): [number, number] => {
    const share = step / steps;
    // Both sines are zero at share 0 and 1, so the line begins and ends exactly at the two places.
    const bend = 0.07 * Math.sin(2 * Math.PI * share) + 0.02 * Math.sin(7 * Math.PI * share);
    // The bend is applied at right angles to the direct line and scaled by its length, so short
    // and long routes have the same shape.
    return [from.lat + north * share + east * bend, from.lng + east * share - north * bend];
  });
}

const endpoints: Record<string, Endpoint> = {
  'directions/json'(query) {
    const [from, to] = [geocode(query('origin')), geocode(query('destination'))];
    if (!from || !to) return { routes: [], status: 'NOT_FOUND' };
    return listed('routes', [{ overview_polyline: { points: polyline.encode(road(from.location, to.location)) } }]);
  },

  'place/autocomplete/json': (query) =>
    listed(
      'predictions',
      search(query('input'))
        .slice(0, 5)
        .map(({ place_id, description }) => ({ place_id, description })),
    ),

  'place/details/json'(query) {
    const place = places.find(({ place_id }) => place_id === query('place_id'));
    return place ? { result: { geometry: { location: place.location } }, status: 'OK' } : { status: 'NOT_FOUND' };
  },

  'place/nearbysearch/json'(query) {
    // An empty location becomes 0, 0, which is far from every city, and so gives `ZERO_RESULTS`.
    const [lat = 0, lng = 0] = query('location').split(',').map(Number);
    // Measured in plain degrees, which is enough for sorting. The limit of 0.5 reaches
    // neighbouring cities: Noida is about 0.2 from Delhi, so its eateries are listed there too.
    const distance = (to: Location) => Math.hypot(to.lat - lat, to.lng - lng);
    const nearest = places
      .filter(({ name, location }) => eateries.includes(name) && distance(location) < 0.5)
      .sort((one, other) => distance(one.location) - distance(other.location));
    return listed(
      'results',
      nearest.map(({ place_id, name, city, location }) => ({ place_id, name, vicinity: city, geometry: { location } })),
    );
  },
};

/** Directions and Places, in the formats of Google's web services. Any key is accepted. */
export const mapsService: Service = (path, { url }) => {
  const query = (name: string) => url.searchParams.get(name) ?? '';
  const endpoint = endpoints[path];
  // For an unknown path the result is undefined instead of a response.
  return endpoint && json(query('key') ? endpoint(query) : { status: 'REQUEST_DENIED' });
};
