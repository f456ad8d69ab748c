import { sum, times } from '@/core/values/money';
import { isSameLine, type POSOrderItem, type ReturnCartLine } from '../../lines';

type Cart = readonly ReturnCartLine[];

const whole = (item: POSOrderItem): ReturnCartLine => ({ ...item, cartQuantity: item.item_available_quantity });

export const isReturnable = (item: POSOrderItem) => item.item_available_quantity > 0;

export const isInCart = (cart: Cart, item: POSOrderItem) => cart.some(isSameLine(item));

export const without = (cart: Cart, item: POSOrderItem) => cart.filter((line) => !isSameLine(item)(line));

export function withItemToggled(cart: Cart, item: POSOrderItem) {
  if (isInCart(cart, item)) return without(cart, item);
  return isReturnable(item) ? [...cart, whole(item)] : [...cart];
}

export const withQuantity = (cart: Cart, item: POSOrderItem, cartQuantity: number) =>
  cart.map((line) => (isSameLine(item)(line) ? { ...line, cartQuantity } : line));

/** What a new checkout starts with: all that the order still has of each chosen line. */
export const atFullQuantities = (cart: Cart, items: readonly POSOrderItem[]) =>
  cart.flatMap((line) => {
    const item = items.find(isSameLine(line));
    return item && isReturnable(item) ? [whole(item)] : [];
  });

export const isValidQuantity = ({ item_available_quantity: available }: POSOrderItem, quantity: number) =>
  quantity === available ? available > 0 : Number.isInteger(quantity) && quantity >= 1 && quantity < available;

export const lineTotal = (line: ReturnCartLine) => times(line.effective_selling_price, line.cartQuantity);

export const returnTotals = (cart: Cart) => ({
  amount: sum(cart.map(lineTotal)),
  quantity: sum(cart.map((line) => line.cartQuantity)),
});
