import { type CallOptions, post } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { write } from '@/core/backend/write';
import { sum } from '@/core/values/money';
import * as s from '@/core/values/shape';
import { GetGlobalB2BVariables } from '@/product/public';

const webCartItem = s.record({
  row_Id: s.unknown,
  product_id: s.number,
  image_url: s.text,
  the_sku_name: s.text,
  the_sku: s.text,
  varaints: s.list({ name: s.text, value: s.text }),
  mrp: s.number,
  marginpercentage: s.number,
  available_qty: s.number,
  selling_price: s.unknown,
  taxableprice: s.number,
  igst_percentage: s.number,
  cgst_percentage: s.number,
  sgst_percentage: s.number,
  quantity: s.number,
  sub_total: s.number,
  is_bundle_product: s.boolean,
});
export type WebCartItem = s.Of<typeof webCartItem>;

const webCart = s.record({
  shoppingItems: s.list(webCartItem),
  total_items: s.number,
  total_amount: s.number,
  total_quantity: s.number,
  delivery_charges: s.number,
});
export type WebCart = s.Of<typeof webCart>;

/** The portal's whole bag, which the backend keeps. */
export const loadBag = (portal_guid: string, options?: CallOptions) =>
  post('bring_web_cart_items', { portal_guid }, envelope(webCart), options);

/** Sets a line's quantity; 0 removes the line. */
export function changeQuantity({ row_Id, selling_price }: WebCartItem, quantity: number) {
  if (quantity === 0) return write('GetRemoveCartItem', s.text(row_Id), { sets: row_Id });
  const FacilityId = GetGlobalB2BVariables().StoreId;
  const body = { ProductId: row_Id, quantity, selling_price, FacilityId };
  return write('update_cart_item_by_Id', body, { sets: row_Id });
}

export const gstRate = (line: Pick<WebCartItem, 'igst_percentage' | 'cgst_percentage' | 'sgst_percentage'>) =>
  line.igst_percentage || sum([line.cgst_percentage, line.sgst_percentage]);
