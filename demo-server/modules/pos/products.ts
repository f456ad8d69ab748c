/*
 * Lets the till search the catalogue and identifies a SKU within a store. The same catalogue
 * serves all stores, so the store's id is folded into the item id on the way out and taken off
 * again when an item id comes back. Promotions aren't stored but derived from products priced
 * below their MRP: 750 against 1000 gives "25% off".
 */
import { byId, paged, searched, voucherList } from '../../server/lists';
import type { TenantScope } from '../../server/module';
import type { Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { catalogueOf, type Sku } from '../catalogue/products';
import type { Store } from '../organisation/data';
import { storeById } from '../organisation/data';

/**
 * SKU row ids must stay below this number, or the items of two stores could share an id. With it,
 * SKU 42 in store 3 is 3 * 100,000 + 42 = 300042.
 */
const idsPerStore = 100_000;

/** A SKU has another id in each store: the `item_id` of a cart line. Its `row_id` is the SKU base id. */
export const itemIdOf = (store: Store, sku: Sku) => store.row_id * idsPerStore + sku.row_id;

/**
 * Undoes `itemIdOf` by subtracting the store's share. An id from another store is refused: 300042
 * looked up in store 2 leaves 100042, which is beyond the range of SKU row ids.
 */
export const skuOfItem = (scope: TenantScope, store: Store, itemId: number) =>
  byId(catalogueOf(scope).skus, itemId - store.row_id * idsPerStore) ?? refuse(`${store.name} has no such product`);

/** Each marked-down product counts as a promotion. */
export const promotionList = voucherList((request) =>
  catalogueOf(request)
    .products.filter(({ price, mrp }) => price < mrp)
    .map(({ row_id, code, name, price, mrp }) => ({
      row_id,
      code: `SALE-${code}`,
      name: `${Math.round(100 - (price / mrp) * 100)}% off ${name}`,
    })),
);

export const productOperations: Operations = {
  bring_products_from_facility_by_search_data(request) {
    const store = storeById(request, request.number('facility_row_id'));
    const search = request.with({ search_text: request.text('searchtext') });
    // The whole catalogue is searched whichever store is asked for; the store only affects the
    // item ids in the answer.
    const found = searched(search, catalogueOf(request).skus, ({ name, code, ean }) => [name, code, ean]);
    const { Data, total_count } = paged(request, found);
    return {
      thefacilitysku: Data.map((sku) => ({
        row_id: itemIdOf(store, sku),
        skubase_row_id: sku.row_id,
        the_sku_name: sku.name,
        the_sku: sku.code,
        the_ean: sku.ean,
        the_sku_image: sku.image,
        selling_price: sku.product.price,
        sku_mrp: sku.product.mrp,
      })),
      Total: total_count,
    };
  },
};
