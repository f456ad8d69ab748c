import { type CallOptions, get } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { mapResult } from '@/core/backend/result';
import { useRequest } from '@/core/backend/useRequest';
import * as s from '@/core/values/shape';
import { confirmByCart, unconfirmedSale } from '../payment/unconfirmedSales';
import { GetGlobalPOSVariables, SetGlobalPOSVariables, usePOSVariables } from '../variables';

const cartLine = s.record({
  /** With a capital I; line operations send it as `cart_id`. */
  row_Id: s.number,
  /** The SKU base id. */
  product_id: s.number,
  the_sku_name: s.text,
  the_sku: s.text,
  the_ean: s.text,
  image_url: s.text,
  mrp: s.number,
  selling_price: s.unknown,
  /** The unit price after the line's promotion. */
  item_effective_price: s.number,
  quantity: s.number,
  available_qty: s.number,
  discount: s.number,
  sub_total: s.number,
  promotion: { promotion_name: s.text, promotion_amount: s.number },
  /** The promo code's share of this line. */
  promocode_promotion: { promotion_amount: s.number },
});
export type POSCartLine = s.Of<typeof cartLine>;

export const customerCart = s.record({
  shoppingItems: s.list(cartLine),
  total_items: s.number,
  total_amount: s.number,
});
export type POSCustomerCart = s.Of<typeof customerCart>;

/** The units and quantities of a customer's cart, as pending work. */
export const goodsOf = (customerId: number) => `goods of ${customerId}`;

/**
 * Loads the customer's cart, and tells by it how an unconfirmed sale of that cart ended. Refreshes
 * `POSCartItemsSKUBaseRowIdsArray` unless another customer was selected meanwhile.
 */
export async function loadCartAndSale(customerId: number, options?: CallOptions) {
  // An earlier cart may not have had the sale's lines yet.
  const sale = unconfirmedSale(customerId);
  const result = await get('get_pos_customer_cart', customerId, envelope(customerCart), options);
  return mapResult(result, (cart) => {
    if (customerId === GetGlobalPOSVariables().POSCustomerData.id) {
      SetGlobalPOSVariables({ POSCartItemsSKUBaseRowIdsArray: cart.shoppingItems.map((line) => line.product_id) });
    }
    return { ...cart, soldAs: confirmByCart(customerId, sale, cart.shoppingItems) };
  });
}

/** The selected customer's cart, reloaded whenever the user returns to the screen. */
export function useCart() {
  const customerId = usePOSVariables((pos) => pos.POSCustomerData.id);
  return useRequest(loadCartAndSale, customerId, { reloadOn: ['return'] });
}
