import type { UserData } from '@/core/session/user';
import type { Choice } from '@/core/values/choice';
import * as s from '@/core/values/shape';

/** A row of the SKU search. `email` holds the SKU code. */
export const skuRow = s.record({ row_id: s.number, name: s.text, email: s.text });
export type SkuRow = s.Of<typeof skuRow>;

export const placeholder = 'Please Enter..';

export const pleaseSelect: Choice = { id: 0, name: 'Please Select' };

/** Until a unit is chosen its id is the text "0", and goes out so. */
export type Unit = { id: number | '0'; name: string };

/** What the add form holds. Quantities stay texts, also in requests. */
export type MaterialDraft = {
  /** "new" is a request in free text for something that has no SKU. */
  kind: 'existing' | 'new';
  details: string;
  category: Choice;
  sku: SkuRow;
  available: string;
  required: string;
  unit: Unit;
};

export const quantityLabels = {
  available: 'Available',
  required: 'Required',
  issued: 'Issued',
  received: 'Received',
  consumed: 'Consumed',
};

/** What the edit form holds. */
export type LineEdit = Record<keyof typeof quantityLabels, string> & { unit: Unit };

export const blankDraft = (kind: MaterialDraft['kind'] = 'existing'): MaterialDraft => ({
  kind,
  details: '',
  category: pleaseSelect,
  sku: skuRow({}),
  available: '0',
  required: '0',
  unit: { ...pleaseSelect, id: '0' },
});

/** The `notes` of a new line: JSON text with the details, which are also its first comment. */
export const firstNotes = ({ UserId, UserName }: Pick<UserData, 'UserId' | 'UserName'>, details = '') =>
  JSON.stringify({ notes: details, comments: [{ id: UserId, name: UserName, comment: details }] });
