/*
 * Defines the fields that the editors put on their cards. Small builders at the top fill in the
 * kind and the usual properties, and the constants and functions below them bind labels to form
 * keys. Two fields with the same key show the same value, wherever they stand. The constants are
 * built when the module loads, so a field must be declared above the fields and pages that use it.
 * `visible` is different: it is called later with the current form.
 */
import * as options from '@/core/constants/voucherOptions';
import type { Choice } from '@/core/values/choice';
import type { ChoiceField, ChoiceSource, Field, RadioField, Section, TextField } from './fieldTypes';
import type { Form, KeyFor } from './form';

/**
 * `more` is spread last, so it can add to or replace what the builder sets.
 */
const text = (label: string, key: KeyFor<string>, more?: Partial<TextField>): Field => ({
  kind: 'text',
  label,
  key,
  ...more,
});
const notes = (label: string, key: KeyFor<string>) => text(label, key, { multiline: true });
const figure = (label: string, key: KeyFor<string>) => text(label, key, { figure: 'decimal' });
const date = (label: string, key: KeyFor<string>): Field => ({ kind: 'date', label, key });
const toggle = (label: string, key: KeyFor<boolean>): Field => ({ kind: 'switch', label, key });
const radio = (label: string, key: KeyFor<number>, list: RadioField['options']): RadioField => ({
  kind: 'radio',
  label,
  key,
  options: list,
});
/**
 * The picker's name doubles as the label unless `more` brings another. Without a `key` a picked
 * row changes nothing in the form.
 */
const choice = (picker: ChoiceSource, more?: Partial<ChoiceField>): ChoiceField => ({
  kind: 'choice',
  label: picker,
  picker,
  ...more,
});
/**
 * For lists known in advance: only the id goes into the form, and `choiceName` finds its name in
 * `options`.
 */
const fixedChoice = (picker: ChoiceSource, key: KeyFor<number>, list: readonly Choice[]) =>
  choice(picker, { key, options: list });
/**
 * Keeps the row's name beside its id, because these lists usually have no `options` to look it up
 * in. Picking the partner { id: 1, name: 'Name' } sets primary_partner_id to 1 and
 * primary_partner_name to "Name".
 */
const listChoice = (picker: ChoiceSource, key: KeyFor<number>, nameKey: KeyFor<string>, more?: Partial<ChoiceField>) =>
  choice(picker, { key, nameKey, ...more });

/** The same field under another label. */
export const labelled = (label: string, field: Field): Field => ({ ...field, label });

export const heading = (label: string): Field => ({ kind: 'heading', label });

// Identity

export const status: Field = { kind: 'status', label: 'Status' };
/**
 * Carries a label but no key, so `keysOf` returns an empty list for it.
 */
export const number = (label: string): Field => ({ kind: 'number', label });
export const references = text('References', 'voucher_external_reference1');
export const externalReferences = text('External References', 'voucher_external_reference2');
/** "Create Using" with the list of source documents. */
export const source: Field = { kind: 'source', label: 'Create Using' };

// Partners and facilities

/** Keeps what was chosen for the previous partner. */
export const workPartner = listChoice('Partner', 'primary_partner_id', 'primary_partner_name');
/**
 * The facilities and the secondary partner depend on the partner, so another one resets them.
 * Setting margin_set_for to 0 hides the margin rows, while the margin ids stay in the form.
 * Picking the held partner again resets nothing.
 */
export const partner: Field = {
  ...workPartner,
  clears: {
    secondery_partner_id: 0,
    secondery_partner_name: '',
    primary_origin_warehouse_id: 0,
    primary_origin_warehouse_name: '',
    primary_destination_warehouse_id: 0,
    primary_destination_warehouse_name: '',
    margin_set_for: 0,
  },
};
/**
 * `needsPartner` makes the row refuse to open its list while primary_partner_id is 0 or empty.
 */
export const secondaryPartner = listChoice('Secondary Partner', 'secondery_partner_id', 'secondery_partner_name', {
  needsPartner: true,
});
export const origin = listChoice('Pick From', 'primary_origin_warehouse_id', 'primary_origin_warehouse_name', {
  needsPartner: true,
});
export const destination = listChoice(
  'Delivery To',
  'primary_destination_warehouse_id',
  'primary_destination_warehouse_name',
  { needsPartner: true },
);
/**
 * Copies of the two facility fields with a radio that says whose facility it is. The radio has its
 * own key and is drawn under the row, so one entry here edits two keys.
 */
