import { GetGlobalVariables } from '@/core/session/variables';
import { ungrouped } from '@/core/values/numbers';
import { GetGlobalB2BVariables } from '../portal/variables';
import { canOrder, coloursOf, type SizeEntry, sizeEntry, type VariantMatrix } from './matrix';

/** The quantity that a field takes instead of a wrong one, and the toast that says why. */
type Objection = { quantity: number; message: string };

type Column = 'Size' | 'Price' | 'Avail Qty' | 'Qty' | 'SKU';

/** What differs between the shop's order grid and the store's. */
export type GridRules = {
  closeTitle: string;
  /** The colour list's share of the window's width. */
  colourShare: number;
  /** Without an "SKU" column, the SKU goes under each row. */
  columns: readonly Column[];
  /** The variable set that the portal's guid is read from. */
  portal(): { portalGuid?: string };
  /** Runs on every keystroke. */
  checkTyping(size: SizeEntry, quantity: number): Objection | undefined;
  /** Runs when editing ends, and for every size before sending. */
  checkEntry?(size: SizeEntry, quantity: number): Objection | undefined;
  /** Toasts. Without them the backend's messages are shown. */
  done?: string;
  failed?: string;
};

export const shopRules: GridRules = {
  closeTitle: 'Close',
  colourShare: 1 / 4,
  columns: ['Size', 'Price', 'Avail Qty', 'Qty'],
  portal: GetGlobalB2BVariables,
  checkTyping: (size, quantity) =>
    exceedsStock(size, quantity)
      ? { quantity: Math.trunc(size.Avlqty), message: `Cant be greater than Avlqty: ${size.Avlqty}` }
      : undefined,
};

export const storeRules: GridRules = {
  closeTitle: 'X',
  colourShare: 1 / 5,
  columns: ['Size', 'Price', 'Qty', 'SKU'],
  portal: GetGlobalVariables,
  // The minimum has to wait: with a minimum of 5, the 1 of 12 is too small.
  checkTyping: (size, quantity) => (isTooMany(size, quantity) ? outOfLimits(size, quantity) : undefined),
  checkEntry: (size, quantity) =>
    isTooMany(size, quantity) || isTooFew(size, quantity) ? outOfLimits(size, quantity) : undefined,
  done: 'Added to cart successfully!',
  failed: 'Adding to cart failed!',
};

/** Why a size's quantity may not be sent. Locked sizes go back as they came. */
export const objectionTo = ({ checkEntry }: GridRules, size: SizeEntry) =>
  canOrder(size) ? checkEntry?.(size, size.Quantity) : undefined;

/** The first entry that may not be sent, with its position. */
export function firstObjection(rules: GridRules, matrix: VariantMatrix) {
  for (const [colour, { sizes }] of coloursOf(matrix).entries()) {
    for (const [size, entry] of sizes.entries()) {
      const objection = objectionTo(rules, sizeEntry(entry));
      if (objection) return { ...objection, colour, size };
    }
  }
  return undefined;
}

/** The whole number that a text begins with, or 0. */
export const parseQuantity = (text: string) => Number(/^\d+/.exec(ungrouped(text.trim()))?.[0] ?? 0);

const exceedsStock = (size: SizeEntry, quantity: number) => !size.allow_back_orders && quantity > size.Avlqty;

const isTooMany = (size: SizeEntry, quantity: number) =>
  exceedsStock(size, quantity) || quantity > (size.maximum_order_quantity ?? quantity);

/** 0 orders nothing, so the minimum doesn't apply to it. */
const isTooFew = (size: SizeEntry, quantity: number) => quantity > 0 && quantity < (size.minimum_order_quantity ?? 0);

/** With back orders the wrong quantity stays in its field, and blocks sending until it is corrected. */
function outOfLimits(size: SizeEntry, quantity: number): Objection {
  const limits = `MaxQty ${size.maximum_order_quantity ?? '-'} and MinQty ${size.minimum_order_quantity ?? '-'}`;
  return size.allow_back_orders
    ? { quantity, message: limits }
    : { quantity: 0, message: `Avlqty ${size.Avlqty} ${limits}` };
}
