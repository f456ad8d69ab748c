import { get } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { isSuccess } from '@/core/backend/result';
import { perform } from '@/core/backend/write';
import * as s from '@/core/values/shape';
import { toast } from '@/platform/feedback';
import { updateFailed } from './useProfile';

/** Why a new password can't be used, if it can't. The sign-in trims what is typed, so outer spaces would lock the user out. */
export function passwordProblem(password: string, confirmation: string) {
  if (password !== confirmation) return 'New password not matching with confirm password';
  if (!password.trim()) return 'Please enter a new password';
  if (password !== password.trim()) return 'A password cannot begin or end with a space';
  return undefined;
}

const credentials = envelope(s.roundTrip({ guid_id: s.text, is_active: s.unknown, user_id: s.unknown }));

/** Resolves with whether the change was confirmed. The user has been told the outcome. */
export async function changePassword(userGuid: string, password: string) {
  const current = userGuid ? await get('get_user_reset_password_by_guid', userGuid, credentials) : undefined;
  if (!current || !isSuccess(current)) {
    toast(updateFailed);
    return false;
  }
  const { guid_id, is_active, user_id } = current.Response;
  const { outcome } = await perform(
    'user_reset_password_update',
    { guid_id, user_password: password, user_password_hash: '', is_active, user_id },
    { sets: guid_id, done: 'Password update success!!', failed: updateFailed },
  );
  return outcome === 'done';
}
