import type { DatabaseReference, DataSnapshot } from 'firebase/database';
import { whilePending } from '@/core/backend/pending';
import { anyResponse } from '@/core/backend/responses';
import { write } from '@/core/backend/write';
import { log, logError, messageOf } from '@/core/log';
import { duringSession } from '@/core/session/lifetime';
import { currentUser } from '@/core/session/session';
import { tell } from '@/platform/feedback';
import { type ChatMessage, messagesPerPage, type OutgoingMessage, readMessage } from './messages';

type SubscriptionEvents = {
  /** The existing messages have been delivered. */
  onLoaded?: () => void;
  /** The database has ended the subscription, usually because its rules forbid it. */
  onError?: () => void;
};

const current = { uid: '', chatId: '', userId: '' as string | number, imageURL: '', notifies: true };
/** Set by `connect`. */
let cloud: typeof import('@/core/files/cloud');
let location: DatabaseReference | undefined;
let signingIn: Promise<void> | undefined;
/** By message key. A write outlives its screen: the SDK keeps it in memory until there is a connection. */
const pendingWrites = new Map<string, Promise<boolean>>();
let idleTimer: ReturnType<typeof setTimeout> | undefined;

/** Long enough to go from one conversation to the next without reconnecting. */
const idleTime = 10_000;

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
    }
    await signIn();
  },

  /** Delivers the newest messages of the current chat id, then each new one. Throws for an id that is no key. */
  loadMessages(onMessage: (message: ChatMessage) => void, { onLoaded, onError }: SubscriptionEvents = {}) {
    ChatService.closeChat();
    // An empty path is the root, which holds every conversation.
    if (!/^[^/]+$/.test(current.chatId)) throw new Error(`"${current.chatId}" is no chat id`);
    const { getDatabase, goOnline, limitToLast, onChildAdded, onValue, orderByKey, query, ref, startAt } =
      cloud.realtime;
    const database = getDatabase(cloud.CloudApp);
    const chat = ref(database, current.chatId);
    goOnline(database);
    location = chat;

    const delivered = new Set<string | null>();
    const deliver = (child: DataSnapshot) => {
      if (location !== chat || delivered.has(child.key)) return;
      delivered.add(child.key);
      const message = messageIn(child);
      if (message) onMessage(message);
    };
    const fail = (error: Error) => {
      logError(error, 'loadMessages');
      onError?.();
    };

    // The last page alone misses messages: a long backlog after reconnecting, and those that were written offline and
    // arrive with an old key. So once it has loaded, a subscription without a limit starts at the first key
    // delivered, which for a message still on its way can lie before the page.
    const subscribeFrom = (newest: DataSnapshot) => {
      const [oldest] = [...delivered].sort();
      const range = oldest && newest.size >= messagesPerPage ? [startAt(oldest)] : [];
      onChildAdded(query(chat, orderByKey(), ...range), deliver, fail);
      onLoaded?.();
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
   * Writes a message and returns its key. The subscription delivers it at once, before the server has it: see
   * `pendingWrite`. Those who aren't in the chat are notified once it is stored.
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
    const { push, serverTimestamp } = cloud.realtime;
    const { UserName } = currentUser();
    const user = { email: UserName, name: UserName, _id: current.userId, avatar: '' };
    const createdAt = serverTimestamp();
    const child = push(location, { text, user, createdAt, audio, image, video, sent: true, received: false });

    const stored = child.then(
      () => true,
      (error) => {
        logError(error, 'sendMessage');
        return false;
      },
    );
    // In another user's or tenant's session, the same `Id` names another conversation.
    duringSession(whilePending(stored)).then((isStored) => {
      const notification = { UserName, Message: text || 'A Photo', Id, Type };
      if (isStored) write('SendNotificationtoOfflineChatUser', notification, { read: anyResponse, repeatable: true });
    });
    pendingWrites.set(
      child.key,
      stored.finally(() => pendingWrites.delete(child.key)),
    );
    return child.key;
  },

  /** For a message on its way: resolves with whether the server has stored it, which may be after reconnecting. */
  pendingWrite: (key: string) => pendingWrites.get(key),

  closeChat() {
    if (!location) return;
    cloud.realtime.off(location);
    location = undefined;
    clearTimeout(idleTimer);
    idleTimer = setTimeout(disconnectIfIdle, idleTime);
  },
};

/** The SDK would keep its socket for good, and wake the phone's radio for it every 45 seconds. */
async function disconnectIfIdle() {
  await Promise.all(pendingWrites.values());
  const { getDatabase, goOffline } = cloud.realtime;
  if (!location && pendingWrites.size === 0) goOffline(getDatabase(cloud.CloudApp));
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
