import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { go, navigationRef } from '@/core/navigation/navigation';
import { localStore } from '@/platform/localStore';
import { AuthRoot } from './AuthRoot';

beforeEach(async () => {
  globalThis.fetch = () => new Promise(() => {});
  jest.spyOn(console, 'log').mockImplementation(() => {});
  const binding = { secretCode: 'acme', oAuth: 'o', appKey: 'SINGLE', appId: 'RNW', dBName: 'db' };
  await localStore.multiSet([
    ['ConfigData', JSON.stringify(binding)],
    ['InterfaceType', 'RNW'],
    ['AppType', 'single'],
    ['SessionToken', 'token'],
  ]);
});

test('a page that fails inside a home leads to the configuration, which offers the last app key', async () => {
  render(<AuthRoot />);
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('HomeForWebSingle'));
  go('WebError');
  fireEvent.press(await screen.findByText('GO TO CONFIGURATION'));

  expect(await screen.findByDisplayValue('acme')).toBeOnTheScreen();
  expect(await localStore.getItem('SessionToken')).toBe('');
});
