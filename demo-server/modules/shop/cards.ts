/*
 * Puts a single unit of a SKU into the bag or the SKU on a wish list. Both operations first
 * resolve the request through itemOf, so neither changes anything for a wrong customer or product.
 */
import { byId } from '../../server/lists';
import { moduleData } from '../../server/module';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { catalogueOf, type Sku } from '../catalogue/products';
import { addToBag } from './bag';

const wishesOf = moduleData(88, () => [] as { customerId: number; sku: Sku }[]);

function itemOf(request: BackendRequest) {
  const customerId = request.number('customer_id');
  // The customer id in the body must be that of the signed-in user.
  if (customerId !== request.user.row_id) refuse('There is no such customer');
  const sku = byId(catalogueOf(request).skus, request.number('item_id')) ?? refuse('There is no such product');
  return { customerId, sku };
}

/** The two buttons of a related product's card. */
export const cardOperations: Operations = {
  insert_cart_item(request) {
    addToBag(request, [{ sku: itemOf(request).sku, quantity: 1 }]);
    return {};
  },

  insert_wishlist_item(request) {
    const item = itemOf(request);
    const wishes = wishesOf(request);
    // The list holds the wishes of all the tenant's customers, so a duplicate needs both the same
    // customer and the same SKU.
    if (wishes.some(({ customerId, sku }) => customerId === item.customerId && sku === item.sku))
      refuse('It is already on your wish list');
    wishes.push(item);
    return {};
  },
};
