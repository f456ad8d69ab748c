import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import * as secureStore from 'expo-secure-store';
import { go, navigationRef } from '@/core/navigation/navigation';
import { GetEncodeString } from '@/core/values/encoding';
import { localStore } from '@/platform/storage/localStore';
import { clearCookies } from '@/platform/webView/cookies';
import { AuthRoot } from './AuthRoot';
import { Setup } from './push/push';

jest.mock('@/platform/webView/cookies', () => ({ clearCookies: jest.fn(async () => {}) }));

/** Requests stay pending during a test. They are failed afterwards, or their time-outs would keep Jest running. */
const pendingRequests: (() => void)[] = [];

afterAll(() => {
  for (const fail of pendingRequests) fail();
});

beforeEach(async () => {
  globalThis.fetch = () => new Promise((_, reject) => pendingRequests.push(() => reject(new Error('Offline'))));
  jest.spyOn(console, 'log').mockImplementation(() => {});
  const binding = { secretCode: 'acme', oAuth: 'o', appKey: 'SINGLE', appId: 'RNW', dBName: 'db' };
  await localStore.setItems({
    ConfigData: JSON.stringify(binding),
    InterfaceType: 'RNW',
    AppType: 'single',
    SessionToken: 'token',
  });
});

test('a page that fails inside a home leads to the configuration, which offers the last app key', async () => {
  render(<AuthRoot />);
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('HomeForWebSingle'));
  go('WebError');
  fireEvent.press(await screen.findByText('GO TO CONFIGURATION'));

  expect(await screen.findByDisplayValue('acme')).toBeOnTheScreen();
  expect(await localStore.getItem('SessionToken')).toBe('');
  expect(clearCookies).toHaveBeenCalled();
});

test.each([
  ['of an unknown type', 'Kiosk'],
  ['of a native type', 'BPM'],
  ['without a sign-in address', 'Single'],
])('a web tenant %s leads back to the configuration, even if the key store fails', async (_, App_Key) => {
  jest.spyOn(secureStore, 'setItemAsync').mockRejectedValue(new Error('KeyStoreException'));
  const [OAuth, Brand_Key] = ['CL', 'https://acme.test/'].map(GetEncodeString);
  const tenant = { api_status_id: 200, DatabaseName: 'db', OAuth, Brand_Key, App_Key, App_Secret: 'RNW' };
  globalThis.fetch = async () => new Response(JSON.stringify(tenant));
  await localStore.clear();
  render(<AuthRoot />);
  fireEvent.changeText(await screen.findByLabelText('APP KEY'), 'acme');
  fireEvent.press(screen.getByText('APPLY'));

  fireEvent.press(await screen.findByText('GO TO CONFIGURATION'));
  expect(await screen.findByDisplayValue('acme')).toBeOnTheScreen();
});

test('going back from the sign-in launches the app again', async () => {
  await localStore.setItems({ InterfaceType: 'RN', BrandUrlEncode: 'b', LogInUrlEncode: 'l', SessionToken: '' });
  render(<AuthRoot />);
  expect(await screen.findByText('SignIn')).toBeOnTheScreen();
  act(() => navigationRef.goBack());
  expect(screen.queryByText('SignIn')).toBeNull();
  expect(await screen.findByText('SignIn')).toBeOnTheScreen();
});

test('a notification tapped during a module switch opens on the new home', async () => {
  const currentScreen = () => navigationRef.getCurrentRoute()?.name;
  await localStore.setItem('ASYUserData', '{"Modules":[{"id":1,"name":"wms"}]}');
  render(<AuthRoot />);
  await waitFor(() => expect(currentScreen()).toBe('HomeForWebSingle'));

  // Only a launch reads this key.
  const { getItem } = localStore;
  jest.spyOn(localStore, 'getItem').mockImplementation((key) => {
    if (key === 'InterfaceType') Setup.setInitialRoute({ type: 'back_store_sr' });
    return getItem(key);
  });
  const row = await screen.findByText('WMS', { includeHiddenElements: true });
  await act(async () => fireEvent.press(row));
  await waitFor(() => expect(currentScreen()).toBe('BPMBackStoreStockRequestList'));
  act(() => navigationRef.goBack());
  expect(currentScreen()).not.toBe('HomeForWebSingle');
});
