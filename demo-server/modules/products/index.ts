/*
 * Answers product lookups by code, guid or id. Each operation first resolves a child product and
 * then, for details, the facility whose stock to show, before `productDetails` builds the answer.
 * Administration and portal requests share one operation, and the keys present in the body decide
 * which path is taken. A lookup that finds nothing ends in a refusal.
 */
import { byGuid, byId } from '../../server/lists';
import type { DemoModule } from '../../server/module';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { facilitiesOf } from '../catalogue/facilities';
import { catalogueOf, findSku, picturesOf } from '../catalogue/products';
import { requireCompany } from '../organisation/company';
import { requirePortal, requirePortalStore } from '../shop/portal';
import { productDetails } from './details';

const noSuchProduct = 'There is no such product';

const operations: Operations = {
  bring_admin_product_details_guid(request) {
    // The key's presence decides, not its value, so a body with an empty `search_text` is still
    // looked up by code.
    const sku = 'search_text' in request.body ? skuByCode(request) : skuByGuid(request);
    // With a `portal_guid`, `storeid` is resolved as a portal store instead of one of the tenant's
    // own facilities, and the distributor's price applies.
    if (!('portal_guid' in request.body)) return productDetails(request, sku, facilityIn(request, 'storeid'));
    requirePortal(request.text('portal_guid'));
    return productDetails(request, sku, requirePortalStore(request, request.number('storeid')), { inPortal: true });
  },
  bring_product_details_by_search_text: (request) =>
    productDetails(request, skuByCode(request), facilityIn(request, 'facility_row_id')),
  get_images_by_sku_id: (request) => ({
    images: picturesOf(byId(catalogueOf(request).skus, Number(request.parameter)) ?? refuse(noSuchProduct)),
  }),
};

export const products: DemoModule = { operations: [operations] };

function skuByCode(request: BackendRequest) {
  requireCompany(request);
  return findSku(request, request.text('search_text')) ?? refuse(noSuchProduct);
}

/** A parent's guid finds its first child. */
function skuByGuid(request: BackendRequest) {
  const catalogue = catalogueOf(request);
  const guid = request.text('guid_id');
  // Children are tried before parents. A parent without children gives undefined from `skus[0]`
  // and so ends in the same refusal as an unknown guid.
  return byGuid(catalogue.skus, guid) ?? byGuid(catalogue.products, guid)?.skus[0] ?? refuse(noSuchProduct);
}

/** The facility that the request names, or else the user's store. */
const facilityIn = (request: BackendRequest, key: string) =>
  byId(facilitiesOf(request).own, request.number(key) || request.user.store_id) ?? refuse('There is no such store');
