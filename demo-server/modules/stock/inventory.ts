/*
 * Answers stock queries for a SKU, records damaged units per store and serves a sample label. The
 * SKU and damage operations look up their subjects through skuIn or damageIn, which refuse the
 * request when something is unknown. Available stock belongs to the catalogue and damaged units to
 * a map kept here, and recording damage moves units between the two.
 */
import { sumOf } from '../../server/amounts';
import type { Service } from '../../server/http';
import { byGuid, byId } from '../../server/lists';
import { moduleData } from '../../server/module';
import { pdf } from '../../server/pdf';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { timeStamp } from '../../server/time';
import { facilitiesOf } from '../catalogue/facilities';
import { catalogueOf, findSku } from '../catalogue/products';
import { moveStock, stockOf } from '../catalogue/stock';
import { requireCompany } from '../organisation/company';

const noSuchProduct = 'There is no such product';

/** Damaged units by store and SKU. They are not part of the available stock. */
const damagesOf = moduleData(0, () => new Map<string, { quantity: number; updated: string }>());

export const inventoryOperations: Operations = {
  // Facilities without stock are dropped before the total is summed. A known SKU that is nowhere
  // in stock therefore gives an empty list, while an unknown barcode is refused.
  BringFacilityWiseProductQuantity(request) {
    const sku = skuIn(request, 'barcode');
    const { product } = sku;
    const ListData = facilitiesOf(request)
      .own.map((facility) => ({
        facility_id: facility.row_id,
        facility_name: facility.name,
        price: product.price,
        quantity: stockOf(request, facility, sku),
        image_url: sku.image,
        brand: product.brand.name,
        style_code: product.code,
        the_sku: sku.code,
        the_sku_name: product.name,
        color: sku.colour,
        size: sku.size,
      }))
      .filter(({ quantity }) => quantity > 0);
    return { ListData, total: sumOf(ListData, ({ quantity }) => quantity) };
  },

  // A SKU without a damage record reports 0 and null. A count set back to 0 stays in the map, so
  // its date is still reported.
  bring_item_stock_by_sku_for_store(request) {
    const { sku, store, damage } = damageIn(request, 'search_text');
    return {
      sku: sku.code,
      Description: sku.name,
      total_quantity: stockOf(request, store, sku),
      bad_quantity: damage?.quantity ?? 0,
      last_updated_on: damage?.updated ?? null,
    };
  },

  update_bad_item_stock_by_sku_for_store(request) {
    const { sku, store, damage, key } = damageIn(request, 'sku');
    const quantity = request.number('bad_quantity');
    // Zero is valid and puts the damaged units back into stock. The check has to come before the
    // stock moves.
    if (!Number.isInteger(quantity) || quantity < 0) refuse('The quantity is not valid');
    // The request holds the new number of damaged units, not an increase. With 2 on record,
    // sending 5 gives 3 and takes 3 units out of the store's stock; sending 1 gives -1 and puts 1
    // unit back.
    const added = quantity - (damage?.quantity ?? 0);
    moveStock(request, added > 0 ? { from: store } : { to: store }, [{ sku, quantity: Math.abs(added) }]);
    // Recorded after the move, so that a move that throws leaves the old count in place.
    damagesOf(request).set(key, { quantity, updated: timeStamp() });
    return {};
  },

  Bringbarcodeprintdata: (request) => ({
    Data: request.list('Items').map(({ ProductId, Quantity }) => {
      // One unknown product refuses the whole print job instead of leaving a gap in it.
      const { code, ean } = byId(catalogueOf(request).skus, ProductId) ?? refuse(noSuchProduct);
      return { code, ean, Quantity };
    }),
  }),
};

export const sampleLabel: Service = (path) =>
  path === 'sample.pdf'
    ? { type: 'application/pdf', body: pdf('Sample label', ['Dunvale Stores', 'DV1001-BLUE-M']) }
    : undefined;

/**
 * `codeKey` names the field that holds the code, because the operations send it as `barcode`,
 * `search_text` or `sku`. The company is checked before the catalogue is searched.
 */
function skuIn(request: BackendRequest, codeKey: string) {
  requireCompany(request);
  return findSku(request, request.text(codeKey)) ?? refuse(noSuchProduct);
}

function damageIn(request: BackendRequest, codeKey: string) {
  const sku = skuIn(request, codeKey);
  const store = byGuid(facilitiesOf(request).stores, request.text('guid_id')) ?? refuse('There is no such store');
  // The slash keeps the pairs apart: store 1 with SKU 12 gives "1/12", and store 11 with SKU 2
  // gives "11/2".
  const key = `${store.row_id}/${sku.row_id}`;
  return { sku, store, key, damage: damagesOf(request).get(key) };
}
