import { createVars, useVars } from '@/core/session/createVars';
import type { GiftVoucher } from '../payment/tenders';

export type Benefits = { promoCode: string; points: number; voucher?: GiftVoucher };

/**
 * What has been applied to the current bill. It lives outside the screen because the cart tab outlasts a
 * sale, and a second cart screen can be open above it. The backend is told of the promo code only.
 */
const benefits = createVars<Benefits>(() => ({ promoCode: '', points: 0 }));

export const { set: setBenefits, reset: dropBenefits } = benefits;

/** "promo code SAVE10, 100 points"; '' when nothing is applied. */
export const benefitsText = ({ promoCode, points, voucher }: Benefits) =>
  [promoCode && `promo code ${promoCode}`, points > 0 && `${points} points`, voucher && `gift voucher ${voucher.code}`]
    .filter(Boolean)
    .join(', ');

export const useBenefits = () => useVars(benefits, (fields) => fields);
