/*
 * Checks how a choice field turns a picked row into form changes and how a held id gets its
 * displayed name. The cases take their fields from the real editors, so a new label, row column or
 * reset value there shows up here. The last table covers the names of source types.
 */
import { choiceName, pickedValues, sourceNames } from './choices';
import { editors } from './editors';
import type { ChoiceField } from './fieldTypes';
import type { Form } from './form';
import { initialForm, loadedValues } from './saveBody';

type Name = keyof typeof editors;

function choiceOf(name: Name, label: string): ChoiceField {
  // Pages hold sections and sections hold fields, hence two levels to flatten. The first field
  // with the label wins.
  const field = Object.values(editors[name].pages)
    .flat(2)
    .find((one) => one.label === label);
  if (field?.kind !== 'choice') throw new Error(`${name} has no choice "${label}"`);
  return field;
}

test.each<[Name, label: string, changes: Form]>([
  ['WMSGRNConfig', 'Partner', { primary_partner_id: 1, primary_partner_name: 'Name' }],
  [
    'WMSSTOConfig',
    'Partner',
    {
      primary_partner_id: 1,
      primary_partner_name: 'Name',
      secondery_partner_id: 0,
      secondery_partner_name: '',
      primary_origin_warehouse_id: 0,
      primary_origin_warehouse_name: '',
      primary_destination_warehouse_id: 0,
      primary_destination_warehouse_name: '',
      margin_set_for: 0,
    },
  ],
  ['WMSSOConfig', 'Brand', { brand_id: 2, pickedBrand: 'Value' }],
  ['WMSCIRConfig', 'Markdown Margin(%)', { margin_id: 2, margin_name: 'Name' }],
  ['WMSPIConfig', 'Transaction Type', { proposed_transaction_type: 2, pickedTransactionType: 'Value' }],
  ['WMSSTOConfig', 'Season', {}],
])('%s: picking a "%s"', (name, label, changes) => {
  // The row has id 1 but row_id 2, so the result shows which column was read. Without a held id,
  // `clears` applies where the field has it.
  expect(pickedValues(choiceOf(name, label), { id: 1, row_id: 2, name: 'Name', value: 'Value' })).toEqual(changes);
});

test('picking the partner that is held clears nothing', () => {
  const partner = { primary_partner_id: 1, primary_partner_name: 'Name' };
  // The held id equals the row's, so `clears` is skipped.
  expect(pickedValues(choiceOf('WMSPOConfig', 'Vendor Name'), { id: 1, name: 'Name' }, 1)).toEqual(partner);
});

test.each<[Name, label: string, values: Form, shown: string]>([
  ['WMSSOConfig', 'Product Type', {}, 'Single Item'],
  ['WMSSOConfig', 'NET SP to get NET RATE', {}, ''],
  ['WMSSTOConfig', 'STO Type', {}, ''],
  ['WMSPIConfig', 'Transaction For', {}, 'Primary'],
  ['WMSRTVConfig', 'Taxes', {}, 'Tax Inclusive for all Items'],
  ['WMSRTVConfig', 'Taxes', loadedValues({ price_tax_type: 3 }), 'Tax_from_each_Product_Item'],
])('%s: the name under "%s"', (name, label, values, shown) => {
  // A stored name wins over the options, so for id 3 `pickedTax` must no longer hold its starting
  // text.
  expect(choiceName(choiceOf(name, label), { ...initialForm(editors[name]), ...values })).toBe(shown);
});

test.each<[Name, id: number, name: string, referenceLabel: string]>([
  ['WMSGRNConfig', 21, 'ASN', 'ASN Reference'],
  ['WMSSOConfig', 21, '', 'Reference'],
  ['WMSDebitNoteConfig', 2, 'Direct', 'Reference'],
])('%s: source type %d', (editor, id, name, referenceLabel) => {
  // An id without a name leaves " Reference", which is trimmed.
  expect(sourceNames(editors[editor], id)).toEqual({ name, referenceLabel });
});
