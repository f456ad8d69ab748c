import { voucherDocument } from '../documents/header';
import { editors } from './editors';
import type { Form } from './form';
import { initialForm, loadedValues, saveBody } from './saveBody';

/** What the backend expects for a new document that nobody has touched: key=JSON, in order. */
const untouchedBodies: Record<keyof typeof editors, string> = {
  WMSSOConfig: `
    voucher_status=1 voucher_external_reference1="" net_rate=false is_inventory_check=false brand_id=0
    fromdeliverytype=0 todeliverytype=0 margin_set_for=0 product_margin_id=0 facility_margin_id=0
    partner_group_margin_id=0 sku_batch_margin_id=0 primary_origin_warehouse_id=0 primary_destination_warehouse_id=0
    primary_partner_id=0 secondery_partner_id=0 margin_id=0 price_tax_type=0 voucher_reference_type=0
    is_single_tax=false productType=0 shipping_charges=0 voucher_expiry_date="" ExpectedDelivery_date=""
    voucher_type=7 terms_condition="" tracking_instructions="" additional_discounts=0 additional_charges=0
    additional_charges_by=1 discountsby=1 multiple_orders="" payment_mode=1 payment_terms=1 payment_notes=""
    credit_days="" credit_limit="" shipping_mode=0 shipment_type=0 DriverName="" ExpectedShipmentDate=""
    vechile_number="" LRDate="" ship_LR_Number="" logistics_id=0 shipping_instructions="" shipping_label=""`,
  WMSGRNConfig: `
    voucher_status=1 voucher_external_reference1="" voucher_external_reference2="" fromdeliverytype=0 todeliverytype=0
    product_margin_id=0 facility_margin_id=0 partner_group_margin_id=0 primary_origin_warehouse_id=0
    primary_destination_warehouse_id=0 primary_partner_id=0 secondery_partner_id=null Logistics_Partner_id=null
    voucher_reference_type=0 is_single_tax=false productType=0 voucher_type=2 terms_condition=null
    tracking_instructions=null additional_discounts=0 additional_charges=0 additional_charges_by=0 discountsby=0
    multiple_orders="" shipping_mode=0 shipment_type=0 DriverName="" ExpectedShipmentDate="" vechile_number=""
    LRDate="" ship_LR_Number="" logistics_id=0 shipping_instructions=null shipping_label=null allow_excess=false
    batch_id=null activity_date=null Complete_before=null assigned_to=null approved_by=null is_ship_box=false grn_qc=0`,
  WMSPICKConfig: `
    voucher_status=1 voucher_external_reference1="" voucher_external_reference2="" fromdeliverytype=0 todeliverytype=0
    product_margin_id=0 facility_margin_id=0 primary_origin_warehouse_id=0 primary_destination_warehouse_id=0
    primary_partner_id=0 secondery_partner_id=null Logistics_Partner_id=null voucher_reference_type=0
    is_single_tax=false productType=0 voucher_type=8 terms_condition=null tracking_instructions=null
    activity_date=null Complete_before=null assigned_to=null approved_by=null multiple_orders=""`,
  WMSPackConfig: `
    voucher_status=1 voucher_external_reference1="" fromdeliverytype=0 todeliverytype=0 primary_origin_warehouse_id=0
    primary_destination_warehouse_id=null primary_partner_id=0 secondery_partner_id=null voucher_reference_type=0
    is_single_tax=false productType=0 voucher_type=9 terms_condition=null tracking_instructions=null
    activity_date=null Complete_before=null assigned_to=null approved_by=null multiple_orders=""`,
  WMSPUTAWAYConfig: `
    voucher_status=1 voucher_external_reference1="" fromdeliverytype=0 todeliverytype=0 primary_origin_warehouse_id=0
    primary_destination_warehouse_id=0 primary_partner_id=0 secondery_partner_id=null voucher_reference_type=0
    voucher_type=6 terms_condition=null tracking_instructions=null multiple_orders="" activity_date=null
    Complete_before=null assigned_to=null approved_by=null`,
  WMSSHIPConfig: `
    voucher_status=1 voucher_external_reference1="" net_rate=false is_inventory_check=false brand_id=0
    fromdeliverytype=0 todeliverytype=0 margin_set_for=0 product_margin_id=0 facility_margin_id=0
    partner_group_margin_id=0 sku_batch_margin_id=0 primary_origin_warehouse_id=0 primary_destination_warehouse_id=0
    primary_partner_id=0 secondery_partner_id=0 margin_id=0 price_tax_type=0 voucher_reference_type=0
    is_single_tax=false productType=0 shipping_charges=0 voucher_expiry_date="" ExpectedDelivery_date=""
    voucher_type=11 terms_condition="" tracking_instructions="" additional_discounts=0 additional_charges=0
    additional_charges_by=1 discountsby=1 multiple_orders="" payment_mode=1 payment_terms=1 payment_notes=""
    credit_days="" credit_limit="" shipping_mode=0 shipment_type=0 DriverName="" ExpectedShipmentDate=""
    vechile_number="" LRDate="" ship_LR_Number="" logistics_id=0 shipping_instructions="" shipping_label=""
    is_ship_box=false`,
  WMSSTOConfig: `
    voucher_status=1 voucher_external_reference1="" is_inventory_check=false fromdeliverytype=0 todeliverytype=0
    margin_set_for=0 product_margin_id=0 facility_margin_id=0 partner_group_margin_id=0 sku_batch_margin_id=0
    primary_origin_warehouse_id=0 primary_destination_warehouse_id=0 primary_partner_id=0 secondery_partner_id=null
    margin_id=0 price_tax_type=0 voucher_reference_type=0 is_single_tax=false productType=0 voucher_expiry_date=""
    ExpectedDelivery_date="" voucher_type=15 terms_condition="" tracking_instructions="" additional_discounts=0
    additional_charges=0 additional_charges_by=1 discountsby=1 multiple_orders="" payment_mode=1 payment_terms=1
    payment_notes="" credit_days="" credit_limit="" shipping_mode=0 shipment_type=0 DriverName=""
    ExpectedShipmentDate="" vechile_number="" LRDate="" ship_LR_Number="" logistics_id=0 shipping_instructions=""
    shipping_label=""`,
  WMSPOConfig: `
    voucher_status=1 voucher_external_reference1="" fromdeliverytype=0 todeliverytype=0 primary_origin_warehouse_id=0
    primary_destination_warehouse_id=0 primary_partner_id=0 secondery_partner_id=0 price_tax_type=1
    voucher_reference_type=0 shipping_charges=0 voucher_expiry_date="" ExpectedDelivery_date="" voucher_type=1
    terms_condition="" tracking_instructions="" additional_discounts=0 additional_charges=0 additional_charges_by=1
    discountsby=1 multiple_orders="" payment_mode=1 payment_terms=1 payment_notes="" credit_days="" credit_limit=""
    shipping_mode=0 shipment_type=0 DriverName="" ExpectedShipmentDate="" vechile_number="" LRDate=""
    ship_LR_Number="" logistics_id=0 shipping_instructions="" shipping_label="" raise_po_by=0 access_type=1
    access_allowed=0`,
  WMSRTVConfig: `
    voucher_status=1 voucher_external_reference1="" fromdeliverytype=0 todeliverytype=0 primary_origin_warehouse_id=0
    primary_destination_warehouse_id=0 primary_partner_id=0 secondery_partner_id=0 price_tax_type=1
    voucher_reference_type=0 is_single_tax=false productType=0 shipping_charges=0 voucher_expiry_date=""
    ExpectedDelivery_date="" voucher_type=14 terms_condition="" tracking_instructions="" additional_discounts=0
    additional_charges=0 additional_charges_by=1 discountsby=1 multiple_orders="" payment_mode=1 payment_terms=1
    payment_notes="" credit_days="" credit_limit="" shipping_mode=0 shipment_type=0 DriverName=""
    ExpectedShipmentDate="" vechile_number="" LRDate="" ship_LR_Number="" logistics_id=0 shipping_instructions=""
    shipping_label=""`,
  WMSCIRConfig: `
    voucher_status=1 voucher_external_reference1="" net_rate=false is_inventory_check=false fromdeliverytype=0
    todeliverytype=0 margin_set_for=0 product_margin_id=0 facility_margin_id=0 partner_group_margin_id=0
    sku_batch_margin_id=0 primary_origin_warehouse_id=0 primary_destination_warehouse_id=0 primary_partner_id=0
    secondery_partner_id=0 margin_id=0 price_tax_type=1 voucher_reference_type=0 is_single_tax=false productType=0
    shipping_charges=0 voucher_expiry_date="" ExpectedDelivery_date="" voucher_type=13 terms_condition=""
    tracking_instructions="" additional_discounts=0 additional_charges=0 additional_charges_by=1 discountsby=1
    multiple_orders="" payment_mode=1 payment_terms=1 payment_notes="" credit_days="" credit_limit="" shipping_mode=0
    shipment_type=0 DriverName="" ExpectedShipmentDate="" vechile_number="" LRDate="" ship_LR_Number="" logistics_id=0
    shipping_instructions="" shipping_label=""`,
  WMSPIConfig: `
    voucher_status=1 voucher_external_reference1="" fromdeliverytype=0 todeliverytype=0 primary_origin_warehouse_id=0
    primary_destination_warehouse_id=0 primary_partner_id=0 secondery_partner_id=0 price_tax_type=1
    voucher_reference_type=0 shipping_charges=0 voucher_expiry_date="" ExpectedDelivery_date="" voucher_type=5
    terms_condition="" tracking_instructions="" additional_discounts=0 additional_charges=0 additional_charges_by=1
    discountsby=1 multiple_orders="" payment_mode=1 payment_terms=1 payment_notes="" credit_days="" credit_limit=""
    shipping_mode=0 shipment_type=0 DriverName="" ExpectedShipmentDate="" vechile_number="" LRDate=""
    ship_LR_Number="" logistics_id=0 shipping_instructions="" shipping_label="" Narration=""
    proposed_transaction_type=0`,
  WMSCreditNoteConfig: `
    voucher_status=1 voucher_external_reference1="" fromdeliverytype=0 todeliverytype=0 margin_set_for=0
    product_margin_id=0 facility_margin_id=0 partner_group_margin_id=0 sku_batch_margin_id=0
    primary_origin_warehouse_id=0 primary_destination_warehouse_id=0 primary_partner_id=0 secondery_partner_id=0
    margin_id=0 price_tax_type=1 voucher_reference_type=0 is_single_tax=false productType=0 voucher_expiry_date=""
    voucher_type=18 terms_condition="" tracking_instructions="" multiple_orders="" payment_mode=1 payment_terms=1
    payment_notes="" credit_days="" credit_limit="" shipping_mode=0 shipment_type=0 DriverName=""
    ExpectedShipmentDate="" vechile_number="" LRDate="" ship_LR_Number="" logistics_id=0 shipping_instructions=""
    shipping_label="" Narration=""`,
  WMSDebitNoteConfig: `
    voucher_status=1 voucher_external_reference1="" fromdeliverytype=0 todeliverytype=0 primary_origin_warehouse_id=0
    primary_destination_warehouse_id=0 primary_partner_id=0 secondery_partner_id=0 price_tax_type=1
    voucher_reference_type=0 is_single_tax=false productType=0 voucher_expiry_date="" voucher_type=19
    terms_condition="" tracking_instructions="" multiple_orders="" payment_mode=1 payment_terms=1 payment_notes=""
    credit_days="" credit_limit="" Narration=""`,
};

