import type { VoucherDocument } from '../documents/header';

/** Every key that an editor can send, in the order of the request, with its value in a new document. */
export const newDocument = {
  voucher_status: 1,
  voucher_external_reference1: '',
  voucher_external_reference2: '',
  net_rate: false,
  is_inventory_check: false,
  brand_id: 0,
  fromdeliverytype: 0,
  todeliverytype: 0,
  margin_set_for: 0,
  product_margin_id: 0,
  facility_margin_id: 0,
  partner_group_margin_id: 0,
  sku_batch_margin_id: 0,
  primary_origin_warehouse_id: 0,
  primary_destination_warehouse_id: 0,
  primary_partner_id: 0,
  secondery_partner_id: 0,
  Logistics_Partner_id: null,
  margin_id: 0,
  price_tax_type: 0,
  voucher_reference_type: 0,
  is_single_tax: false,
  productType: 0,
  shipping_charges: 0,
  voucher_expiry_date: '',
  ExpectedDelivery_date: '',
  voucher_type: 0,
  terms_condition: '',
  tracking_instructions: '',
  additional_discounts: 0,
  additional_charges: 0,
  additional_charges_by: 1,
  discountsby: 1,
  multiple_orders: '',
  payment_mode: 1,
  payment_terms: 1,
  payment_notes: '',
  credit_days: '',
  credit_limit: '',
  shipping_mode: 0,
  shipment_type: 0,
  DriverName: '',
  ExpectedShipmentDate: '',
  vechile_number: '',
  LRDate: '',
  ship_LR_Number: '',
  logistics_id: 0,
  shipping_instructions: '',
  shipping_label: '',
  allow_excess: false,
  batch_id: null,
  activity_date: null,
  Complete_before: null,
  assigned_to: null,
  approved_by: null,
  is_ship_box: false,
  grn_qc: 0,
  raise_po_by: 0,
  access_type: 1,
  access_allowed: 0,
  Narration: '',
  proposed_transaction_type: 0,
};

export type BodyKey = keyof typeof newDocument;

/** Values that the backend has no key for. They last until the editor closes. */
type LocalValues = {
  awbNumber: string;
  cashDiscount: string;
  servicePincode: string;
  voucherDate: string;
  ignoresSellableReduction: boolean;
  chargesType: number;
  itemPickFrom: number;
  raisePoFrom: number;
  stoType: number;
  transactionFor: number;
  noteTransactionType: number;
  shippingRule: number;
  chargesRule: number;
  discountsRule: number;
};

/** Names of choices that a loaded header doesn't name. */
type PickedNames = Record<
  `picked${
    | 'Batch'
    | 'BatchMargin'
    | 'Brand'
    | 'ChargesRule'
    | 'DiscountsRule'
    | 'FacilityMargin'
    | 'PartnerGroupMargin'
    | 'ProductMargin'
    | 'ShippingRule'
    | 'StoType'
    | 'Tax'
    | 'TransactionType'
    | 'Transporter'}`,
  string
>;

export type AmountKey = 'additional_charges' | 'additional_discounts';

/** The header under the backend's own keys, so that loading and saving need no mapping. Any part is a form too. */
export type Form = Omit<VoucherDocument, AmountKey> &
  Partial<Record<AmountKey, number | string | null> & LocalValues & PickedNames>;

/** The keys that can hold a value of this type. */
export type KeyFor<Value> = { [Key in keyof Form]-?: Value extends Form[Key] ? Key : never }[keyof Form];

export const localDefaults: Form = { chargesType: 0, itemPickFrom: 0, raisePoFrom: 0, transactionFor: 1 };
