/*
 * Tests how a form's fields are edited and what is sent for tickets, missed sales and product
 * variants. Fields are first read through `formAttribute`, and bodies are compared after a JSON
 * round trip where missing keys matter.
 */
import {
  choiceOf,
  type FormUse,
  formAttribute,
  missedSaleValues,
  ticketFieldValues,
  variantValues,
  withOption,
  withText,
} from './fields';

const formOf = (...fields: object[]) => ({ id: 1, fields: fields.map(formAttribute) });
/**
 * JSON drops keys that are undefined and keeps those that are null, so this shows the body as the
 * backend would get it.
 */
const sent = (values: object) => JSON.parse(JSON.stringify(values));
const basement = { Text: 'Basement', Value: '15' };

test('untouched fields go back as they came, and typing changes one position only', () => {
  const form = formOf(
    { attribute_id: 1, attribute_value: 'preset', field_option_id: 0 },
    { attribute_id: 2, attribute_value: null },
    { attribute_id: 2 },
  );
  expect(sent(ticketFieldValues(form.fields))).toStrictEqual([
    { attribute_id: 1, attribute_value: 'preset', field_option_id: 0 },
    { attribute_id: 2, attribute_value: null },
    { attribute_id: 2 },
  ]);
  // Positions 1 and 2 share the id 2, yet only position 2 takes the text.
  expect(missedSaleValues(withText(form, 2, 'typed').fields)).toStrictEqual([
    { attribute_id: 1, attribute_value: 'preset' },
    { attribute_id: 2, attribute_value: null },
    { attribute_id: 2, attribute_value: 'typed' },
  ]);
});

// Only a ticket with `selected_attribute` 7 stores the option's id: 15 goes to `field_option_id`,
// 'preset' stays, and the row shows Basement. In the other two cases '15' replaces the text and is
// shown as it is.
test.each<[FormUse, number, object, string]>([
  ['ticket', 7, { attribute_value: 'preset', field_option_id: 15 }, 'Basement'],
  ['ticket', 0, { attribute_value: '15' }, '15'],
  ['missedSale', 7, { attribute_value: '15' }, '15'],
])('a choice for a %s, selected_attribute %i, sets every field of that id', (use, selected_attribute, value, shown) => {
  const field = { attribute_id: 4, attribute_value: 'preset', selected_attribute, available_items: [basement] };
  const { fields } = withOption(formOf(field, field, { ...field, attribute_id: 5 }), 4, basement, use);
  expect(sent(ticketFieldValues(fields))).toStrictEqual([
    { attribute_id: 4, ...value },
    { attribute_id: 4, ...value },
    { attribute_id: 5, attribute_value: 'preset' },
  ]);
  // The third field has another id and no option chosen, so it falls back to its text.
  expect(fields.map((one) => choiceOf(one, use).Text)).toEqual([shown, shown, 'preset']);
});

test('a variant fills the text fields and the choice fields that match its attributes', () => {
  const { fields } = formOf(
    { attribute_id: 1, attribute_name: 'Shade', input_type: 1, attribute_type_row_id: 8 },
    { attribute_id: 2, attribute_name: 'Fit', input_type: 1, attribute_type_row_id: 9 },
    { attribute_id: 3, attribute_name: 'Product', input_type: 0 },
    { attribute_id: 4, attribute_name: 'Note', input_type: 2, attribute_type_row_id: 8 },
  );
  // Shade matches the attribute type 8 and takes the variant's value and its name, Color. Fit
  // wants type 9 and gets nothing, Product is text and takes the barcode, and Note is left out
  // despite its 8, because input type 2 is neither choice nor text.
  expect(variantValues(fields, [{ name: 'Color', value: 'Blue', attributeTypeId: 8 }], '890123')).toEqual([
    { attribute_id: 1, attribute_value: 'Blue', attribute_name: 'Color' },
    { attribute_id: 3, attribute_value: '890123', attribute_name: 'Product' },
  ]);
});
