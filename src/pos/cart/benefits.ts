import { createModuleVars, useVars } from '@/core/session/createVars';
import { tell } from '@/platform/feedback';
import type { GiftVoucher } from '../payment/tenders';

export type Benefits = { promoCode: string; points: number; voucher?: GiftVoucher };

/**
 * What has been applied to the current bill. It lives outside the screen because the cart tab outlasts a
 * sale, and a second cart screen can be open above it. The backend is told of the promo code only.
 */
const benefits = createModuleVars<Benefits>(() => ({ promoCode: '', points: 0 }));

export const { set: setBenefits, reset: dropBenefits } = benefits;

/** For an unfinished bill: the customer may have been told a lower total. */
export function removeBenefits() {
  const { promoCode, points, voucher } = benefits.get();
  const removed = [
    promoCode && `promo code ${promoCode}`,
    points > 0 && `${points} points`,
    voucher && `gift voucher ${voucher.code}`,
  ].filter(Boolean);
  dropBenefits();
  if (removed.length > 0) {
    void tell('The discounts were removed', `Apply these again if they are still valid: ${removed.join(', ')}`);
  }
}

export const useBenefits = () => useVars(benefits, (fields) => fields);
