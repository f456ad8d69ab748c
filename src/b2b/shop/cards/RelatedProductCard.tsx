import { StackActions, useNavigation } from '@react-navigation/native';
import { perform } from '@/core/backend/write';
import { currentUser, useSession } from '@/core/session/session';
import { relatedPrices } from './prices';
import { CardButton, RowCard } from './RowCard';

type RelatedProduct = {
  guid_id: string;
  product_id: number;
  row_Id: number;
  the_sku: string;
  the_sku_name: string;
  the_sku_image: string;
  mrp: number;
  selling_price: number;
  available_qty: number;
  /** The text to show while the product isn't available. */
  unavailable: string;
};

/** For a row of related products, which no screen shows yet. */
export function RelatedProductCard({ dataRow }: { dataRow: RelatedProduct }) {
  const navigation = useNavigation();
  const currency = useSession((session) => session.CurrencySymbol);

  return (
    <RowCard
      picture={dataRow.the_sku_image}
      name={dataRow.the_sku_name}
      prices={relatedPrices(dataRow, currency)}
      notice={dataRow.available_qty === 0 ? dataRow.unavailable : undefined}
      onPress={() => navigation.dispatch(StackActions.replace('B2BProductDetails', detailsParams(dataRow)))}
      side="right"
    >
      <CardButton icon="cart-outline" label="Add to cart" onPress={() => addTo('cart', dataRow)} />
      <CardButton icon="heart-outline" label="Add to wishlist" onPress={() => addTo('wishlist', dataRow)} />
    </RowCard>
  );
}

function detailsParams({ guid_id, the_sku_image, product_id, selling_price, the_sku, the_sku_name }: RelatedProduct) {
  return {
    item: {
      guid_id,
      image_url: the_sku_image,
      mrp: 0,
      product_id,
      row_Id: product_id,
      selling_price,
      the_ean: '',
      the_sku,
      the_sku_name,
    },
    params: { fromFlag: 'productList' },
  };
}

function addTo(list: 'cart' | 'wishlist', { row_Id, selling_price }: RelatedProduct) {
  const { UserId, StoreId } = currentUser();
  const body = { customer_id: UserId, item_id: row_Id, selling_price, ...(StoreId === 0 && { is_main_sku: true }) };
  return perform(`insert_${list}_item`, body, {
    done: `Added to ${list} successfully!`,
    failed: `Adding to ${list} failed!`,
  });
}
