import * as s from '@/core/values/shape';

/** Untouched values go back as they came: null stays null, and a missing key stays out of the body. */
const asReceived =
  <Value>(read: s.Shape<Value>): s.Shape<Value | null | undefined> =>
  (value) =>
    value === null || value === undefined ? value : read(value);

/** A picker lists the `Text`; the form stores the `Value`. */
const formOption = s.record({ Text: s.text, Value: s.text });
export type FormOption = s.Of<typeof formOption>;

export const formAttribute = s.record({
  attribute_id: s.number,
  attribute_name: s.text,
  attribute_value: asReceived(s.text),
  input_type: s.number,
  available_items: s.list(formOption),
  /** The product attribute, such as colour or size, that the field records. */
  attribute_type_row_id: s.number,
  selected_attribute: s.number,
  field_option_id: asReceived(s.number),
});
export type LOSFormAttribute = s.Of<typeof formAttribute>;

/** A form that the tenant has defined, with the values entered so far. */
export type DynamicForm = { id: number; fields: LOSFormAttribute[] };

/** What a form is sent with. Only tickets store option ids. */
export type FormUse = 'ticket' | 'missedSale';

const inputType = { text: 0, choice: 1 };
const optionIdAttribute = 7;

/** Any other input type is free text. */
export const isChoice = (field: LOSFormAttribute) => field.input_type === inputType.choice;

const storesOptionId = (field: LOSFormAttribute, use: FormUse) =>
  use === 'ticket' && field.selected_attribute === optionIdAttribute;

/** The options of a field; of the last one where several share the id. */
export const optionsOf = (fields: readonly LOSFormAttribute[], attributeId: number) =>
  fields.findLast(({ attribute_id }) => attribute_id === attributeId)?.available_items ?? [];

export const withText = (form: DynamicForm, position: number, text: string): DynamicForm => ({
  ...form,
  fields: form.fields.map((field, at) => (at === position ? { ...field, attribute_value: text } : field)),
});

/** Sets every field with that id. */
export function withOption(form: DynamicForm, attributeId: number, { Value }: FormOption, use: FormUse): DynamicForm {
  const chosen = (field: LOSFormAttribute) =>
    storesOptionId(field, use)
      ? { ...field, field_option_id: Number.parseFloat(Value) }
      : { ...field, attribute_value: Value };
  return { ...form, fields: form.fields.map((field) => (field.attribute_id === attributeId ? chosen(field) : field)) };
}

/** A choice field's stored `Value` and the text of its row. An option id is shown by its option's `Text`. */
export function choiceOf(field: LOSFormAttribute, use: FormUse): FormOption {
  const byId = ({ Value }: FormOption) => Number.parseFloat(Value) === field.field_option_id;
  const value = field.attribute_value ?? '';
  return (storesOptionId(field, use) && field.available_items.find(byId)) || { Text: value, Value: value };
}

/** `dynamic_form_fields` of a new ticket. */
export const ticketFieldValues = (fields: readonly LOSFormAttribute[]) =>
  fields.map(({ attribute_id, attribute_value, field_option_id }) => ({
    attribute_id,
    attribute_value,
    field_option_id,
  }));

/** `los_dynamic_form_attributes` of a missed sale: every field, filled or not. */
export const missedSaleValues = (fields: readonly LOSFormAttribute[]) =>
  fields.map(({ attribute_id, attribute_value }) => ({ attribute_id, attribute_value }));

type VariantAttribute = { name: string; value: string; attributeTypeId?: number };

/** The same for a product variant: choice fields take its attributes, text fields its barcode, name or style code. */
export function variantValues(
  fields: readonly LOSFormAttribute[],
  attributes: readonly VariantAttribute[],
  productText: string,
) {
  return fields.flatMap((field) => {
    const { attribute_id, attribute_name } = field;
    if (field.input_type === inputType.text) return { attribute_id, attribute_value: productText, attribute_name };
    return attributes
      .filter(({ attributeTypeId }) => isChoice(field) && attributeTypeId === field.attribute_type_row_id)
      .map(({ name, value }) => ({ attribute_id, attribute_value: value, attribute_name: name }));
  });
}
