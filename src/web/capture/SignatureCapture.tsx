import { StyleSheet, View } from 'react-native';
import {
  request_read_external_storage_runtime_permission,
  request_write_external_storage_runtime_permission,
} from '@/core/device/permissions';
import { uploadImageF } from '@/core/files/uploads';
import { SignaturePad } from '@/core/forms/SignaturePad';
import { Screen } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { space } from '@/core/theme';
import { signatureResult } from './results';

/** Uploads a signature and passes its URL to the opener. Going back gives no result. */
export function SignatureCapture({ navigation, route: { params } }: ScreenProps<'SignatureCapture'>) {
  const save = async (uri: string) => {
    const isAllowed =
      (await request_write_external_storage_runtime_permission()) &&
      (await request_read_external_storage_runtime_permission());
    if (!isAllowed) return false;

    const url = await uploadImageF(uri, 'image/png');
    // The pad reports a rejection and keeps the drawing.
    if (!url) throw new Error('The upload returned no URL');
    if (navigation.isFocused()) {
      params.signatureDataBackF(signatureResult(url, params.sendBackData));
      navigation.goBack();
    }
    return true;
  };

  return (
    <Screen title="Signature">
      <View style={styles.page}>
        <SignaturePad fill onSave={save} />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, padding: space(4) } });
