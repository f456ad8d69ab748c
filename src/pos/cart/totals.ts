import { minus, sum, times } from '@/core/values/money';
import { GetRoundOffValue } from '@/core/values/numbers';
import type { POSCartLine, POSCustomerCart } from './cart';

export type CartTotals = ReturnType<typeof totalsOf>;

/** A point is worth one unit of currency. The points never exceed the bill, even after it has shrunk. */
export function totalsOf({ shoppingItems: lines, total_items, total_amount }: POSCustomerCart, points: number) {
  const redeemed = Math.max(0, Math.min(points, total_amount));
  return {
    items: total_items,
    quantity: sum(lines.map((line) => line.quantity)),
    price: sum(lines.map((line) => times(line.mrp, line.quantity))),
    discount: sum([...lines.map((line) => line.discount), redeemed]),
    promo: sum(lines.map((line) => line.promocode_promotion.promotion_amount)),
    redeemed,
    payable: minus(total_amount, redeemed),
  };
}

export const percentOff = ({ mrp, item_effective_price: price }: Pick<POSCartLine, 'mrp' | 'item_effective_price'>) =>
  GetRoundOffValue((minus(mrp, price) / mrp) * 100, 2, 'ceil');
