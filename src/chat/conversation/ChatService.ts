import type { DatabaseReference, DataSnapshot } from 'firebase/database';
import { AppState } from 'react-native';
import { whilePending } from '@/core/backend/pending';
import { anyResponse } from '@/core/backend/responses';
import { write } from '@/core/backend/write';
import { log, logError, messageOf } from '@/core/log';
import { accountKey, currentUser, GetGlobalConstants } from '@/core/session/session';
import { tell } from '@/platform/feedback';
import { type ChatMessage, messagesPerPage, type OutgoingMessage, readMessage } from './messages';

type SubscriptionEvents = {
  /** The existing messages have been delivered. */
  onLoaded?: () => void;
  /** The database has ended the subscription, usually because its rules forbid it. */
  onError?: () => void;
  onConnection?: (isConnected: boolean) => void;
  /** The messages that wait for a connection, whenever they change. */
  onWaiting?: (messages: ChatMessage[]) => void;
};

type Outgoing = {
  chat: DatabaseReference;
  value: object;
  /** As shown while it waits. */
  message: ChatMessage;
  /** Set once it is written. */
  key?: string;
  /** Whether the server has stored it. */
  stored: Promise<boolean>;
  settle: (isStored: boolean) => void;
};

const current = { uid: '', chatId: '', userId: '' as string | number, imageURL: '', notifies: true };
/** Set by `connect`. */
let cloud: typeof import('@/core/files/cloud');
let location: DatabaseReference | undefined;
let events: SubscriptionEvents = {};
let signingIn: Promise<void> | undefined;
let isConnected = false;
/** Oldest first. A message outlives its screen. */
let outgoing: Outgoing[] = [];
let sentCount = 0;
let idleTimer: ReturnType<typeof setTimeout> | undefined;
let retryTimer: ReturnType<typeof setInterval> | undefined;
/** Written before the last tick of that timer, and not confirmed by then. */
let overdue: Outgoing | undefined;

/** Long enough to go from one conversation to the next without reconnecting. */
const idleTime = 10_000;
/** The SDK's own pause between attempts grows to five minutes, and only browser events cut it short. */
const retryInterval = 15_000;

/** Reads and writes the messages of one conversation at a time. */
export const ChatService = {
  setChatId(chatId: string) {
    current.chatId = chatId;
  },
  setUserId(userId: string | number) {
    current.userId = userId;
  },
  setImageURL(imageURL: string) {
    current.imageURL = imageURL;
  },
  /** Has no effect on sending: the backend decides whom to notify. */
  setchatNotify(notifies: boolean) {
    current.notifies = notifies;
  },
  setUid(uid: string) {
    current.uid = uid;
  },
  getUid: () => current.uid,

  /** Loads the SDK and waits for the sign-in, without which the database would cancel a subscription. */
  async connect() {
    const loaded = await import('@/core/files/cloud');
    if (!cloud) {
      cloud = loaded;
      cloud.watchCloudUser((uid) => (uid ? ChatService.setUid(uid) : signIn()));
      watchConnection();
    }
    await signIn();
  },

  /** Delivers the newest messages of the current chat id, then each new one. Throws for an id that is no key. */
  loadMessages(onMessage: (message: ChatMessage) => void, subscriber: SubscriptionEvents = {}) {
    ChatService.closeChat();
    // An empty path is the root, which holds every conversation.
    if (!/^[^/]+$/.test(current.chatId)) throw new Error(`"${current.chatId}" is no chat id`);
    const { getDatabase, limitToLast, onChildAdded, onValue, orderByKey, query, ref, startAt } = cloud.realtime;
    const chat = ref(getDatabase(cloud.CloudApp), current.chatId);
    location = chat;
    events = subscriber;
    stayOnline();
    events.onConnection?.(isConnected);
    showWaiting();

    const delivered = new Set<string | null>();
    const deliver = (child: DataSnapshot) => {
      if (location !== chat || delivered.has(child.key)) return;
      delivered.add(child.key);
      const message = messageIn(child);
      if (message) onMessage(message);
    };
    const fail = (error: Error) => {
      logError(error, 'loadMessages');
      subscriber.onError?.();
    };

    // The last page alone misses messages: a long backlog after reconnecting, and those that were on their way when a
    // connection broke and arrive with an old key. So once it has loaded, a subscription without a limit starts at the
    // first key delivered, which for a message still on its way can lie before the page.
    const subscribeFrom = (newest: DataSnapshot) => {
      const [oldest] = [...delivered].sort();
      const range = oldest && newest.size >= messagesPerPage ? [startAt(oldest)] : [];
      onChildAdded(query(chat, orderByKey(), ...range), deliver, fail);
      subscriber.onLoaded?.();
    };
    const lastPage = query(chat, orderByKey(), limitToLast(messagesPerPage));
    onChildAdded(lastPage, deliver, fail);
    onValue(lastPage, subscribeFrom, { onlyOnce: true });
  },

  /** The page of messages before a key, or undefined when it can't be read. */
  async loadEarlier(key: string) {
    if (!location) return undefined;
    const { endBefore, get, limitToLast, orderByKey, query } = cloud.realtime;
    try {
      const page = await get(query(location, orderByKey(), endBefore(key), limitToLast(messagesPerPage)));
      const children: DataSnapshot[] = [];
      page.forEach((child) => void children.push(child));
      return children.flatMap((child) => messageIn(child) ?? []);
    } catch (error) {
      logError(error, 'loadEarlier');
      return undefined;
    }
  },

  /**
   * Resolves with whether the server has stored the message, which may be after reconnecting; undefined while no
   * conversation is open. Those who aren't in the chat are notified then.
   */
  sendMessage(
    { text = '', audio = '', image = '', video = '' }: OutgoingMessage,
    Type: number,
    Id: number | undefined,
  ) {
    if (!location) {
      log('sendMessage: no conversation is open');
      return undefined;
    }
    const { UserName } = currentUser();
    const user = { email: UserName, name: UserName, _id: current.userId, avatar: '' };
    const content = { text, user, audio, image, video, sent: true, received: false };
    const stored = hold(location, { ...content, createdAt: cloud.realtime.serverTimestamp() }, content);
    stayOnline();
    sendWaiting();

    const sender = accountKey();
    whilePending(stored).then((isStored) => {
      // In another user's or tenant's session, the same `Id` names another conversation.
      if (!isStored || sender !== accountKey() || !GetGlobalConstants().ApiTokenValue) return;
      const notification = { UserName, Message: text || 'A Photo', Id, Type };
      write('SendNotificationtoOfflineChatUser', notification, { read: anyResponse, repeatable: true, silent: true });
    });
    return stored;
  },

  /** Also replaces a connection that has died without closing: the SDK would wait for it for many minutes. */
  reconnect() {
    const { getDatabase, goOffline } = cloud.realtime;
    goOffline(getDatabase(cloud.CloudApp));
    stayOnline();
  },

  /** For a message on its way: resolves with whether the server has stored it. */
  pendingWrite: (key: string) => outgoing.find((one) => one.key === key)?.stored,

  closeChat() {
    if (!location) return;
    cloud.realtime.off(location);
    location = undefined;
    events = {};
    disconnectLater();
  },
};

