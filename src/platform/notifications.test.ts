import * as expo from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { createChannel, handleMessages } from './notifications';

jest.unmock('@/platform/notifications');
jest.mock('expo-task-manager', () => ({ defineTask: jest.fn() }));
jest.mock('expo-notifications', () => ({
  AndroidImportance: {},
  AndroidNotificationVisibility: {},
  addNotificationResponseReceivedListener: jest.fn(),
  clearLastNotificationResponse: jest.fn(),
  getLastNotificationResponse: jest.fn(),
  registerTaskAsync: jest.fn(),
  setNotificationChannelAsync: jest.fn(),
  setNotificationHandler: jest.fn(),
}));

const firstArguments = (mock: unknown) => (mock as jest.Mock).mock.calls[0];
const handlers = { received: jest.fn(), tapped: jest.fn() };
const remote = { trigger: { remoteMessage: { data: { type: 'back_store_sr' } } }, content: { data: {} } };
const local = { trigger: { channelId: 'default' }, content: { data: { type: 'external_order' } } };

beforeAll(async () => {
  let launchTap: unknown = { notification: { request: remote } };
  (expo.getLastNotificationResponse as jest.Mock).mockImplementation(() => launchTap);
  jest.mocked(expo.clearLastNotificationResponse).mockImplementation(() => {
    launchTap = null;
  });
  await handleMessages(handlers);
  await handleMessages(handlers);
});

test('the tap that launched the app is delivered once, and later taps as they come', () => {
  expect(expo.addNotificationResponseReceivedListener).toHaveBeenCalledTimes(1);
  const [onTap] = firstArguments(expo.addNotificationResponseReceivedListener);
  onTap({ notification: { request: local } });
  expect(handlers.tapped.mock.calls).toEqual([[{ type: 'back_store_sr' }], [{ type: 'external_order' }]]);
});

test('the task passes on messages, but not presses on an action', async () => {
  const [name, task] = firstArguments(defineTask);
  expect(expo.registerTaskAsync).toHaveBeenCalledWith(name);
  await task({ data: { notification: null, data: { dataString: '{}', type: 'back_store_sr' } } });
  await task({ data: { actionIdentifier: 'mark-as-read' } });
  expect(handlers.received.mock.calls).toEqual([[{ data: { type: 'back_store_sr' } }]]);
});

test.each([
  ['the app’s own notification is shown', local, true],
  ['a push message is not shown a second time', remote, false],
])('in the foreground %s', async (_, request, isShown) => {
  const [{ handleNotification }] = firstArguments(expo.setNotificationHandler);
  expect(await handleNotification({ request })).toMatchObject({ shouldShowBanner: isShown, shouldPlaySound: isShown });
});

test('a channel without a sound of its own is not silenced', async () => {
  await createChannel({ id: 'default', name: 'Default Channel' });
  expect(firstArguments(expo.setNotificationChannelAsync)[1]).not.toHaveProperty('sound');
});
