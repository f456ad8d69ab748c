import { useState } from 'react';
import { get, post } from '@/core/backend/legacy/requests';
import { isSuccess } from '@/core/backend/result';
import { uploadImageF } from '@/core/files/uploads';
import { useFocus } from '@/core/navigation/useFocus';
import { currentUser, GetGlobalConstants, SetGlobalConstants, useSession } from '@/core/session/session';
import { toast } from '@/platform/feedback';
import { localStore } from '@/platform/localStore';

type Profile = { guid_id: string; name: string; image: string | null };

/** The user's own record, loaded whenever the screen comes to the front. The session's knowledge shows until then. */
export function useProfile() {
  const [profile, setProfile] = useState<Profile>();
  const user = useSession((session) => session.UserData);

  async function load() {
    const result = await get<Profile>('get_user_wise_viewinfo');
    if (!isSuccess(result)) return;
    setProfile(result.Response);
    // Belongs to every load, though nothing reads the answer.
    get('get_user_image_by_guid', result.Response.guid_id);
    return result.Response;
  }

  useFocus(load);

  const guid = async () => (profile ?? (await load()))?.guid_id;

  /** Uploads a photo and makes it the user's picture, here and in the drawer. */
  async function changePicture(photo: { uri: string }) {
    const { ApiTokenValue: session } = GetGlobalConstants();
    const address = await uploadImageF(photo.uri);
    if (!address || session !== GetGlobalConstants().ApiTokenValue) return;
    const result = await post('user_image_insert', {
      user_guid: await guid(),
      image_url: address,
      image_extension: 'image/jpg',
    });
    if (!isSuccess(result)) {
      toast('Failed to update!!');
      return;
    }
    SetGlobalConstants({ UserData: { ...currentUser(), ProfilePicUrl: address } });
    await Promise.all([localStore.setItem('ASYUserData', JSON.stringify(currentUser())), load()]);
  }

  return {
    name: profile?.name ?? user?.UserName ?? '',
    image: profile ? profile.image : user?.ProfilePicUrl,
    guid,
    changePicture,
  };
}
