import { envelope } from '@/core/backend/responses';
import { perform } from '@/core/backend/write';
import * as s from '@/core/values/shape';
import { tell } from '@/platform/feedback';
import { type ChatContact, type ChatConversation, ChatType, chatConversation } from '../records';

/**
 * Returns a function that creates a group with its members and resolves with its conversation. That takes two writes,
 * so it remembers a group that has no members yet: a retry after the second failed must not create another.
 */
export function groupCreator() {
  const emptyGroups = new Map<string, ChatConversation>();

  return async (name: string, members: ChatContact[]) => {
    const group = emptyGroups.get(name) ?? (await insertGroup(name));
    if (!group) return undefined;
    emptyGroups.set(name, group);
    const { outcome } = await perform(
      'assign_users_to_group_bulk',
      { guid_id: group._id, user_ids_list: members.map(({ id }) => id) },
      { sets: group._id, failed: 'The members could not be added to the group' },
    );
    if (outcome !== 'done') return undefined;
    emptyGroups.delete(name);
    return group;
  };
}

async function insertGroup(name: string) {
  const result = await perform(
    'theuser_group_insert',
    { the_user_group_code: name, the_user_group_name: name, is_active: true },
    { read: envelope({ guid_id: s.text, row_id: s.number }), failed: 'The group could not be created' },
  );
  if (result.outcome === 'unknown') {
    // Nothing finds the group again, and its name would be refused.
    void tell('Please, enter another group name', 'The group may have been created, but without its members.');
  }
  if (result.outcome !== 'done') return undefined;
  return chatConversation({ Type: ChatType.group, _id: result.data.guid_id, Id: result.data.row_id, Name: name });
}
