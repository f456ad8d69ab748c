import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '@/core/modals/BottomSheet';
import { space } from '@/core/theme';
import { Button, type ButtonProps } from '@/core/widgets/Button';

interface FormSheetProps {
  visible: boolean;
  title: string;
  onClose: () => void;
  /** The main button. It doesn't close the sheet, so that a failed save keeps the input. */
  confirm: Omit<ButtonProps, 'kind'>;
  cancelTitle?: string;
  children: ReactNode;
}

/** A short form in a sheet, with cancel and confirm buttons that stay above the keyboard. */
export function FormSheet({ confirm, cancelTitle = 'Cancel', ...sheet }: FormSheetProps) {
  const buttons = (
    <View style={styles.buttons}>
      <View style={styles.button}>
        <Button kind="outline" title={cancelTitle} onPress={sheet.onClose} />
      </View>
      <View style={styles.button}>
        <Button {...confirm} />
      </View>
    </View>
  );
  return <BottomSheet {...sheet} footer={buttons} />;
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: space(3) },
  button: { flex: 1 },
});
