import { readDate } from '@/core/values/dates';
import * as s from '@/core/values/shape';
import { type ChatConversation, ChatType, senderId } from '../records';

export type OutgoingMessage = { text?: string; audio?: string; image?: string; video?: string };

const storedMessage = s.record({
  text: s.text,
  user: { email: s.text, _id: s.optional(senderId) },
  createdAt: s.optional(s.number),
  audio: s.text,
  image: s.text,
  video: s.text,
  sent: s.boolean,
});

/** A child of a conversation in the database as a message. Returns undefined for one that is no record. */
export function readMessage(key: string, value: unknown, avatar: string) {
  if (!s.isRecord(value)) return undefined;
  const { text, user, createdAt, audio, image, video, sent } = storedMessage(value);
  return {
    _id: key,
    text,
    createdAt: readDate(createdAt ?? null).toDate(),
    // `email` holds the sender's user name.
    user: { email: user.email, name: user.email, _id: user._id ?? 0, avatar },
    audio,
    image,
    video,
    sent,
    received: true,
  };
}

export type ChatMessage = NonNullable<ReturnType<typeof readMessage>>;

/**
 * A message carries the `_id` of its writer's conversation, which is the guid of the addressee. In a group that is
 * the same for all members, so there the name decides.
 */
export const isOwnMessage = ({ user }: ChatMessage, { Type, _id }: ChatConversation, userName: string) =>
  Type === ChatType.group ? user.email === userName : String(user._id) === String(_id);

/** Adds messages in key order, which is the order of writing. Those written offline arrive late. */
export function withMessages(messages: readonly ChatMessage[], added: readonly ChatMessage[]): ChatMessage[] {
  const byKey = new Map([...messages, ...added].map((message) => [message._id, message]));
  return [...byKey.values()].sort((one, other) => (one._id < other._id ? -1 : 1));
}

export const messagesPerPage = 20;
