import { EnumTypes } from '@/core/constants/enums';
import { readNumber } from '@/core/values/numbers';
import type { VoucherDocument } from '../documents/header';
import type { Editor } from './editors';
import { keysOf } from './fieldTypes';
import { type Form, localDefaults, newDocument } from './form';

export const voucherTypeOf = (editor: Editor): number => EnumTypes.VOUCHER_TYPE[editor.kind];

/** A stored document gets no defaults: what its header lacks stays out of the body, instead of being overwritten. */
export const initialForm = (editor: Editor, isNew = true): Form =>
  isNew ? { ...localDefaults, ...newDocument, ...editor.initial } : localDefaults;

/** What a loaded header puts into the form. From then on the tax is named by its id. */
export const loadedValues = (header: VoucherDocument): Form => ({ ...header, pickedTax: '' });

/** The body of `voucher_insert_update`. It updates a document when the form holds a loaded one. */
export function saveBody(editor: Editor, form: Form) {
  const values = {
    ...form,
    voucher_type: voucherTypeOf(editor),
    Logistics_Partner_id: null,
    additional_charges: amountOf(form.additional_charges),
    additional_discounts: amountOf(form.additional_discounts),
    multiple_orders: (form.a_multi_orders ?? []).map(({ Value }) => `${Value},`).join(''),
  };
  const body = Object.fromEntries(bodyKeys(editor).map((key) => [key, Reflect.get(values, key)]));
  return form.guid_id ? { ...body, guid_id: form.guid_id, row_id: form.row_id } : body;
}

function bodyKeys({ pages, hidden = [], referencesLast }: Editor) {
  const sent = new Set(['voucher_type', ...hidden, ...Object.values(pages).flat(2).flatMap(keysOf)]);
  const keys = Object.keys(newDocument).filter((key) => sent.has(key));
  return referencesLast ? [...keys.filter((key) => key !== 'multiple_orders'), 'multiple_orders'] : keys;
}

/** For typed text, the number at its start, or null. */
function amountOf(value: Form['additional_charges']) {
  if (typeof value !== 'string') return value;
  const amount = readNumber(value);
  return Number.isFinite(amount) ? amount : null;
}
