import type { ReactNode } from 'react';
import { Modal, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AboveKeyboard } from '@/core/frame/AboveKeyboard';
import { colors, FontSize, space } from '@/core/theme';
import { IconButton } from './IconButton';

export interface BottomSheetProps {
  visible: boolean;
  onClose: () => void;
  title?: string;
  children: ReactNode;
}

/** A sheet over the lower part of the screen; a tap beside it or the back button closes it. */
export function BottomSheet({ visible, onClose, title, children }: BottomSheetProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Modal
      transparent
      animationType="fade"
      visible={visible}
      onRequestClose={onClose}
      statusBarTranslucent
      navigationBarTranslucent
    >
      <AboveKeyboard foot={bottom} style={styles.layer}>
        <View style={styles.sheet} aria-modal>
          <View style={styles.top}>
            <Text role="heading" style={styles.title} numberOfLines={2}>
              {title}
            </Text>
            <IconButton icon="close" label="Close" color={colors.textSoft} onPress={onClose} />
          </View>
          <ScrollView
            contentContainerStyle={[styles.content, { paddingBottom: space(4) + bottom }]}
            keyboardShouldPersistTaps="handled"
          >
            {children}
          </ScrollView>
        </View>
        <Pressable style={styles.outside} aria-hidden focusable={false} onPress={onClose} />
      </AboveKeyboard>
    </Modal>
  );
}

const styles = StyleSheet.create({
  /** Reversed, so that the focus goes to the sheet first. */
  layer: { flex: 1, flexDirection: 'column-reverse', backgroundColor: colors.dim },
  outside: { flex: 1, minHeight: '12%' },
  sheet: {
    flexShrink: 1,
    borderTopLeftRadius: space(5),
    borderTopRightRadius: space(5),
    backgroundColor: colors.card,
  },
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: space(2),
    paddingLeft: space(4),
    paddingRight: space(2),
  },
  content: { gap: space(3), paddingHorizontal: space(4) },
  title: { flex: 1, marginVertical: space(2), color: colors.text, fontSize: FontSize.xl, fontWeight: '500' },
});
