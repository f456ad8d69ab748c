/*
 * Drives the chat service through its public methods, with the database SDK, the backend write and
 * the alerts mocked and the connection state reported by hand. The service keeps its state in its
 * module and is connected once for all tests, so an open conversation or a running timer carries
 * over from one test to the next. Fake timers step through the idle and retry delays.
 */
import { AppState } from 'react-native';
import { write } from '@/core/backend/write';
import { realtime, signInToCloud } from '@/core/files/cloud';
import { SetGlobalConstants } from '@/core/session/session';
import { userData } from '@/core/session/user';
import { tell } from '@/platform/feedback';
import { ChatService } from './ChatService';

// The browser tests run the service against the real SDK.
jest.mock('@/core/files/cloud', () => ({
  signInToCloud: jest.fn(async () => {}),
  // Reports no user at once, which makes the service start signing in; the sign-in at the end of
  // `connect` then joins that attempt.
  watchCloudUser: (listener: () => void) => listener(),
  realtime: {
    ...Object.fromEntries(
      ['getDatabase', 'limitToLast', 'off', 'onChildAdded', 'orderByKey', 'query', 'serverTimestamp'].map((name) => [
        name,
        jest.fn(),
      ]),
    ),
    onValue: jest.fn(),
    goOnline: jest.fn(),
    goOffline: jest.fn(),
    // The path is kept so that `report` can find the connection listener and tests can see which
    // conversation was written to.
    ref: (_database: unknown, path: string) => ({ path }),
    push: (chat: object) => ({ ...chat, key: 'key' }),
    set: jest.fn(async () => {}),
  },
}));
jest.mock('@/core/backend/write', () => ({ write: jest.fn() }));
jest.mock('@/platform/feedback', () => ({ tell: jest.fn() }));

/**
 * Being async, it turns an exception from `loadMessages` into a rejection.
 */
async function open(chatId: string, events = {}) {
  ChatService.setChatId(chatId);
  ChatService.loadMessages(() => {}, events);
}

function wake() {
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener('active');
}

/**
 * The token differs at each call, so signing in again as the same user changes the session but not
 * the user.
 */
function signIn(UserName: string) {
  const UserData = userData({ UserName, UserId: UserName.length });
  SetGlobalConstants({ ApiTokenValue: `${Math.random()}`, UserData });
}

type Listener = (state: { val(): boolean }) => void;

/** What the SDK reports of its connection. */
function report(isConnected: boolean) {
  const calls = jest.mocked(realtime.onValue).mock.calls as unknown as [{ path?: string }, Listener][];
  const [, listener] = calls.find(([{ path } = {}]) => path === '.info/connected') ?? [];
  listener?.({ val: () => isConnected });
}

// Must precede `connect`, which starts the idle timer that the first test advances.
jest.useFakeTimers();
beforeAll(async () => {
  await ChatService.connect();
});
beforeEach(() => {
  // `onValue` and `AppState.addEventListener` are not cleared here: `report` and `wake` find the
  // service's listeners in their recorded calls, and those are made only once.
  for (const mock of [realtime.set, realtime.goOnline, realtime.goOffline, write]) jest.mocked(mock).mockClear();
  report(true);
});

// Relies on running first, while the timer from `connect` is pending and no conversation has been
// opened.
test('the connection closes again when no conversation is opened', async () => {
  await jest.advanceTimersByTimeAsync(10_000);
  expect(realtime.goOffline).toHaveBeenCalledTimes(1);
});

test('a failed sign-in shows one alert', async () => {
  jest.mocked(signInToCloud).mockRejectedValueOnce(new Error('No network'));
  // A failure is shown, not thrown, so both calls resolve.
  await Promise.all([ChatService.connect(), ChatService.connect()]);
  expect(jest.mocked(tell).mock.calls).toEqual([['No network']]);
});

test('a message without text is notified as a photo, from whoever is signed in by then', async () => {
  await open('chat-1');
  signIn('Neha');
  ChatService.sendMessage({ image: 'https://p.test/a.png' }, 2, 7);
  // The notification follows in promise callbacks once the write has resolved; this lets them run.
  await jest.advanceTimersByTimeAsync(0);
  expect(jest.mocked(realtime.set).mock.calls).toMatchObject([
    [{ path: 'chat-1' }, { text: '', image: 'https://p.test/a.png', user: { email: 'Neha', name: 'Neha' } }],
  ]);
  expect(jest.mocked(write).mock.calls[0]?.[1]).toEqual({ UserName: 'Neha', Message: 'A Photo', Id: 7, Type: 2 });
});

