import { useState } from 'react';
import { go } from '@/core/navigation/navigation';
import { colors } from '@/core/theme';
import type { StoreProductRow } from '../productRow';
import { ProductCard, type ProductCardProps } from './ProductCard';
import { gridPrices, similarPrices } from './prices';
import { CardButton, RowCard } from './RowCard';

interface ListedCardProps {
  dataRow: StoreProductRow;
  currencySymbol: string;
  /** Called before the details open. */
  navigateCallBack: () => void;
}

export const ProductGridCard = (props: ListedCardProps) => <ProductCard {...cardOf(props, gridPrices)} />;

/** For a row of similar products. The heart isn't saved anywhere. */
export function SimilarProductCard(props: ListedCardProps) {
  const [isLiked, setLiked] = useState(false);
  return (
    <RowCard {...cardOf(props, similarPrices)} side="left">
      <CardButton
        icon={isLiked ? 'heart' : 'heart-outline'}
        label={isLiked ? 'Unlike' : 'Like'}
        color={colors.danger}
        onPress={() => setLiked(!isLiked)}
      />
    </RowCard>
  );
}

const cardOf = (
  { dataRow, currencySymbol, navigateCallBack }: ListedCardProps,
  pricesOf: typeof gridPrices,
): ProductCardProps => ({
  picture: dataRow.image_url,
  name: dataRow.the_sku_name,
  prices: pricesOf(dataRow, currencySymbol),
  notice: dataRow.sellable_quantity === 0 ? 'Out Of Stock' : undefined,
  onPress() {
    navigateCallBack();
    go('B2BProductDetails', { item: dataRow, params: { fromFlag: 'productList' } });
  },
});
