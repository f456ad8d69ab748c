import * as s from '@/core/values/shape';

export const ChatType = { user: 1, group: 2 } as const;

/** Keeps a number a number: other clients compare it with the stored one by type and value. */
export const senderId: s.Shape<string | number> = (value) => (typeof value === 'number' ? value : s.text(value));

export const chatConversation = s.record({
  /** The conversation's key in the realtime database; empty until the backend has created it. */
  chatId: s.text,
  /** The guid of the other user or the group. It marks this device's messages: see `isOwnMessage`. */
  _id: senderId,
  /** The id of the other user or the group. */
  Id: s.number,
  Name: s.text,
  ImageURL: s.text,
  IsActive: s.boolean,
  ActiveBefore: s.text,
  PhoneNo: s.text,
  Type: s.number,
});
export type ChatConversation = s.Of<typeof chatConversation>;

export const chatContact = s.record({
  id: s.number,
  UserGuid: s.text,
  Name: s.text,
  Code: s.text,
  ImageURL: s.text,
  IsActive: s.boolean,
  Type: s.number,
});
export type ChatContact = s.Of<typeof chatContact>;

export const conversationWith = (contact: ChatContact) =>
  chatConversation({ ...contact, chatId: '', Type: ChatType.user, _id: contact.UserGuid, Id: contact.id });

export const conversationKey = ({ chatId, Type, Id }: ChatConversation) => chatId || `${Type}/${Id}`;
