import { noteChange } from '@/core/backend/changes';
import { accountKey, GetGlobalConstants } from '@/core/session/session';
import { amountText } from '@/core/values/numbers';
import { tell } from '@/platform/feedback';
import { dropBenefits } from '../cart/benefits';
import { GetGlobalPOSVariables } from '../variables';

/** An order or held bill whose response was lost. */
type UnconfirmedSale = {
  kind: 'order' | 'holdBill';
  amount: number;
  /** Without those that the cashier removes: that they are gone from the cart proves nothing. */
  lineIds: Set<number>;
};

/**
 * Each customer's latest one. It can still arrive after a cart was found untouched, so it stays until a later cart or
 * sale settles it. Not on a screen: the next order of the customer can come from another one, and another till can have
 * filled the cart again by then. A user who signs out and in again still has them.
 */
const sales = new Map<string, UnconfirmedSale>();

const keyOf = (customerId: number) => accountKey() + customerId;

export const unconfirmedSale = (customerId: number) => sales.get(keyOf(customerId));

export const keepUnconfirmed = (customerId: number, sale: UnconfirmedSale) => sales.set(keyOf(customerId), sale);

/** The customer's cart has been sold or put on hold, and its discounts with it. */
export function endSale(customerId: number) {
  sales.delete(keyOf(customerId));
  if (customerId === GetGlobalPOSVariables().POSCustomerData.id) dropBenefits();
}

/** As what the sale went through, if it did: an order takes the whole cart, so none of its lines is left then. */
export function confirmByCart(
  customerId: number,
  sale: UnconfirmedSale | undefined,
  lines: readonly { row_Id: number }[],
) {
  if (!sale?.lineIds.size || lines.some((line) => sale.lineIds.has(line.row_Id))) return undefined;
  // Another reading of the cart can have told of it already.
  if (sale === unconfirmedSale(customerId)) {
    endSale(customerId);
    tellSaved(sale.kind, sale.amount);
  }
  return sale.kind;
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

/** Tells of a refusal that may have come after the saving. */
export function tellPerhapsSaved(kind: keyof typeof savedTexts, title: string, reason: string) {
  // The screens would offer the same goods again.
  noteChange('unknown');
  const list = savedTexts[kind][1];
  void tell(
    title,
    `${reason}\nPlease look among the ${list} before you try again: this one may be there all the same.`,
  );
}
