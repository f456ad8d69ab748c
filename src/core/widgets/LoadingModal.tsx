import { useState } from 'react';
import { ActivityIndicator, Modal, Pressable, StyleSheet, Text, View } from 'react-native';

export interface LoadingModalProps {
  modalVisible: boolean;
  /** Called when the user dismisses the layer. */
  goBackHandlerBack: () => void;
}

/** Dims the screen during a long request. Once dismissed it stays away for as long as its screen lives. */
export function LoadingModal({ modalVisible, goBackHandlerBack }: LoadingModalProps) {
  const [modalOpen, setModalOpen] = useState(true);
  const dismiss = () => {
    setModalOpen(false);
    goBackHandlerBack();
  };

  return (
    <Modal
      transparent
      animationType="none"
      visible={modalOpen && modalVisible}
      onRequestClose={dismiss}
      statusBarTranslucent
      navigationBarTranslucent
    >
      <View style={styles.layer}>
        <Pressable style={styles.outside} role="button" aria-label="Dismiss" onPress={dismiss} />
        <View style={styles.middle} role="progressbar" aria-label="Loading">
          <ActivityIndicator size="small" color="#ffffff" />
          <Text style={styles.text}>{'LOADING... '}</Text>
        </View>
        <Pressable style={styles.outside} aria-hidden focusable={false} onPress={dismiss} />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, backgroundColor: 'rgba(0,0,0,0.8)' },
  outside: { flex: 1, outlineStyle: 'none' as never },
  middle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12, padding: 16 },
  text: { color: '#ffffff', fontSize: 20 },
});
