import { get, post } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { type APICallResult, isSuccess, mapResult, success } from '@/core/backend/result';
import { SetGlobalConstants } from '@/core/session/session';
import * as s from '@/core/values/shape';
import { type ChatConversation, ChatType } from '../records';

const statuses = { entered: 1, left: 2 };

/** Tells the backend whether the user is in a conversation. Resolves with whether it accepted that. */
export async function reportStatus(status: keyof typeof statuses) {
  const isAccepted = await get('GetUpdateAfterUserChatStatus', statuses[status], isSuccess, { retriesUntil: 0 });
  if (isAccepted) SetGlobalConstants({ IsChatPageClosed: status === 'left' });
  return isAccepted;
}

const partnerFields: Record<number, string> = { [ChatType.user]: 'ToUserId', [ChatType.group]: 'UserGroupId' };

/** The conversation's chat id. Not a `write`: it is requested whenever a contact is opened, so repeating it is safe. */
export async function chatIdOf({ chatId, Type, Id }: ChatConversation): Promise<APICallResult<string>> {
  if (chatId) return success(chatId);
  const field = partnerFields[Type];
  const created = await post('InsertChatForUser', field ? { [field]: Id } : {}, envelope({ guid_id: s.text }));
  return mapResult(created, ({ guid_id }) => guid_id);
}
