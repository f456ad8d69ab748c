import { write } from '@/core/backend/write';
import { realtime, signInToCloud } from '@/core/files/cloud';
import { SetGlobalConstants } from '@/core/session/session';
import { userData } from '@/core/session/user';
import { tell } from '@/platform/feedback';
import { ChatService } from './ChatService';

// The browser tests run the service against the real SDK.
jest.mock('@/core/files/cloud', () => ({
  signInToCloud: jest.fn(async () => {}),
  watchCloudUser: (listener: () => void) => listener(),
  realtime: {
    ...Object.fromEntries(
      ['getDatabase', 'limitToLast', 'off', 'onChildAdded', 'onValue', 'orderByKey', 'query', 'serverTimestamp'].map(
        (name) => [name, jest.fn()],
      ),
    ),
    goOnline: jest.fn(),
    goOffline: jest.fn(),
    ref: (_database: unknown, path: string) => ({ path }),
    push: jest.fn(() => Object.assign(Promise.resolve(), { key: 'key' })),
  },
}));
jest.mock('@/core/backend/write', () => ({ write: jest.fn() }));
jest.mock('@/platform/feedback', () => ({ tell: jest.fn() }));

async function open(chatId: string) {
  await ChatService.connect();
  ChatService.setChatId(chatId);
  ChatService.loadMessages(() => {});
}

jest.useFakeTimers();
beforeEach(() => jest.clearAllMocks());

test('a failed sign-in shows one alert', async () => {
  jest.mocked(signInToCloud).mockRejectedValueOnce(new Error('No network'));
  await Promise.all([ChatService.connect(), ChatService.connect()]);
  expect(jest.mocked(tell).mock.calls).toEqual([['No network']]);
});

test('a message without text is notified as a photo, from whoever is signed in by then', async () => {
  await open('chat-1');
  SetGlobalConstants({ UserData: userData({ UserName: 'Neha' }) });
  ChatService.sendMessage({ image: 'https://p.test/a.png' }, 2, 7);
  await jest.advanceTimersByTimeAsync(0);
  expect(jest.mocked(realtime.push).mock.calls).toMatchObject([
    [{ path: 'chat-1' }, { text: '', image: 'https://p.test/a.png', user: { email: 'Neha', name: 'Neha' } }],
  ]);
  expect(jest.mocked(write).mock.calls[0]?.[1]).toEqual({ UserName: 'Neha', Message: 'A Photo', Id: 7, Type: 2 });
});

test('a message that is stored after its sender has signed out notifies nobody', async () => {
  await open('chat-1');
  ChatService.sendMessage({ text: 'Hi' }, 1, 7);
  SetGlobalConstants({ ApiTokenValue: 'of the next user' });
  expect(await ChatService.pendingWrite('key')).toBe(true);
  await jest.advanceTimersByTimeAsync(0);
  expect(write).not.toHaveBeenCalled();
});

test.each([
  ['closing', async () => ChatService.closeChat()],
  ['an empty chat id', () => expect(open('')).rejects.toThrow('no chat id')],
])('nothing is sent after %s', async (_step, step) => {
  await open('chat-1');
  await step();
  expect(ChatService.sendMessage({ text: 'Hi' }, 1, 7)).toBeUndefined();
  expect(realtime.push).not.toHaveBeenCalled();
  expect(write).not.toHaveBeenCalled();
});

test('the connection closes only once no conversation is open and every message is stored', async () => {
  await open('chat-1');
  await open('chat-2');
  await jest.advanceTimersByTimeAsync(60_000);

  let store = () => {};
  const stored = new Promise<void>((resolve) => {
    store = resolve;
  });
  jest.mocked(realtime.push).mockReturnValueOnce(Object.assign(stored, { key: 'key' }) as never);
  ChatService.sendMessage({ text: 'Hi' }, 1, 7);
  ChatService.closeChat();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(realtime.goOffline).not.toHaveBeenCalled();

  store();
  await jest.advanceTimersByTimeAsync(0);
  expect(realtime.goOffline).toHaveBeenCalledTimes(1);
  jest.mocked(realtime.goOnline).mockClear();
  await open('chat-1');
  expect(realtime.goOnline).toHaveBeenCalled();
});
