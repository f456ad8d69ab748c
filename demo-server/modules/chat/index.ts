/*
 * Serves the chat, its groups and the assistant's sales chart. Message texts don't pass through
 * here: the operations hand out chat ids, and keep track of members, last activity and who is in a
 * chat. A group gets no conversation when it is created, but when a member first opens a chat with
 * it. Lookups go through the signed-in user's own conversations, so nobody reaches a chat they
 * aren't in.
 */
import { randomUUID } from 'node:crypto';
import { byGuid, byId, paged, searched, searchedPage } from '../../server/lists';
import type { DemoModule } from '../../server/module';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { timeStamp } from '../../server/time';
import { pastDays, salesOn, salesTotal } from '../home/salesData';
import { organisationOf } from '../organisation/data';
import { chatOf, isOnline, membersOf, newConversation, peopleOf, personOf, rowFor } from './data';

const conversations: Operations = {
  BringUserChatList(request) {
    // Newest first. The times are compared as text, which works only while their format sorts in
    // order of time.
    const rows = ownConversations(request)
      .map((conversation) => rowFor(request, conversation, request.user.id))
      .sort((one, other) => other.ActiveBefore.localeCompare(one.ActiveBefore));
    return searchedPage(request, rows, ({ Name, PhoneNo }) => [Name, PhoneNo]);
  },
  BringAvailableUsersinCompany(request) {
    // Users can't pick themselves, but the head office desks are listed along with the tenant's
    // users.
    const contacts = peopleOf(request)
      .filter(({ id }) => id !== request.user.id)
      .map(({ id, guid_id, name, image, designation }) => ({
        id,
        UserGuid: guid_id,
        CategoryName: designation,
        Name: name,
        Code: `EMP${1000 + id}`,
        ImageURL: image,
        IsActive: isOnline(request, id),
        Type: 1,
      }))
      .sort((one, other) => one.Name.localeCompare(other.Name));
    const { Data: data, total_count } = paged(
      request,
      searched(request, contacts, ({ Name, Code }) => [Name, Code]),
    );
    return { data, total_count };
  },
  // Finds before it creates, so opening the same chat twice gives the same `guid_id`, whichever of
  // the two users asks. A nonzero `UserGroupId` takes precedence over `ToUserId`.
  InsertChatForUser(request) {
    const [userId, groupId] = [request.number('ToUserId'), request.number('UserGroupId')];
    const existing = groupId ? findConversation(request, 2, groupId) : findConversation(request, 1, userId);
    if (existing) return { guid_id: existing.chatId };
    // `ownGroup` and `personOf` refuse an unknown target before anything is stored.
    const created = newConversation(
      groupId ? ownGroup(request, groupId) : [request.user.id, personOf(request, userId).id],
    );
    chatOf(request).conversations.push(created);
    return { guid_id: created.chatId };
  },
  GetUpdateAfterUserChatStatus(request) {
    const { inChat } = chatOf(request);
    // 1 reports entering a chat and 2 leaving it. Being a set, `inChat` takes a repeated report
    // without harm.
    if (request.parameter === '1') inChat.add(request.user.id);
    else if (request.parameter === '2') inChat.delete(request.user.id);
    else refuse('There is no such status');
    return {};
  },
  SendNotificationtoOfflineChatUser(request) {
    const { inChat, notifications } = chatOf(request);
    const conversation =
      findConversation(request, request.number('Type'), request.number('Id')) ??
      refuse('There is no such conversation');
    // Moves the conversation to the top of its members' lists, even if nobody needs a
    // notification.
    conversation.lastActivity = timeStamp();
    // Leaves out the sender and whoever is in a chat. If user 1 writes to a group of five while
    // user 2 is in a chat, three notifications are added.
    for (const id of membersOf(conversation).filter((member) => member !== request.user.id && !inChat.has(member))) {
      notifications.push({
        to: personOf(request, id).name,
        from: request.text('UserName'),
        message: request.text('Message'),
      });
    }
    return {};
  },
};

const groups: Operations = {
  theuser_group_insert(request) {
    const { groups } = chatOf(request);
    const name = request.text('the_user_group_name') || refuse('The group needs a name');
    if (groups.some((group) => group.name === name)) refuse('A group with this code exists already');
    // Counting up is enough for the id as long as groups are never removed. The creator is the
    // first member and so may open the chat.
    const group = { row_id: groups.length + 1, guid_id: randomUUID(), name, members: [request.user.id] };
    groups.push(group);
    return { guid_id: group.guid_id, row_id: group.row_id };
  },
  assign_users_to_group_bulk(request) {
    const group = byGuid(chatOf(request).groups, request.text('guid_id')) ?? refuse('There is no such group');
    // Each id is looked up before the group changes, so one unknown user refuses the whole call.
    const ids = request.list('user_ids_list').map((id) => personOf(request, Number(id)).id);
    if (ids.length === 0) refuse('Select at least one user');
    // The set drops duplicates: members [1] with ids [1, 2, 2] become [1, 2].
    group.members = [...new Set([...group.members, ...ids])];
    return {};
  },
};

const assistant: Operations = {
  BringOverAllSalesVsTargetForASM(request) {
    const [from, to] = [request.text('StartDate'), request.text('EndDate')];
    // Only the stores of the requested page are summed up. `totals` keeps their order, which ties
    // each figure to the store code at the same place in `Categories`.
    const stores = paged(request, organisationOf(request).stores).Data;
    const totals = stores.map((store) => salesTotal(pastDays(from, to).flatMap((day) => salesOn(request, store, day))));
    return {
      Title: 'Sales vs Target',
      SubTitle: `${from} to ${to}`,
      Categories: stores.map(({ code }) => code),
      UnitsName: 'Rupees',
      seriesdata: [
        { name: 'Target', data: totals.map(({ target }) => target) },
        { name: 'Sales', data: totals.map(({ sales }) => sales) },
      ],
    };
  },
};

export const chat: DemoModule = {
  operations: [conversations, groups, assistant],
  // For tests: the push messages that a real backend would have sent.
  publicOperations: { _chat_notifications: (request) => chatOf(request).notifications },
};

const ownConversations = (request: BackendRequest) =>
  chatOf(request).conversations.filter((conversation) => membersOf(conversation).includes(request.user.id));

/**
 * Compares the type as well as the id, because a group and a user can both have the id 1. Type 1
 * is a user, 2 a group.
 */
const findConversation = (request: BackendRequest, type: number, id: number) =>
  ownConversations(request).find((conversation) => {
    const { Type, Id } = rowFor(request, conversation, request.user.id);
    return Type === type && Id === id;
  });

function ownGroup(request: BackendRequest, id: number) {
  const group = byId(chatOf(request).groups, id);
  // An unknown group and one without the user get the same refusal.
  return group?.members.includes(request.user.id) ? group : refuse('You are in no such group');
}
