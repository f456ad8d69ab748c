import { CREATE_USING } from '@/core/constants/voucherOptions';
import { GetCorrespondingName } from '@/core/values/lookups';
import type { Editor } from './editors';
import type { ChoiceField } from './fieldTypes';
import type { Form } from './form';

/** The fields of a picker's row that the editors read. Each list fills some of them. */
type PickedRow = { id?: number; row_id?: number; name?: string; value?: string; number?: string };

export function choiceName({ key, nameKey, options = [] }: ChoiceField, form: Form) {
  const pickedName = nameKey && form[nameKey];
  return pickedName ? String(pickedName) : GetCorrespondingName(options, key && form[key]);
}

/** What picking a row changes in the form. Only another choice than the held one clears what depends on it. */
export function pickedValues({ key, nameKey, rowKeys, clears }: ChoiceField, row: PickedRow, held?: number): Form {
  const [id, name] = rowKeys ?? (['id', 'name'] as const);
  return { ...(row[id] !== held && clears), ...(key && { [key]: row[id] }), ...(nameKey && { [nameKey]: row[name] }) };
}

/** "Create Using" and the label of its reference list. A kind without sources is always "Direct". */
export function sourceNames({ kind }: Editor, sourceType: number) {
  const sources = CREATE_USING[kind];
  const name = GetCorrespondingName(sources ?? [], sourceType);
  return { name: sources ? name : 'Direct', referenceLabel: `${name} Reference`.trim() };
}
