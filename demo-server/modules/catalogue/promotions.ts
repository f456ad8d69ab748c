import { refuse } from '../../server/responses';

const fixed = 1;
const percentage = 2;

/** The promo codes of the till and of the portal. Each needs an order of `minimum_amount`. */
export const promotions = [
  {
    discount_row_id: 91,
    promo_code: 'FLAT200',
    promotion_type: fixed,
    promotion_amount: 200,
    promotion_percentage: 0,
    maximum_discount: 0,
    minimum_amount: 500,
  },
  {
    discount_row_id: 92,
    promo_code: 'SAVE10',
    promotion_type: percentage,
    promotion_amount: 0,
    promotion_percentage: 10,
    maximum_discount: 500,
    minimum_amount: 0,
  },
];

export type Promotion = (typeof promotions)[number];

/** Refuses an unknown code, and one that doesn't apply to an order of this amount. */
export function requirePromotion(code: string, amount: number) {
  const promotion =
    promotions.find(({ promo_code }) => promo_code === code.toUpperCase()) ?? refuse('This promo code is not valid');
  if (amount < promotion.minimum_amount) refuse(`This promo code needs an order of ${promotion.minimum_amount}`);
  return promotion;
}

export const discountOf = (promotion: Promotion, amount: number) =>
  promotion.promotion_type === fixed
    ? promotion.promotion_amount
    : Math.min(Math.round((amount * promotion.promotion_percentage) / 100), promotion.maximum_discount);
