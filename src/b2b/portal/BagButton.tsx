import { go } from '@/core/navigation/navigation';
import { colors } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';

/** Opens the bag from a header. */
export function BagButton({ count }: { count: number | undefined }) {
  return (
    <IconButton
      icon="cart"
      label="Bag"
      color={colors.onBrand}
      count={count}
      showsZero
      onPress={() => go('SalesCart')}
    />
  );
}
