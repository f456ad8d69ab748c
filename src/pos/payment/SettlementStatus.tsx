import { StyleSheet } from 'react-native';
import { LoadingModal } from '@/core/modals/LoadingModal';
import { colors, radius, space } from '@/core/theme';
import { Text } from '@/core/widgets/Text';

/** The overlay while an order or return is being sent, and a warning while its outcome is unknown. */
export function SettlementStatus({ busy, isUnconfirmed }: { busy: boolean; isUnconfirmed: boolean }) {
  if (busy) return <LoadingModal modalVisible />;
  if (!isUnconfirmed) return null;
  return (
    <Text role="alert" tone="warning" style={styles.warning}>
      The last attempt may have gone through. Don't take or refund the money again: another try checks that first.
    </Text>
  );
}

const styles = StyleSheet.create({
  warning: { padding: space(4), borderRadius: radius.card, backgroundColor: colors.warningSoft },
});
