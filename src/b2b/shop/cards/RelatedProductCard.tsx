import { StackActions, useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { perform } from '@/core/backend/write';
import { currentUser, useSession } from '@/core/session/session';
import { colors } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';
import { ProductCard } from './ProductCard';
import { relatedPrices } from './prices';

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
    <View style={styles.half}>
      <ProductCard
        picture={dataRow.the_sku_image}
        name={dataRow.the_sku_name}
        prices={relatedPrices(dataRow, currency)}
        notice={dataRow.available_qty === 0 ? dataRow.unavailable : undefined}
        onPress={() => navigation.dispatch(StackActions.replace('B2BProductDetails', detailsParams(dataRow)))}
      />
      <View style={styles.buttons}>
        <IconButton
          icon="cart-outline"
          label="Add to cart"
          color={colors.brand}
          onPress={() => addTo('cart', dataRow)}
        />
        <IconButton
          icon="heart-outline"
          label="Add to wishlist"
          color={colors.brand}
          onPress={() => addTo('wishlist', dataRow)}
        />
      </View>
    </View>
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

const styles = StyleSheet.create({
  half: { width: '50%' },
  // As high as the picture.
  buttons: {
    position: 'absolute',
    top: 0,
    width: '100%',
    aspectRatio: 4 / 5,
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
});
