import { StyleSheet } from 'react-native';
import { colors, radius, space } from '@/core/theme';
import { Text } from '@/core/widgets/Text';

/** A stock row's main quantity. */
export function QuantityPill({ quantity }: { quantity: number }) {
  return (
    <Text variant="title" tone="brand" strong center style={styles.pill}>
      {quantity}
    </Text>
  );
}

const styles = StyleSheet.create({
  pill: {
    minWidth: space(11),
    overflow: 'hidden',
    paddingHorizontal: space(2),
    paddingVertical: space(1),
    borderRadius: radius.chip,
    backgroundColor: colors.brandSoft,
  },
});
