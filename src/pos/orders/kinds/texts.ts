import type { POSOrderItem } from '@/core/session/posLines';
import { formatDateTimeF } from '@/core/values/dates';
import type { BadgeProps } from '@/core/widgets/Badge';

/** The label has its own colon, and may be empty. */
export type Labelled = readonly [label: string, value: string | number];

/** A document in its list. */
export type CardTexts = {
  title: string;
  date: string;
  rows: Labelled[][];
  badges?: BadgeProps[];
};

/** A document on its details screen. */
export type SummaryTexts = {
  title: string;
  band: (readonly [label: string, value: string])[];
  /** Underlined texts under the band's facts. */
  notes?: string[];
  details: Labelled[];
};

/** One line of a document. */
export type ItemTexts = {
  title: string;
  picture: string;
  rows: Labelled[][];
  /** Only an order's lines can be returned. */
  orderItem?: POSOrderItem;
};

const dateAs =
  (pattern: string) =>
  (value = '') =>
    formatDateTimeF('datetime', value, pattern);

export const listDate = dateAs('DD/MM/YYYY h:mm A');
export const bandDate = dateAs('YYYY/MM/DD HH:mm:ss A');
export const detailsDate = dateAs('DD/MM/YYYY HH:mm:ss A');

/** The amount as it is, unrounded; empty until it is known. */
export const priced = (currency: string, amount: number | undefined) =>
  amount === undefined ? '' : `${currency}${amount}`;

export const codes = (sku: string, other: string): Labelled => ['', other ? `${sku} (${other})` : sku];
