import { get } from '@/core/backend/requests';
import { anyResponse, envelope } from '@/core/backend/responses';
import { dataOr, isSuccess } from '@/core/backend/result';
import { useRequest } from '@/core/backend/useRequest';
import { perform } from '@/core/backend/write';
import { uploadImageF } from '@/core/files/uploads';
import { updateUser } from '@/core/session/persistence';
import { useUser } from '@/core/session/session';
import * as s from '@/core/values/shape';
import { toast } from '@/platform/feedback';

export const updateFailed = 'Failed to update!!';

async function loadProfile() {
  const result = await get('get_user_wise_viewinfo', '', envelope({ guid_id: s.text, name: s.text, image: s.text }));
  // Part of every load, though nothing reads the response.
  if (isSuccess(result)) get('get_user_image_by_guid', result.Response.guid_id, envelope({}));
  return result;
}

/** The user's own record, loaded whenever the screen is focused. The session's name and picture show until then. */
export function useProfile() {
  const { data: profile, reload } = useRequest(loadProfile, undefined, { reloadOn: ['return'] });
  const user = useUser();

  /** Retries a load that failed; '' if it fails again. */
  const guid = async () => (profile ?? dataOr(await loadProfile(), undefined))?.guid_id ?? '';

  /** Uploads a photo and makes it the user's picture, here and in the drawer. */
  async function changePicture(photo: { uri: string }) {
    const user_guid = await guid();
    if (!user_guid) return toast(updateFailed);
    const image_url = await uploadImageF(photo.uri);
    if (!image_url) return;

    const body = { user_guid, image_url, image_extension: 'image/jpg' };
    const { outcome } = await perform('user_image_insert', body, {
      read: anyResponse,
      sets: user_guid,
      failed: updateFailed,
    });
    if (outcome === 'refused') return;
    reload();
    if (outcome === 'done') await updateUser({ ProfilePicUrl: image_url });
  }

  return {
    name: profile?.name || user.UserName,
    image: profile ? profile.image : user.ProfilePicUrl,
    guid,
    changePicture,
  };
}