const entriesOf = (body: string) =>
  Array.from(body.matchAll(/(\w+)=(\S+)/g), ([, key = '', json = '']): [string, unknown] => [key, JSON.parse(json)]);

describe.each(Object.entries(editors))('%s', (name, editor) => {
  const expected = entriesOf(Reflect.get(untouchedBodies, name));

  test('sends the defaults of a new document', () => {
    expect(Object.entries(saveBody(editor, initialForm(editor)))).toEqual(expected);
  });

  test.each([
    ['values', storedValue],
    ['nulls', () => null],
  ])('sends a loaded document back unchanged (%s)', (_, stored) => {
    const fields = {
      ...Object.fromEntries(expected.map(([key, initial], index) => [key, stored(initial, key, index)])),
      ...Object.fromEntries(expected.filter(([key]) => key === 'voucher_type' || key === 'Logistics_Partner_id')),
      guid_id: 'guid-1',
      row_id: 77,
    };
    const a_multi_orders = ['12', '15', '12'].map((Value) => ({ Text: `PO-${Value}`, Value }));
    const header = voucherDocument({ ...fields, multiple_orders: undefined, a_multi_orders });

    const body = saveBody(editor, { ...initialForm(editor, false), ...loadedValues(header) });

    expect(Object.entries(body)).toEqual(Object.entries({ ...fields, multiple_orders: '12,15,12,' }));
  });
});