export const facilities: Section = [
  { ...origin, owner: radio('', 'fromdeliverytype', options.PICK_TYPES) },
  { ...destination, owner: radio('', 'todeliverytype', options.DELIVERY_TYPES) },
];

// Dates and people

export const expiry = (document: string) => date(`${document} Expiry Date`, 'voucher_expiry_date');
export const expectedDelivery = date('Expected Delivery Date', 'ExpectedDelivery_date');
/**
 * The key isn't in `newDocument`: the date lasts until the editor closes and isn't saved.
 */
export const voucherDate = date('Voucher Date', 'voucherDate');
export const workDates = [date('Activity Date', 'activity_date'), date('Complete Before', 'Complete_before')];
export const people = [text('Assigned To', 'assigned_to'), text('Approved by', 'approved_by')];

// Products and prices

export const product: Section = [
  fixedChoice('Product Type', 'productType', options.PRODUCT_TYPE),
  { ...toggle('List Items Seperately', 'is_single_tax'), visible: (form) => form.productType === 1 },
];
/**
 * These rows are read by row_id and value: from { id: 1, row_id: 2, name: 'Name', value: 'Value' }
 * the form gets brand_id 2 and pickedBrand "Value".
 */
export const brand = listChoice('Brand', 'brand_id', 'pickedBrand', { rowKeys: ['row_id', 'value'] });

const margin = (rule: number, picker: ChoiceSource, key: KeyFor<number>, nameKey: KeyFor<string>) =>
  listChoice(picker, key, nameKey, {
    label: `${picker}(%)`,
    rowKeys: ['row_id', 'name'],
    // `rule` is compared with the id that "Margin Rule For" writes to margin_set_for. With 3 only
    // "Facility Margin(%)" shows, and with the 0 of a new document none of the margins does.
    visible: (form) => form.margin_set_for === rule,
  });

/**
 * A function because the placeholder of the markdown margin differs: the credit note passes one,
 * other editors leave it undefined.
 */
export const margins = (markdownPlaceholder?: string): Section => [
  fixedChoice('Margin Rule For', 'margin_set_for', options.MARGIN_RULE_FOR),
  { ...margin(1, 'Markdown Margin', 'margin_id', 'margin_name'), placeholder: markdownPlaceholder },
  margin(2, 'Product Group Margin', 'product_margin_id', 'pickedProductMargin'),
  margin(3, 'Facility Margin', 'facility_margin_id', 'pickedFacilityMargin'),
  margin(4, 'Partner Group Margin', 'partner_group_margin_id', 'pickedPartnerGroupMargin'),
  margin(5, 'Batch Margin', 'sku_batch_margin_id', 'pickedBatchMargin'),
];
/**
 * Has both a name key and options. After a pick the stored name is shown; a loaded id without one
 * is named from the options.
 */
export const tax = listChoice('NET SP to get NET RATE', 'price_tax_type', 'pickedTax', {
  options: options.VOUCHER_TAX_TYPE,
});
/**
 * Edits the same key as `tax`, so an editor needs just one of the two.
 */
export const taxes = labelled('Taxes', tax);
/**
 * An amount field edits two keys, the figure and its type, and both belong in an editor's `hidden`
 * list when this section is left out.
 */
export const charges: Section = [
  { kind: 'amount', label: 'Additional Charges', key: 'additional_charges', typeKey: 'additional_charges_by' },
  { kind: 'amount', label: 'Additional Discounts', key: 'additional_discounts', typeKey: 'discountsby' },
  figure('Shipping Charges', 'shipping_charges'),
];
export const cashDiscount = figure('Cash Discount', 'cashDiscount');
export const netRate = toggle('Net Rate', 'net_rate');
export const inventoryCheck = toggle('Inventory Check', 'is_inventory_check');

// Free text

export const texts = (secondLabel = 'Tracking Instructions'): Section => [
  notes('Terms and Conditions', 'terms_condition'),
  notes(secondLabel, 'tracking_instructions'),
];
export const narration = notes('Narration :', 'Narration');

// Goods receipts and picks

export const allowExcess = toggle('Allow Excess Quantity', 'allow_excess');
/**
 * batch_id starts as null, which the row treats as nothing held.
 */
export const batch = listChoice('Batch', 'batch_id', 'pickedBatch');
export const isBox = toggle('Is Box', 'is_ship_box');
export const grnType = radio('', 'grn_qc', options.GRN_TYPES);
/**
 * Local to the open editor, like `raisePoFrom`: neither key is in `newDocument`.
 */
export const itemPickFrom = radio('Item Pick From', 'itemPickFrom', options.PICK_ITEM_TYPES);

