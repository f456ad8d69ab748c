import { StyleSheet } from 'react-native';
import { colors, radius, space, touch } from '@/core/theme';
import { Badge } from '@/core/widgets/Badge';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import type { POSOrderItem } from '../../lines';
import { isInCart, isReturnable, withItemToggled } from './returnCart';
import { changeReturnCart, useReturnCart } from './useReturnCart';

/** Puts an order line into the return cart, or takes it out. */
export function ReturnToggle({ item }: { item: POSOrderItem }) {
  const isChosen = isInCart(useReturnCart(), item);
  if (!isReturnable(item)) return <Badge text="Nothing left" />;
  return (
    <Touchable
      role="checkbox"
      aria-label={`Return ${item.item_name}`}
      aria-checked={isChosen}
      onPress={() => changeReturnCart((cart) => withItemToggled(cart, item))}
      style={[styles.toggle, isChosen && styles.chosen]}
    >
      <Icon
        name={isChosen ? 'arrow-redo-circle' : 'arrow-redo-circle-outline'}
        size={25}
        color={isChosen ? colors.warning : colors.textSoft}
      />
      <Text tone={isChosen ? 'warning' : 'soft'} strong>
        Return
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  toggle: {
    minHeight: touch.min,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(1),
    paddingHorizontal: space(2),
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.control,
  },
  chosen: { borderColor: colors.warning, backgroundColor: colors.warningSoft },
});
