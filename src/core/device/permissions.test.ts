import { PermissionsAndroid, Platform } from 'react-native';
import {
  request_access_fine_location_runtime_permission as fineLocation,
  request_read_external_storage_runtime_permission as read,
  request_write_external_storage_runtime_permission as write,
} from './permissions';

const { GRANTED, DENIED } = PermissionsAndroid.RESULTS;

/** What the system returns for each permission; one that isn't named is granted. */
function systemReturns(results: Record<string, string>, version: number) {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version);
  return jest
    .spyOn(PermissionsAndroid, 'requestMultiple')
    .mockImplementation(
      async (requested) =>
        Object.fromEntries(requested.map((permission) => [permission, results[permission] ?? GRANTED])) as never,
    );
}

afterEach(() => jest.restoreAllMocks());

test.each([
  { version: 28, write: false, read: false },
  { version: 29, write: true, read: false },
  { version: 33, write: true, read: true },
])('with storage refused, Android API $version lets the app write: $write, read: $read', async (expected) => {
  const { READ_EXTERNAL_STORAGE, WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS;
  systemReturns({ [READ_EXTERNAL_STORAGE]: DENIED, [WRITE_EXTERNAL_STORAGE]: DENIED }, expected.version);
  expect({ write: await write(), read: await read() }).toEqual({ write: expected.write, read: expected.read });
});

test('an approximate position is requested with the exact one, and does not count as it', async () => {
  const { ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION } = PermissionsAndroid.PERMISSIONS;
  const dialog = systemReturns({ [ACCESS_FINE_LOCATION]: DENIED }, 34);
  expect(await fineLocation()).toBe(false);
  expect(dialog).toHaveBeenCalledWith([ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION]);
});

test('a request that fails returns nothing', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  systemReturns({}, 34).mockRejectedValue(new Error('No activity'));
  expect(await fineLocation()).toBeUndefined();
});
