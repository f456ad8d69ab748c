import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { uploadImageF } from '@/core/files/uploads';
import { SignaturePad } from '@/core/forms/SignaturePad';
import { colors, space } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import type { InputProps } from './kinds';
import { clearing } from './state';

/** "Reset" keeps a signature that has been saved: whoever gave it may have left. */
export function Signature({ state, change }: InputProps) {
  const { height } = useWindowDimensions();

  const save = async (uri: string) => {
    const text = await uploadImageF(uri);
    if (text) change(clearing('answer', { text }));
    return Boolean(text);
  };

  return (
    <SignaturePad
      style={{ height: height / 4 }}
      onSave={save}
      onDrawing={(hasDrawing) => change(clearing('unsaved', { hasDrawing }))}
    >
      {state.text ? (
        <View style={styles.saved}>
          <Icon name="checkmark-circle" size={20} color={colors.good} />
          <Text tone="good">Signature saved</Text>
        </View>
      ) : null}
    </SignaturePad>
  );
}

const styles = StyleSheet.create({
  saved: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
});
