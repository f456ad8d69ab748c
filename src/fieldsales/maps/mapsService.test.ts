import { loadRoute, locate } from './mapsService';

const journey = { origin: 'Gate #2, M&M Road', destination: 'Pune' };
const respondWith = (body: object) =>
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(JSON.stringify(body)));

afterEach(() => jest.restoreAllMocks());

test('a route is requested by encoded texts, without headers, and decoded latitude first', async () => {
  const fetch = respondWith({ routes: [{ overview_polyline: { points: '_ibE_seK@A' } }] });
  expect((await loadRoute(journey, 'k')).Response).toEqual([
    { latitude: 1, longitude: 2 },
    { latitude: 0.99999, longitude: 2.00001 },
  ]);
  expect(fetch.mock.calls).toEqual([
    [
      'http://demo.test/maps/api/directions/json?origin=Gate%20%232%2C%20M%26M%20Road&destination=Pune&key=k&mode=driving',
    ],
  ]);
});

test('failures are logged without the key', async () => {
  const log = jest.spyOn(console, 'log').mockImplementation();
  respondWith({ routes: [], status: 'REQUEST_DENIED', error_message: 'Bad key s3cret' });
  expect(await loadRoute(journey, 's3cret')).toMatchObject({ cause: 'refused' });
  jest.spyOn(globalThis, 'fetch').mockImplementation((url) => Promise.reject(new Error(`Cannot reach ${url}`)));
  expect(await loadRoute(journey, 's3cret')).toMatchObject({ cause: 'lost' });

  expect(log).toHaveBeenCalledTimes(2);
  expect(JSON.stringify(log.mock.calls)).not.toContain('s3cret');
});

test('a service that hangs ends in a failure', async () => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise(() => {}));
  const route = loadRoute(journey);
  await jest.advanceTimersByTimeAsync(60_000);
  jest.useRealTimers();
  expect(await route).toMatchObject({ cause: 'lost' });
});

test('details without a location give no coordinate, rather than 0,0', async () => {
  respondWith({ status: 'OK', result: {} });
  expect(await locate({ place_id: 'p', description: '' })).toBeUndefined();
});
