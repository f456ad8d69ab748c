import { minus, sum, times } from '@/core/values/money';
import { GetRoundOffValue } from '@/core/values/numbers';
import type { Benefits } from './benefits';
import type { POSCartLine, POSCustomerCart } from './cart';

export type CartTotals = ReturnType<typeof totalsOf>;

const upTo = (limit: number, amount: number) => Math.max(0, Math.min(amount, limit));

/** A point is worth one unit of currency. Points and voucher never exceed the bill, even after it has shrunk. */
export function totalsOf(
  { shoppingItems: lines, total_items, total_amount }: POSCustomerCart,
  { points, voucher }: Omit<Benefits, 'promoCode'>,
) {
  const redeemed = upTo(total_amount, points);
  const gift = upTo(minus(total_amount, redeemed), voucher?.gift_voucher_amount ?? 0);
  return {
    items: total_items,
    quantity: sum(lines.map((line) => line.quantity)),
    price: sum(lines.map((line) => times(line.mrp, line.quantity))),
    discount: sum([...lines.map((line) => line.discount), redeemed, gift]),
    promo: sum(lines.map((line) => line.promocode_promotion.promotion_amount)),
    redeemed,
    gift,
    payable: minus(total_amount, sum([redeemed, gift])),
  };
}

export const percentOff = ({ mrp, item_effective_price: price }: Pick<POSCartLine, 'mrp' | 'item_effective_price'>) =>
  GetRoundOffValue((minus(mrp, price) / mrp) * 100, 2, 'ceil');
