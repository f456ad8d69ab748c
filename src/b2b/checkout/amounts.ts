import { minus, times } from '@/core/values/money';
import * as s from '@/core/values/shape';

export const promotionRecord = s.record({
  discount_row_id: s.number,
  promotion_type: s.number,
  promotion_amount: s.number,
  promotion_percentage: s.number,
  maximum_discount: s.optional(s.number),
});
export type Promotion = s.Of<typeof promotionRecord>;

const fixedAmount = 1;

/** A percentage is rounded to whole currency before it is capped. */
function discountOf(
  { promotion_type, promotion_amount, promotion_percentage, maximum_discount }: Promotion,
  total: number,
) {
  if (promotion_type === fixedAmount) return promotion_amount;
  const discount = Math.round(times(times(total, promotion_percentage), 0.01));
  return Math.min(discount, maximum_discount ?? discount);
}

/** The promotion is deducted first. Points count one for one, and only as many are used as are left to pay. */
export function orderAmounts(total: number, promotion: Promotion | undefined, points: number) {
  const promo = promotion ? Math.min(discountOf(promotion, total), total) : 0;
  const payable = minus(total, promo);
  const loyalty = Math.min(points, payable);
  return { total, promo, loyalty, grandTotal: minus(payable, loyalty) };
}

export type OrderAmounts = ReturnType<typeof orderAmounts>;
