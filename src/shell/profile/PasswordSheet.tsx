import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { get, post } from '@/core/backend/legacy/requests';
import { isSuccess } from '@/core/backend/result';
import { useSubmit } from '@/core/backend/useSubmit';
import { space } from '@/core/theme';
import { BottomSheet } from '@/core/widgets/BottomSheet';
import { Button } from '@/core/widgets/Button';
import { toast } from '@/platform/feedback';
import { FloatingTitleTextInputField } from './FloatingTitleTextInputField';

const nothing = { password: '', confirmPassword: '' };

const hidden = { secureTextEntry: true, autoCapitalize: 'none', autoComplete: 'new-password' } as const;

type Props = { visible: boolean; onClose: () => void; userGuid: () => Promise<string | undefined> };

export function PasswordSheet({ visible, onClose, userGuid }: Props) {
  const [entries, setEntries] = useState(nothing);
  const { busy, submit } = useSubmit();

  const write = (name: keyof typeof nothing, text: string) => setEntries((typed) => ({ ...typed, [name]: text }));

  const close = () => {
    setEntries(nothing);
    onClose();
  };

  const change = () =>
    submit(async () => {
      if (entries.password !== entries.confirmPassword) {
        toast('New password not matching with confirm password');
      } else if (await changePassword(await userGuid(), entries.password)) {
        close();
        toast('Password update success!!');
      } else {
        toast('Failed to update!!');
      }
    });

  const field = { updateMasterState: write, otherTextInputProps: hidden, editMode: true };
  return (
    <BottomSheet visible={visible} onClose={close} title="Enter New Password">
      <View style={styles.form}>
        <FloatingTitleTextInputField {...field} attrName="password" title="Passwaod" value={entries.password} />
        <FloatingTitleTextInputField
          {...field}
          attrName="confirmPassword"
          title="Confirm Passwaod"
          value={entries.confirmPassword}
        />
      </View>
      <Button title="CHANGE PASSWORD" busy={busy} onPress={change} />
    </BottomSheet>
  );
}

type Credentials = { guid_id: string; is_active: boolean; user_id: number };

async function changePassword(userGuid: string | undefined, password: string) {
  if (!userGuid) return false;
  const current = await get<Credentials>('get_user_reset_password_by_guid', userGuid);
  if (!isSuccess(current)) return false;
  const { guid_id, is_active, user_id } = current.Response;
  const result = await post('user_reset_password_update', {
    guid_id,
    user_password: password,
    user_password_hash: '',
    is_active,
    user_id,
  });
  return isSuccess(result);
}

const styles = StyleSheet.create({ form: { gap: space(2), paddingBottom: space(2) } });
