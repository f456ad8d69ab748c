import { createVars, useVars } from '@/core/session/createVars';

/**
 * The promo code and loyalty points of the current bill. They live outside the screen because the cart tab outlasts a
 * sale, and a second cart screen can be open above it. The backend is never told of the points.
 */
const benefits = createVars(() => ({ promoCode: '', points: 0 }));

export const { set: setBenefits, reset: dropBenefits } = benefits;

export const useBenefits = () => useVars(benefits, (fields) => fields);
