import { attributeTypes, colours, kinds } from '../catalogue/styles';

type Option = { Text: string; Value: string };

type FormField = {
  attribute_id: number;
  attribute_name: string;
  attribute_value: string;
  /** 0 free text, 1 a choice. */
  input_type: 0 | 1;
  available_items: Option[] | null;
  attribute_type_row_id: number;
  /** 7: a ticket stores the chosen option as a number, in `field_option_id`. */
  selected_attribute: number;
  field_option_id: number;
};

export type Form = { id: number; name: string; fields: FormField[] };

const text = (attribute_id: number, attribute_name: string): FormField => ({
  attribute_id,
  attribute_name,
  attribute_value: '',
  input_type: 0,
  available_items: null,
  attribute_type_row_id: 0,
  selected_attribute: 0,
  field_option_id: 0,
});

const choice = (id: number, name: string, values: readonly string[], attribute_type_row_id = 0): FormField => ({
  ...text(id, name),
  input_type: 1,
  available_items: values.map((value) => ({ Text: value, Value: value })),
  attribute_type_row_id,
});

const choiceById = (id: number, name: string, names: readonly string[]): FormField => ({
  ...choice(id, name, []),
  available_items: names.map((Text, index) => ({ Text, Value: String(id * 10 + index) })),
  selected_attribute: 7,
});

const sizes = [...new Set(Object.values(kinds).flatMap((kind) => kind.sizes))];
const areas = ['Sales floor', 'Trial rooms', 'Cash desk', 'Stock room', 'Shop front'];

export const missedSaleForm: Form = {
  id: 1,
  name: 'Missed sale',
  fields: [
    text(11, 'Product'),
    choice(12, 'Color', Object.keys(colours), attributeTypes.Color),
    choice(13, 'Size', sizes, attributeTypes.Size),
    choice(14, 'Occasion', ['Everyday', 'Work', 'Festive', 'Gift']),
  ],
};

export const equipmentForm: Form = {
  id: 2,
  name: 'Equipment fault',
  fields: [
    text(21, 'Asset tag'),
    choiceById(22, 'Area', areas),
    choice(23, 'Condition', ['Not working', 'Works at times', 'Damaged']),
  ],
};

export const deliveryForm: Form = { id: 3, name: 'Delivery', fields: [text(31, 'Hand over to')] };

export const forms = [missedSaleForm, equipmentForm, deliveryForm];

export const findForm = (id: number) => forms.find((form) => form.id === id);
