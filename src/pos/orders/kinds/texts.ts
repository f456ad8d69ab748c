import { formatDateTimeF } from '@/core/values/dates';
import type { BadgeProps } from '@/core/widgets/Badge';
import type { POSOrderItem } from '../../lines';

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
  band: (readonly [label: string, value: string])[];
  /** Underlined, under the band's facts: something to do with the document, and the order that it refers to. */
  action?: string;
  reference?: string;
  details: Labelled[];
};

/** One line of a document. */
export type ItemTexts = {
  title: string;
  picture: string;
  rows: Labelled[][];
  /** The line as the return cart holds it. A return's own lines have none. */
  orderItem?: POSOrderItem;
};

const dateAs =
  (pattern: string) =>
  (value = '') =>
    formatDateTimeF('datetime', value, pattern);

export const bandDate = dateAs('YYYY/MM/DD HH:mm:ss A');
export const detailsDate = dateAs('DD/MM/YYYY HH:mm:ss A');

export const codes = (sku: string, other: string): Labelled => ['', other ? `${sku} (${other})` : sku];
