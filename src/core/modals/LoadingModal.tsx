import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors, noFocusRing, space } from '@/core/theme';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { ScreenModal } from './ScreenModal';

interface LoadingModalProps {
  modalVisible: boolean;
  /** Called when the user dismisses the overlay. Without it, a touch only hides it: the request goes on. */
  goBackHandlerBack?: () => void;
}

/** Dims the screen during a long request. Once dismissed, it stays hidden until it is remounted. */
export function LoadingModal({ modalVisible, goBackHandlerBack }: LoadingModalProps) {
  const [modalOpen, setModalOpen] = useState(true);
  const dismiss = () => {
    setModalOpen(false);
    goBackHandlerBack?.();
  };

  return (
    <ScreenModal
      transparent
      aria-label="Please wait"
      animationType="none"
      visible={modalOpen && modalVisible}
      onRequestClose={dismiss}
    >
      <View style={styles.layer}>
        <Touchable style={styles.outside} aria-label="Dismiss" onPress={dismiss} />
        <View style={styles.middle} role="progressbar" aria-label="Loading">
          <ActivityIndicator size="small" color={colors.onBrand} aria-hidden />
          <Text variant="heading" tone="onBrand">
            {'LOADING... '}
          </Text>
        </View>
        <Touchable style={styles.outside} aria-hidden tabIndex={-1} onPress={dismiss} />
      </View>
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, backgroundColor: colors.scrim },
  outside: { flex: 1, ...noFocusRing },
  middle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space(3), padding: space(4) },
});
