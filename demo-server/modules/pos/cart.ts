/*
 * Keeps one cart per customer in the tenant's module data and serves the operations that fill,
 * change and price it. A request finds its cart through `cartOf`, which hands out the stored
 * object, so the operations change it in place. Prices and promotion shares are not stored but
 * worked out at each read. Checkout uses the same cart and total, then drops the cart with
 * `emptyCart`. Carts check the stock but never move it.
 */
import { minus, sum, times } from '../../../src/core/values/money';
import { sumOf } from '../../server/amounts';
import { moduleData, type TenantScope } from '../../server/module';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import type { Sku } from '../catalogue/products';
import { type Promotion, promotions } from '../catalogue/promotions';
import { stockOf } from '../catalogue/stock';
import type { Store } from '../organisation/data';
import { storeById } from '../organisation/data';
import { customerById, salesPersonById } from './people';
import { skuOfItem } from './products';

type Line = { id: number; store: Store; sku: Sku; quantity: number; salesPersonId: number };
/**
 * The chosen promotion belongs to the whole cart and stays while lines come and go.
 */
type Cart = { lines: Line[]; promotion?: Promotion };

/**
 * `lastLineId` counts across all these carts, so a line id is not used again after a cart is
 * emptied.
 */
const cartsOf = moduleData(703, () => ({ byCustomer: new Map<number, Cart>(), lastLineId: 0 }));

/** Customer 0, which the app sends while nobody is selected, has a cart that stays empty. */
export function cartOf(scope: TenantScope, customerId: number) {
  // Runs before the cart is stored, so a lookup that throws leaves no cart behind for that id.
  if (customerId !== 0) customerById(scope, customerId);
  const { byCustomer } = cartsOf(scope);
  const cart = byCustomer.get(customerId) ?? { lines: [] };
  byCustomer.set(customerId, cart);
  return cart;
}

/**
 * Drops the promotion along with the lines; the next `cartOf` starts a fresh cart.
 */
export const emptyCart = (scope: TenantScope, customerId: number) => cartsOf(scope).byCustomer.delete(customerId);

const subTotal = ({ sku, quantity }: Line) => times(sku.product.price, quantity);

/** Each line gets the promotion's percentage, or all it can take of a fixed amount, until the maximum is used up. */
function promoShares({ lines, promotion }: Cart) {
  // A fixed 500 over lines of 300 and 400 gives shares of 300 and 200. Ten percent with a maximum
  // of 50 gives 30 and 20. Without a promotion this starts at 0, and so is every share.
  let left = promotion?.promotion_amount || promotion?.maximum_discount || 0;
  return lines.map((line) => {
    const share = Math.min(left, times(subTotal(line), (promotion?.promotion_percentage || 100) / 100));
    left = minus(left, share);
    return share;
  });
}

/**
 * Lines of 300 and 400 less shares of 300 and 200 leave 200 to pay.
 */
export const cartTotal = (cart: Cart) => minus(sumOf(cart.lines, subTotal), sum(promoShares(cart)));

function lineRow(scope: TenantScope, line: Line, promoShare = 0) {
  const { id, store, sku, quantity } = line;
  const { mrp, price } = sku.product;
  // The price cut is already in `sub_total`: an `mrp` of 799 and a price of 599 give, for two
  // units, a discount of 400 and a subtotal of 1198. The promotion's share, in contrast, is not
  // taken off the subtotal.
  const discount = times(minus(mrp, price), quantity);
  return {
    row_Id: id,
    product_id: sku.row_id,
    the_sku_name: sku.name,
    the_sku: sku.code,
    the_ean: sku.ean,
    mrp,
    item_effective_price: price,
    selling_price: price,
    quantity,
    discount,
    sub_total: subTotal(line),
    available_qty: stockOf(scope, store, sku),
    image_url: sku.image,
    promotion: discount > 0 ? { promotion_name: 'Season sale', promotion_amount: discount } : null,
    promocode_promotion: promoShare > 0 ? { promotion_amount: promoShare } : {},
  };
}

const requestedCart = (request: BackendRequest) => cartOf(request, request.number('customer_id'));

const requestedLine = (request: BackendRequest) =>
  requestedCart(request).lines.find(({ id }) => id === request.number('cart_id')) ??
  refuse('The cart has no such line');

/**
 * Expects the whole quantity that the line will have, not the increase.
 */
function checkStock(scope: TenantScope, store: Store, sku: Sku, quantity: number) {
  const stock = stockOf(scope, store, sku);
  if (quantity > stock) refuse(stock > 0 ? `Only ${stock} of ${sku.code} in stock` : `${sku.code} is out of stock`);
}

export const cartOperations: Operations = {
  get_pos_customer_cart(request) {
    const cart = cartOf(request, Number(request.parameter));
    // Shares keep the order of the lines, so the index pairs them.
    const shares = promoShares(cart);
    return {
      shoppingItems: cart.lines.map((line, index) => lineRow(request, line, shares[index])),
      total_items: cart.lines.length,
      total_amount: cartTotal(cart),
    };
  },
  insert_pos_cart_item(request) {
    // Looks the customer up even for 0, a check that `cartOf` skips for that id.
    const { lines } = cartOf(request, customerById(request, request.number('customer_id')).id);
    const store = storeById(request, request.number('facility_row_id'));
    const sku = skuOfItem(request, store, request.number('item_id'));
    const salesPersonId = salesPersonById(request, request.number('sales_person_row_id')).id;
    const line = lines.find((one) => one.sku === sku);
    // A line that holds 2 is checked for 3. The check comes before the change, so a refusal leaves
    // the cart's lines as they were.
    checkStock(request, store, sku, (line?.quantity ?? 0) + 1);
    // A SKU that is already in the cart gets no second line, and its line keeps the sales person
    // it started with.
    if (line) line.quantity += 1;
    else lines.push({ id: ++cartsOf(request).lastLineId, store, sku, quantity: 1, salesPersonId });
    return {};
  },
  update_pos_cart_item(request) {
    const line = requestedLine(request);
    const quantity = request.number('quantity');
    // Also turns away NaN and fractions. Zero is refused too: removing a line has its own
    // operation.
    if (!Number.isInteger(quantity) || quantity < 1) refuse('The quantity is not valid');
    checkStock(request, line.store, line.sku, quantity);
    line.quantity = quantity;
    return {};
  },
  remove_pos_customer_cart_item(request) {
    const { lines } = requestedCart(request);
    // `requestedLine` refuses an unknown id before `splice` runs, so `indexOf` can't give -1 and
    // remove the last line by mistake.
    lines.splice(lines.indexOf(requestedLine(request)), 1);
    return {};
  },
  update_cart_item_sales_person(request) {
    requestedLine(request).salesPersonId = salesPersonById(request, request.number('sales_person_row_id')).id;
    return {};
  },

  update_promocode_in_pos_cart(request) {
    const cart = requestedCart(request);
    if (cart.lines.length === 0) refuse('The cart is empty');
    // An unknown id is refused before the assignment, so the promotion chosen earlier survives.
    cart.promotion =
      promotions.find(({ discount_row_id }) => discount_row_id === request.number('discount_row_id')) ??
      refuse('There is no such promotion');
    return {};
  },
  remove_promo_code_from_pos_cart(request) {
    requestedCart(request).promotion = undefined;
    return {};
  },
};
