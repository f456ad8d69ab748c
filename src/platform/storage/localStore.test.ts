import * as secureStore from 'expo-secure-store';
import { localStore } from './localStore';

test('without a working key store a token lasts until the app ends, and no older one comes back', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  await localStore.setItem('SessionToken', 'first');
  jest.spyOn(secureStore, 'setItemAsync').mockRejectedValue(new Error('KeyStoreException'));
  await localStore.setItems({ SessionToken: 'second', AppType: 'bpm' });
  expect(await localStore.getItem('SessionToken')).toBe('second');
  // What the next start reads.
  expect(await secureStore.getItemAsync('SessionToken')).toBeNull();

  await localStore.setItem('SessionToken', '');
  expect(await localStore.getItem('SessionToken')).toBe('');
});
