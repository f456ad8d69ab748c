import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { go } from '@/core/navigation/navigation';
import { colors } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';
import type { StoreProductRow } from '../productRow';
import { ProductCard } from './ProductCard';
import { gridPrices, similarPrices } from './prices';

interface ListedCardProps {
  dataRow: StoreProductRow;
  currencySymbol: string;
  /** Called before the details open. */
  navigateCallBack: () => void;
}

export const ProductGridCard = (props: ListedCardProps) => <ListedCard {...props} pricesOf={gridPrices} />;

/** For a row of similar products, which no screen shows yet. The heart isn't saved anywhere. */
export function SimilarProductCard(props: ListedCardProps) {
  const [isLiked, setLiked] = useState(false);
  return (
    <View style={styles.half}>
      <ListedCard {...props} pricesOf={similarPrices} />
      <View style={styles.heart}>
        <IconButton
          icon={isLiked ? 'heart' : 'heart-outline'}
          label={isLiked ? 'Unlike' : 'Like'}
          color={colors.danger}
          onPress={() => setLiked(!isLiked)}
        />
      </View>
    </View>
  );
}

function ListedCard({
  dataRow,
  currencySymbol,
  navigateCallBack,
  pricesOf,
}: ListedCardProps & { pricesOf: typeof gridPrices }) {
  return (
    <ProductCard
      picture={dataRow.image_url}
      name={dataRow.the_sku_name}
      prices={pricesOf(dataRow, currencySymbol)}
      notice={dataRow.sellable_quantity === 0 ? 'Out Of Stock' : undefined}
      onPress={() => {
        navigateCallBack();
        go('B2BProductDetails', { item: dataRow, params: { fromFlag: 'productList' } });
      }}
    />
  );
}

const styles = StyleSheet.create({
  half: { width: '50%' },
  heart: { position: 'absolute', top: 0, left: 0 },
});