test('sends no defaults for the keys that a loaded header lacks', () => {
  const editor = editors.WMSPOConfig;
  const header = { guid_id: 'guid-1', row_id: 77, primary_partner_id: 5 };

  const body = saveBody(editor, { ...initialForm(editor, false), ...loadedValues(header) });

  expect(body).toEqual({ ...header, voucher_type: 1, multiple_orders: '' });
});

/** A value of the key's type that is neither its default nor another key's value. Flags come as 0 and 1 too. */
function storedValue(initial: unknown, key: string, index: number) {
  if (typeof initial === 'boolean') return index % 2 ? true : 1;
  return typeof initial === 'number' || key.endsWith('_id') ? 100.5 + index : `${key} as stored`;
}

test.each<[typed: Form, sent: object]>([
  [
    { additional_charges: '12.5x', additional_discounts: '' },
    { additional_charges: 12.5, additional_discounts: null },
  ],
  [
    { additional_charges: '1,250', additional_discounts: '1,20,500.50' },
    { additional_charges: 1250, additional_discounts: 120_500.5 },
  ],
  [
    { additional_charges: 'x1', additional_discounts: '0' },
    { additional_charges: null, additional_discounts: 0 },
  ],
  [
    { shipping_charges: '40', credit_days: '30', access_allowed: '5' },
    { shipping_charges: '40', credit_days: '30', access_allowed: '5' },
  ],
])('only charges and discounts are sent as numbers: %j', (typed, sent) => {
  const editor = editors.WMSPOConfig;
  expect(saveBody(editor, { ...initialForm(editor), ...typed })).toMatchObject(sent);
});
