import { StackActions } from '@react-navigation/native';
import { perform } from '@/core/backend/write';
import { currentUser } from '@/core/session/session';

export type RelatedProduct = {
  guid_id: string;
  product_id: number;
  row_Id: number;
  the_sku: string;
  the_sku_name: string;
  the_sku_image?: string;
  mrp: number;
  selling_price: number;
  available_qty: number;
  /** The text to show while the product isn't available. */
  unavailable: string;
};

/** The action that opens the product's details in place of the current screen. */
export function replaceWithDetails({
  guid_id,
  the_sku_image,
  product_id,
  selling_price,
  the_sku,
  the_sku_name,
}: RelatedProduct) {
  return StackActions.replace('B2BProductDetails', {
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
  });
}

export function addTo(list: 'cart' | 'wishlist', { row_Id, selling_price }: RelatedProduct) {
  const { UserId, StoreId } = currentUser();
  const body = { customer_id: UserId, item_id: row_Id, selling_price, ...(StoreId === 0 && { is_main_sku: true }) };
  return perform(`insert_${list}_item`, body, {
    done: `Added to ${list} successfully!`,
    failed: `Adding to ${list} failed!`,
  });
}
