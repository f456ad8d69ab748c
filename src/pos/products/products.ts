import { post } from '@/core/backend/requests';
import { pageOf } from '@/core/backend/responses';
import { type PageRequest, pageKeys } from '@/core/lists/usePagedList';
import { GetRoundOffValue } from '@/core/values/numbers';
import * as s from '@/core/values/shape';
import { GetGlobalPOSVariables } from '../variables';

const storeProduct = s.record({
  /** The product's id in this store. */
  row_id: s.number,
  /** What a cart line calls `product_id`. */
  skubase_row_id: s.number,
  the_sku_name: s.text,
  the_sku: s.text,
  the_ean: s.text,
  the_sku_image: s.text,
  /** Goes back to the backend as it came. */
  selling_price: s.unknown,
  sku_mrp: s.number,
});
export type POSStoreProduct = s.Of<typeof storeProduct>;

export function loadProducts(request: PageRequest) {
  const facility_row_id = GetGlobalPOSVariables().POSStoreData.row_id;
  const body = { facility_row_id, ...pageKeys('pos', request), category_id: 0 };
  return post('bring_products_from_facility_by_search_data', body, pageOf(storeProduct, 'thefacilitysku', 'Total'));
}

/** Resolves with the first product that matches a code, or with the reason why there is none. */
export async function findProduct(code: string) {
  const search = code.trim();
  const notFound = `No product found for "${search}"`;
  // An empty search matches the whole catalogue.
  if (!search) return notFound;
  const page = await loadProducts({ page: 1, size: 1, search });
  return 'failed' in page ? page.reason : (page.rows[0] ?? notFound);
}

/** `discount` is in per cent of the MRP, and undefined unless the price is below it. */
export function pricesOf({ selling_price, sku_mrp: mrp }: Pick<POSStoreProduct, 'selling_price' | 'sku_mrp'>) {
  const price = s.number(selling_price);
  return { price, mrp, discount: price < mrp ? GetRoundOffValue(((mrp - price) / mrp) * 100) : undefined };
}
