import { minus, payable, sum, times, withoutNoise } from '@/core/values/money';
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
  const full = withoutNoise(total_amount);
  const redeemed = upTo(full, points);
  const gift = upTo(minus(full, redeemed), voucher?.gift_voucher_amount ?? 0);
  const total = minus(full, sum([redeemed, gift]));
  return {
    items: total_items,
    quantity: sum(lines.map((line) => line.quantity)),
    price: sum(lines.map((line) => times(line.mrp, line.quantity))),
    discount: sum([...lines.map((line) => line.discount), redeemed, gift]),
    promo: sum(lines.map((line) => line.promocode_promotion.promotion_amount)),
    redeemed,
    gift,
    /** For the backend, which may count a third decimal. */
    total,
    /** For the customer. */
    payable: payable(total),
  };
}

export const percentOff = ({ mrp, item_effective_price: price }: Pick<POSCartLine, 'mrp' | 'item_effective_price'>) =>
  GetRoundOffValue((minus(mrp, price) / mrp) * 100, 2, 'ceil');
