import { useNavigation } from '@react-navigation/native';
import { useSession } from '@/core/session/session';
import { relatedPrices } from './prices';
import { CardButton, RowCard } from './RowCard';
import { addTo, type RelatedProduct, replaceWithDetails } from './relatedProduct';

/** For a row of related products. */
export function RelatedProductCard({ dataRow }: { dataRow: Required<RelatedProduct> }) {
  const navigation = useNavigation();
  const currency = useSession((session) => session.CurrencySymbol);

  return (
    <RowCard
      picture={dataRow.the_sku_image}
      name={dataRow.the_sku_name}
      prices={relatedPrices(dataRow, currency)}
      notice={dataRow.available_qty === 0 ? dataRow.unavailable : undefined}
      onPress={() => navigation.dispatch(replaceWithDetails(dataRow))}
      side="right"
    >
      <CardButton icon="cart-outline" label="Add to cart" onPress={() => addTo('cart', dataRow)} />
      <CardButton icon="heart-outline" label="Add to wishlist" onPress={() => addTo('wishlist', dataRow)} />
    </RowCard>
  );
}
