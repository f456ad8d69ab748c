// biome-ignore lint/style/noRestrictedImports: it shows above all screens
import { ActivityIndicator, Modal, StyleSheet, View } from 'react-native';
import { colors, radius, shadow, space } from '@/core/theme';
import { ProgressBar } from '@/core/widgets/ProgressBar';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import type { Transfer } from './transfer';

type Props = { message: string; transfer?: Transfer; onHide(): void };

/** Shows a running operation above everything else. A tap beside it hides it; the work goes on. */
export function ProgressBox({ message, transfer, onHide }: Props) {
  return (
    <Modal transparent animationType="none" onRequestClose={onHide}>
      <View style={styles.center}>
        <Touchable style={[StyleSheet.absoluteFill, styles.dim]} onPress={onHide} aria-label="Hide" />
        <View style={styles.box} accessibilityLiveRegion="polite">
          <View style={styles.line}>
            <ActivityIndicator size="small" color={colors.brand} />
            <Text style={styles.message}>{message}</Text>
          </View>
          {transfer && (
            <>
              <ProgressBar value={transfer.percent / 100} />
              <Text variant="caption" tone="soft">
                {[transfer.amount, `${transfer.percent}%`].filter(Boolean).join('  ')}
              </Text>
            </>
          )}
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  center: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  dim: { backgroundColor: colors.dim },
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
  message: { flexShrink: 1 },
});