/** Keeps a message until there is a connection. */
function hold(chat: DatabaseReference, value: object, content: object) {
  let settle: Outgoing['settle'] = () => {};
  const stored = new Promise<boolean>((resolve) => {
    settle = resolve;
  });
  sentCount += 1;
  const message = readMessage(`waiting-${sentCount}`, { ...content, createdAt: Date.now() }, current.imageURL);
  if (message) outgoing = [...outgoing, { chat, value, message, stored, settle }];
  return stored;
}

/** A message gets its key, and with it its place in the conversation, when it is written: not before it can go out. */
function sendWaiting() {
  const { push, set } = cloud.realtime;
  for (const one of outgoing) {
    if (one.key || !isConnected) continue;
    const child = push(one.chat);
    // Set before the write, which delivers the message to the subscription at once.
    one.key = child.key ?? '';
    set(child, one.value).then(
      () => finish(one, true),
      (error) => {
        logError(error, 'sendMessage');
        finish(one, false);
      },
    );
  }
  showWaiting();
}

function finish(one: Outgoing, isStored: boolean) {
  outgoing = outgoing.filter((other) => other !== one);
  one.settle(isStored);
}

function showWaiting() {
  const waiting = outgoing.filter(({ chat, key }) => !key && chat.key === location?.key);
  events.onWaiting?.(waiting.map(({ message }) => message));
}

function watchConnection() {
  const { getDatabase, onValue, ref } = cloud.realtime;
  onValue(ref(getDatabase(cloud.CloudApp), '.info/connected'), (state) => {
    isConnected = state.val() === true;
    events.onConnection?.(isConnected);
    sendWaiting();
  });
  AppState.addEventListener('change', (state) => {
    if (state === 'active' && retryTimer) ChatService.reconnect();
  });
  // Watching connects. The conversation may never open.
  disconnectLater();
}

function stayOnline() {
  const { getDatabase, goOnline } = cloud.realtime;
  goOnline(getDatabase(cloud.CloudApp));
  retryTimer ??= setInterval(retry, retryInterval);
}

function retry() {
  const written = isConnected ? outgoing.find(({ key }) => key) : undefined;
  const isDead = written !== undefined && written === overdue;
  overdue = isDead ? undefined : written;
  if (isDead) ChatService.reconnect();
  else stayOnline();
}

function disconnectLater() {
  clearTimeout(idleTimer);
  idleTimer = setTimeout(disconnectIfIdle, idleTime);
}

/** The SDK would keep its socket for good, and wake the phone's radio for it every 45 seconds. */
async function disconnectIfIdle() {
  await Promise.all(outgoing.map(({ stored }) => stored));
  if (location || outgoing.length > 0) return;
  clearInterval(retryTimer);
  retryTimer = undefined;
  const { getDatabase, goOffline } = cloud.realtime;
  goOffline(getDatabase(cloud.CloudApp));
}

/** Concurrent calls share one attempt, and one alert. */
function signIn() {
  signingIn ??= cloud
    .signInToCloud()
    .catch((error) => void tell(messageOf(error)))
    .finally(() => {
      signingIn = undefined;
    });
  return signingIn;
}

function messageIn(child: DataSnapshot) {
  const message = child.key ? readMessage(child.key, child.val(), current.imageURL) : undefined;
  if (!message) log(`Skipped the unreadable message ${child.key}`);
  return message;
}
