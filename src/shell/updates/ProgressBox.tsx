import { ActivityIndicator, Modal, Pressable, StyleSheet, Text, View } from 'react-native';
import { colors, FontSize, radius, shadow, space } from '@/core/theme';
import { ProgressBar } from '@/core/widgets/ProgressBar';
import type { Transfer } from './transfer';

type Props = { isVisible: boolean; message: string; transfer?: Transfer; onHide(): void };

/** What is under way, over everything else. A tap beside it hides it; the work goes on. */
export function ProgressBox({ isVisible, message, transfer, onHide }: Props) {
  return (
    <Modal visible={isVisible} transparent animationType="none" onRequestClose={onHide}>
      <Pressable style={styles.dim} onPress={onHide} accessibilityLabel="Hide">
        <View style={styles.box} accessibilityLiveRegion="polite">
          <View style={styles.line}>
            <ActivityIndicator size="small" color={colors.brand} />
            <Text style={styles.message}>{message}</Text>
          </View>
          {transfer && (
            <>
              <ProgressBar value={transfer.percent / 100} />
              <Text style={styles.amounts}>{[transfer.amount, `${transfer.percent}%`].filter(Boolean).join('  ')}</Text>
            </>
          )}
        </View>
      </Pressable>
    </Modal>
  );
}

const styles = StyleSheet.create({
  dim: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.dim },
  box: {
    width: '90%',
    maxWidth: 420,
    padding: space(4),
    gap: space(3),
    borderRadius: radius.card,
    backgroundColor: colors.card,
    ...shadow,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  message: { flexShrink: 1, fontSize: FontSize.m, color: colors.text },
  amounts: { fontSize: FontSize.s, color: colors.textSoft },
});
