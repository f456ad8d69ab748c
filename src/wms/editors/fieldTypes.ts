import type { RadioOption } from '@/core/constants/voucherOptions';
import type { InputRowProps } from '@/core/forms/FormRows';
import type { Choice } from '@/core/values/choice';
import type { SourceName } from '../picker/sources';
import { type AmountKey, type Form, type KeyFor, newDocument } from './form';

type Common = {
  label: string;
  /** A hidden field keeps its value and is still sent. */
  visible?: (form: Form) => boolean;
};

export type TextField = Common & {
  kind: 'text';
  key: KeyFor<string>;
  placeholder?: string;
  multiline?: boolean;
  figure?: InputRowProps['figure'];
};

export type RadioField = Common & { kind: 'radio'; key: KeyFor<number>; options: readonly RadioOption[] };

/** Those whose rows have an id and a name. */
export type ChoiceSource = Exclude<SourceName, 'Status' | 'RefList'>;

export type ChoiceField = Common & {
  kind: 'choice';
  /** The list that `WMSCommonList` shows. */
  picker: ChoiceSource;
  /** Missing where the list has no source, so that nothing can be picked. */
  key?: KeyFor<number>;
  /** Holds the name of the picked row. */
  nameKey?: KeyFor<string>;
  /** Names the id, for lists that are fixed. */
  options?: readonly Choice[];
  /** The picked row's id and name, where they aren't `id` and `name`. */
  rowKeys?: readonly [id: 'row_id', name: 'name' | 'value'];
  placeholder?: string;
  needsPartner?: boolean;
  /** Values that a new choice resets. */
  clears?: Form;
  /** Whether a facility is the organisation's or the partner's. */
  owner?: RadioField;
};

export type Field =
  | TextField
  | RadioField
  | ChoiceField
  | (Common & { kind: 'amount'; key: AmountKey; typeKey: KeyFor<number> })
  | (Common & { kind: 'date'; key: KeyFor<string> })
  | (Common & { kind: 'switch'; key: KeyFor<boolean> })
  | (Common & { kind: 'status' | 'number' | 'heading' | 'source' | 'pincode' | 'photos' });

/** Fields that share a card. */
export type Section = readonly Field[];

/** The form keys that a field edits or shows. */
export function keysOf(field: Field): (string | undefined)[] {
  if (field.kind === 'status') return ['voucher_status'];
  if (field.kind === 'source') return ['voucher_reference_type', 'multiple_orders'];
  if (field.kind === 'amount') return [field.key, field.typeKey];
  if (field.kind === 'choice') return [field.key, field.owner?.key];
  return 'key' in field ? [field.key] : [];
}

/** Whether a save leaves out what is entered here, because the backend has no key for it. */
export const isUnsaved = (field: Field) =>
  field.kind === 'photos' ||
  (('key' in field || field.kind === 'choice') && !keysOf(field).some((key) => key && key in newDocument));