test('a message waits for a connection, which is tried for every 15 seconds and anew when the app wakes', async () => {
  const onWaiting = jest.fn();
  await open('chat-1', { onWaiting });
  report(false);
  const stored = ChatService.sendMessage({ text: 'Hi' }, 1, 7);
  expect(onWaiting).toHaveBeenLastCalledWith([expect.objectContaining({ text: 'Hi' })]);
  // The idle check comes after ten seconds but waits for the held message, so the connection isn't
  // closed in the meantime.
  ChatService.closeChat();
  jest.mocked(realtime.goOnline).mockClear();
  await jest.advanceTimersByTimeAsync(30_000);
  expect(realtime.goOnline).toHaveBeenCalledTimes(2);
  expect(realtime.goOffline).not.toHaveBeenCalled();
  // Waking goes offline once and online again, which is the third call after the two retries.
  wake();
  expect(realtime.goOffline).toHaveBeenCalledTimes(1);
  expect(realtime.goOnline).toHaveBeenCalledTimes(3);

  expect(realtime.set).not.toHaveBeenCalled();
  report(true);
  expect(await stored).toBe(true);
  expect(realtime.set).toHaveBeenCalledTimes(1);
});

// The change falls between sending and storing. The message is stored in each case, but the
// notification needs the sender's account and a token that isn't empty.
test.each([
  ['the same user has signed in again', () => signIn('Neha'), 1],
  ['another user has signed in', () => signIn('Om'), 0],
  ['a log-out', () => SetGlobalConstants({ ApiTokenValue: '' }), 0],
])('a message that is stored after %s: notifications', async (_case, change, count) => {
  signIn('Neha');
  await open('chat-1');
  report(false);
  const stored = ChatService.sendMessage({ text: 'Hi' }, 1, 7);
  change();
  report(true);
  expect(await stored).toBe(true);
  await jest.advanceTimersByTimeAsync(0);
  expect(write).toHaveBeenCalledTimes(count);
});

test.each([
  ['closing', async () => ChatService.closeChat()],
  ['an empty chat id', () => expect(open('')).rejects.toThrow('no chat id')],
])('nothing is sent after %s', async (_step, step) => {
  await open('chat-1');
  await step();
  expect(ChatService.sendMessage({ text: 'Hi' }, 1, 7)).toBeUndefined();
  expect(realtime.set).not.toHaveBeenCalled();
  expect(write).not.toHaveBeenCalled();
});

test('the connection closes once no conversation is open and every message is stored, and is replaced if it seems dead', async () => {
  await open('chat-1');
  // Leaving the first conversation starts the idle timer, which fires within this minute, finds
  // the second one open and does nothing.
  await open('chat-2');
  await jest.advanceTimersByTimeAsync(60_000);

  let store = () => {};
  const stored = new Promise<void>((resolve) => {
    store = resolve;
  });
  jest.mocked(realtime.set).mockReturnValueOnce(stored);
  ChatService.sendMessage({ text: 'Hi' }, 1, 7);
  ChatService.closeChat();
  expect(realtime.goOffline).not.toHaveBeenCalled();
  jest.mocked(realtime.goOnline).mockClear();
  // Two retry ticks: the first notes the written message as overdue, the second finds it still
  // unconfirmed and replaces the connection.
  await jest.advanceTimersByTimeAsync(30_000);
  expect(realtime.goOffline).toHaveBeenCalledTimes(1);
  expect(realtime.goOnline).toHaveBeenCalled();

  store();
  // The idle check was waiting for this message. With it stored and no conversation open, the
  // connection closes for the second time.
  await jest.advanceTimersByTimeAsync(0);
  expect(realtime.goOffline).toHaveBeenCalledTimes(2);
  jest.mocked(realtime.goOnline).mockClear();
  await open('chat-1');
  expect(realtime.goOnline).toHaveBeenCalled();
});
