import { StyleSheet } from 'react-native';
import { colors, radius, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

interface QuantityButtonProps {
  quantity: number;
  /** The accessible name, to tell the lines of a cart apart. */
  label?: string;
  /** False hides the chevron. */
  inStock?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** A cart line's quantity, which opens its `QuantitySheet`. */
export function QuantityButton({ quantity, label, inStock = true, disabled, onPress }: QuantityButtonProps) {
  return (
    <Touchable aria-label={label} disabled={disabled} onPress={onPress} style={styles.button}>
      <Text strong>{`Qty: ${quantity}`}</Text>
      {inStock ? <Icon name="chevron-down" size={16} color={colors.textSoft} /> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: touch.min,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(1),
    paddingHorizontal: space(2),
    borderRadius: radius.control,
    backgroundColor: colors.field,
  },
});
