import { settleWrite } from '@/core/backend/write';
import { createVars, useVars } from '@/core/session/createVars';
import { accountKey, GetGlobalConstants } from '@/core/session/session';
import { amountText } from '@/core/values/numbers';
import { tell } from '@/platform/feedback';

/** An order or held bill whose response was lost. */
type UnconfirmedSale = { kind: 'order' | 'holdBill'; amount: number; lineIds: readonly number[] };

/**
 * Each customer's latest one, until a later cart shows what became of it. Not on a screen: the next order of the
 * customer can come from another one, and another till can have filled the cart again by then. A user who signs out and
 * in again still has them, like the question before a repeat.
 */
const sales = createVars<Record<string, UnconfirmedSale | undefined>>(() => ({}));

const keyOf = (customerId: number) => accountKey() + customerId;

export const unconfirmedSale = (customerId: number) => sales.get()[keyOf(customerId)];

export const useUnconfirmedSale = (customerId: number) => useVars(sales, () => unconfirmedSale(customerId));

export const keepUnconfirmed = (customerId: number, sale: UnconfirmedSale) => sales.set({ [keyOf(customerId)]: sale });

/** Its outcome is known, or a later order of the customer has been confirmed. */
export function forgetUnconfirmed(customerId: number) {
  settleWrite('insertposorder', customerId);
  sales.set({ [keyOf(customerId)]: undefined });
}

/**
 * An order takes the customer's whole cart, so it went through once none of its lines is left. `sale` was unconfirmed
 * before the cart was requested: an earlier cart may not have had the lines yet.
 */
export function confirmByCart(customerId: number, sale: UnconfirmedSale | undefined, lineIds: readonly number[]) {
  if (!sale || sale !== unconfirmedSale(customerId) || sale.lineIds.some((id) => lineIds.includes(id))) return false;
  forgetUnconfirmed(customerId);
  tellSaved(sale.kind, sale.amount);
  return true;
}

/** A line that the cashier could still remove hadn't been sold, so its absence proves nothing. */
export function noteRemovedLine(customerId: number, lineId: number) {
  const sale = unconfirmedSale(customerId);
  if (!sale) return;
  const lineIds = sale.lineIds.filter((id) => id !== lineId);
  if (lineIds.length > 0) keepUnconfirmed(customerId, { ...sale, lineIds });
  else forgetUnconfirmed(customerId);
}

const savedTexts = {
  order: ['The order was placed', 'orders'],
  holdBill: ['The bill is on hold', 'held bills'],
  return: ['The return was saved', 'returns'],
} as const;

export function tellSaved(kind: keyof typeof savedTexts, amount: number) {
  const [title, list] = savedTexts[kind];
  const money = amountText(amount, GetGlobalConstants().CurrencySymbol);
  void tell(title, `Only the confirmation of ${money} was lost. You will find it among the ${list}.`);
}