// Stock transfers

export const season = choice('Season');
export const ignoreSellableReduction = toggle('Ignore Sellable Quantity Reduction', 'ignoresSellableReduction');
export const stoType = listChoice('STO Type', 'stoType', 'pickedStoType');

// Purchase orders

export const raisePoFrom = radio('Raise PO From', 'raisePoFrom', options.RAISE_PO_FROM);
export const raisePoBy = fixedChoice('Raise PO By', 'raise_po_by', options.RAISE_PO_BY);
export const excess = [
  radio('Excess Allowed', 'access_type', options.EXCESS_ALLOWED),
  figure('Excess Percentage', 'access_allowed'),
];

// Invoices, credit notes and debit notes

export const pleaseSelect = 'Please Select';
/**
 * The key is a parameter because the purchase invoice saves its type under
 * proposed_transaction_type, while the notes hold theirs under a local key that isn't sent. The
 * name goes to the same key in both cases.
 */
export const transactionType = (key: KeyFor<number>) =>
  listChoice('Transaction Type', key, 'pickedTransactionType', {
    rowKeys: ['row_id', 'value'],
    placeholder: pleaseSelect,
  });
/**
 * Without a key, whatever row comes back leaves the form as it was.
 */
export const ledger = choice('Purchase Ledger', { placeholder: pleaseSelect });
/**
 * Starts at 1 through `localDefaults`, which shows as "Primary".
 */
export const transactionFor = fixedChoice('Transaction For', 'transactionFor', options.TRANSACTION_FOR_TYPE);

// Shipments

export const transporter = listChoice('Preferred Logistics', 'logistics_id', 'pickedTransporter');
/**
 * Stands on the shipment editor's first tab as well as on SHIPPING. Both edit ship_LR_Number, so
 * they stay in step.
 */
export const lrNumber = text('LR NO', 'ship_LR_Number', { placeholder: 'LR NO' });
export const awbNumber = text('AWB Number', 'awbNumber');

/**
 * Needs the 0 from `localDefaults`: an undefined type would count as not by rule and show the
 * pincode instead.
 */
const chargesByRule = (form: Form) => form.chargesType === 0;
/**
 * The three rules share one picker, so the label tells them apart and separate keys keep their
 * picks apart.
 */
const chargeRule = (label: string, key: KeyFor<number>, nameKey: KeyFor<string>) =>
  listChoice('Charge Rule', key, nameKey, { label, rowKeys: ['row_id', 'name'], visible: chargesByRule });

/**
 * Either the three rule rows or the pincode shows, depending on the charges type. Switching keeps
 * the hidden values.
 */
export const shipmentCharges: Section = [
  radio('Charges Type', 'chargesType', options.CHARGE_TYPES_SHIPMENT),
  chargeRule('Shipping Rule', 'shippingRule', 'pickedShippingRule'),
  chargeRule('Additional Charges Rule', 'chargesRule', 'pickedChargesRule'),
  chargeRule('Additional Discounts Rule', 'discountsRule', 'pickedDiscountsRule'),
  { kind: 'pincode', label: 'Service Pincode', visible: (form) => !chargesByRule(form) },
];

// Pages that are the same in every editor that has them

export const SHIPPING: Section[] = [
  [
    transporter,
    fixedChoice('Shipment Mode', 'shipping_mode', options.SHIPMENT_MODE),
    fixedChoice('Shipment Type', 'shipment_type', options.SHIPMENT_TYPE),
  ],
  [
    text('Vehicle Number', 'vechile_number'),
    text('Driver Name', 'DriverName'),
    lrNumber,
    date('LR Date', 'LRDate'),
    date('Expected Shipment Date', 'ExpectedShipmentDate'),
  ],
  [notes('Shipping Instructions', 'shipping_instructions'), notes('Terms on Shipping Label', 'shipping_label')],
];

export const PAYMENT: Section[] = [
  [
    fixedChoice('Payment Mode', 'payment_mode', options.PAYMENT_MODE),
    fixedChoice('Payment Terms', 'payment_terms', options.PAYMENT_TERMS),
    text('Credit Days', 'credit_days', { figure: 'numeric' }),
    figure('Credit Limit', 'credit_limit'),
    notes('Payment Notes', 'payment_notes'),
  ],
];

/**
 * Nothing on this page reaches the saved document: the file type has no key, and photos are only
 * uploaded.
 */
export const ADDITIONAL: Section[] = [
  [heading('Attach Reference Documents to Sales Order'), choice('File Type'), { kind: 'photos', label: 'Attachments' }],
];
