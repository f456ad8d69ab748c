/*
 * Keeps the chat state of a tenant: groups, conversations, who is in a chat, and the notifications
 * sent. The state is built from the written histories, whose messages go to the realtime database
 * under the conversation's chat id. The operations then change this state in place and use
 * `rowFor` to show a conversation from one member's side.
 */
import { randomUUID } from 'node:crypto';
import dayjs from 'dayjs';
import { pushKey, writeTree } from '../../server/cloud/tree';
import { moduleData, type TenantScope } from '../../server/module';
import { fixedGuid } from '../../server/random';
import { refuse } from '../../server/responses';
import { timeStamp } from '../../server/time';
import { organisationOf, type User } from '../organisation/data';
import { type History, histories } from './history';

type Person = Pick<User, 'id' | 'guid_id' | 'name' | 'phone' | 'image' | 'designation'>;
/**
 * A conversation holds the group object itself, so members added to the group belong to its
 * conversation at once.
 */
export type Group = { row_id: number; guid_id: string; name: string; members: number[] };
/** `party` is a group, or the ids of two users. */
type Conversation = { chatId: string; party: Group | number[]; lastActivity: string };
type Notification = { to: string; from: string; message: string };

/** They can be written to, but have no store and don't use the app. */
const headOffice: Person[] = ['Accounts desk', 'IT help desk', 'Payroll desk'].map((name, index) => ({
  id: 901 + index,
  guid_id: fixedGuid('0ff1ce00', index + 1),
  name,
  phone: '',
  image: '',
  designation: 'Head office',
}));

export const peopleOf = (scope: TenantScope): Person[] => [...organisationOf(scope).users, ...headOffice];

/**
 * Refuses an unknown id, so callers can use the result without a check.
 */
export const personOf = (scope: TenantScope, id: number) =>
  peopleOf(scope).find((person) => person.id === id) ?? refuse('There is no such user');

/**
 * Users with a session are online, and so is every third id, such as 3 or 6, so that a demo with
 * one visitor still shows both states.
 */
export const isOnline = ({ tenant }: TenantScope, id: number) =>
  id % 3 === 0 || [...tenant.sessions.values()].some((user) => user.id === id);

export const membersOf = ({ party }: Conversation) => (Array.isArray(party) ? party : party.members);

/** All tenant copies share one realtime database, so chat ids are not seeded. */
export const newConversation = (party: Conversation['party'], time = dayjs()): Conversation => ({
  chatId: randomUUID(),
  party,
  lastActivity: timeStamp(time),
});

/** A conversation as one of its members sees it. */
export function rowFor(scope: TenantScope, { chatId, party, lastActivity }: Conversation, userId: number) {
  const common = { chatId, ActiveBefore: lastActivity };
  if (!Array.isArray(party)) {
    const { guid_id, row_id, name } = party;
    return { ...common, _id: guid_id, Id: row_id, Name: name, ImageURL: '', IsActive: false, PhoneNo: '', Type: 2 };
  }
  // The row shows the other user. In a conversation with oneself, party [1, 1], there is no other,
  // so it falls back to the viewer.
  const { id, guid_id, name, image, phone } = personOf(scope, party.find((member) => member !== userId) ?? userId);
  const IsActive = isOnline(scope, id);
  return { ...common, _id: guid_id, Id: id, Name: name, ImageURL: image, IsActive, PhoneNo: phone, Type: 1 };
}

export const chatOf = moduleData(190, (random, scope) => {
  const groups: Group[] = [];
  const conversations = histories.map((history) => {
    const { members, group: name, hoursAgo } = history;
    const group = name && { row_id: groups.length + 1, guid_id: random.guid(), name, members: [...members] };
    if (group) groups.push(group);
    // Fractions of an hour become minutes: 0.2 is 12 minutes ago. The time is relative to now, so
    // the chats look recent whenever the data is built.
    const conversation = newConversation(group || members, dayjs().subtract(hoursAgo * 60, 'minute'));
    storeMessages(scope, conversation, history);
    return conversation;
  });
  /** The users who have entered a conversation and not reported leaving it. */
  const inChat = new Set<number>();
  const notifications: Notification[] = [];
  return { groups, conversations, inChat, notifications };
});

function storeMessages(scope: TenantScope, conversation: Conversation, { lines, minutesApart }: History) {
  const last = dayjs(conversation.lastActivity);
  const messages = lines.map(([writer, text, image = ''], index) => {
    const createdAt = last.subtract((lines.length - 1 - index) * minutesApart, 'minute').valueOf();
    const { name } = personOf(scope, writer);
    // `_id` comes from the writer's view of the conversation, so it is the guid of the other user
    // or of the group, while the name is the writer's.
    const user = { email: name, name, _id: rowFor(scope, conversation, writer)._id, avatar: '' };
    return [pushKey(createdAt), { text, user, createdAt, audio: '', image, video: '', sent: true, received: false }];
  });
  writeTree(conversation.chatId, Object.fromEntries(messages));
}
