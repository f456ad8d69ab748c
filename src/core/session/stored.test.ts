import AsyncStorage from '@react-native-async-storage/async-storage';
import { localStore } from '@/platform/storage/localStore';
import { asyncStorageJSON, GetDeviceIdF, MultiResetAsyncField, ResetAsyncField } from './stored';

test('a reset leaves the key, with nothing in it', async () => {
  await localStore.setItems({ Email: 'a@b.c', DBName: 'shop', OAuth: 'CL' });
  expect(await ResetAsyncField('Email')).toBe(true);
  expect(await MultiResetAsyncField(['DBName', 'OAuth'])).toBe(true);
  expect(await localStore.getAllKeys()).toEqual(['Email', 'DBName', 'OAuth']);
  expect((await Promise.all((['Email', 'DBName', 'OAuth'] as const).map(localStore.getItem))).some(Boolean)).toBe(
    false,
  );
});

test('the log of the store shows no token', async () => {
  const written = jest.spyOn(console, 'log').mockImplementation();
  await localStore.setItems({ FirebaseDID: 'push-token', MultiAppData: '{"session_token":"abc"}', AppType: 'bpm' });
  await asyncStorageJSON();
  const log = JSON.stringify(written.mock.calls);
  expect(log).toContain('bpm');
  expect(log).toContain('MultiAppData');
  expect(log).not.toMatch(/push-token|abc/);
});

test('the device id is absent until it is written, and false when the store fails', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  await localStore.clear();
  expect(await GetDeviceIdF()).toBeUndefined();
  jest.spyOn(localStore, 'getItem').mockRejectedValueOnce(new Error('full'));
  expect(await GetDeviceIdF()).toBe(false);
});

test('the token alone can be reset, although Android refuses an empty batch', async () => {
  await localStore.setItem('SessionToken', 'token');
  jest.mocked(AsyncStorage.multiSet).mockImplementationOnce(() => {
    throw new Error('Expected array of key-value pairs');
  });
  expect(await ResetAsyncField('SessionToken')).toBe(true);
  expect(await localStore.getItem('SessionToken')).toBe('');
});
