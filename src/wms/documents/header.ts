import { post } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { EnumTypes } from '@/core/constants/enums';
import * as s from '@/core/values/shape';

/** The backend sends booleans or 0 and 1, and gets back what it sent. */
const flag: s.Shape<boolean | number> = (value) => (typeof value === 'number' ? value : s.boolean(value));

/** A figure that the editors send as typed. */
const figure: s.Shape<number | string> = (value) => (typeof value === 'number' ? value : s.text(value));

const referenceRow = s.record({ Text: s.text, Value: s.text });

/** A source document: `Text` is its number, `Value` its id. */
export type VoucherReferenceRow = s.Of<typeof referenceRow>;

// The misspelt keys are the backend's.
export const voucherDocument = s.roundTrip({
  guid_id: s.text,
  row_id: s.number,
  voucher_number: s.text,
  voucher_type: s.number,
  voucher_status: s.number,

  voucher_reference_type: s.number,
  a_multi_orders: s.list(referenceRow),
  voucher_external_reference1: s.text,
  voucher_external_reference2: s.text,

  primary_partner_id: s.number,
  primary_partner_name: s.text,
  secondery_partner_id: s.number,
  secondery_partner_name: s.text,
  fromdeliverytype: s.number,
  todeliverytype: s.number,
  primary_origin_warehouse_id: s.number,
  primary_origin_warehouse_name: s.text,
  primary_destination_warehouse_id: s.number,
  primary_destination_warehouse_name: s.text,
  source_pincode: s.text,
  destination_pincode: s.text,
  vendor_id: s.number,
  vendor_name: s.text,
  secondary_vendor_name: s.text,
  is_facility_location: s.number,

  productType: s.number,
  is_single_tax: flag,
  brand_id: s.number,
  price_tax_type: s.number,
  net_rate: flag,
  is_inventory_check: flag,
  margin_set_for: s.number,
  margin_id: s.number,
  margin_name: s.text,
  product_margin_id: s.number,
  facility_margin_id: s.number,
  partner_group_margin_id: s.number,
  sku_batch_margin_id: s.number,

  additional_charges: s.number,
  additional_charges_by: s.number,
  additional_discounts: s.number,
  discountsby: s.number,
  shipping_charges: figure,
  voucher_expiry_date: s.text,
  ExpectedDelivery_date: s.text,
  terms_condition: s.text,
  tracking_instructions: s.text,

  logistics_id: s.number,
  shipping_mode: s.number,
  shipment_type: s.number,
  vechile_number: s.text,
  DriverName: s.text,
  ship_LR_Number: s.text,
  LRDate: s.text,
  ExpectedShipmentDate: s.text,
  shipping_instructions: s.text,
  shipping_label: s.text,

  payment_mode: s.number,
  payment_terms: s.number,
  payment_notes: s.text,
  credit_days: figure,
  credit_limit: figure,

  activity_date: s.text,
  Complete_before: s.text,
  assigned_to: s.text,
  approved_by: s.text,
  Logistics_Partner_id: s.number,
  allow_excess: flag,
  batch_id: s.number,
  grn_qc: s.number,
  is_ship_box: flag,
  raise_po_by: s.number,
  access_type: s.number,
  access_allowed: figure,
  proposed_transaction_type: s.number,
  Narration: s.text,
});

/** A document's header. Its fields go back in request bodies, so nulls stay null and missing fields stay missing. */
export type VoucherDocument = s.Of<typeof voucherDocument>;

/** Names a document in requests. */
export type DocumentKey = { voucher_type: number; guid: string };

/** `useRequest(loadHeader, documentKey(route.params))` */
export const documentKey = (params: {
  voucherType: number;
  voucherDataFromList?: { guid_id?: string };
}): DocumentKey => ({ voucher_type: params.voucherType, guid: params.voucherDataFromList?.guid_id ?? '' });

/** Names a document's lines, for those who wait until nothing changes them. */
export const linesOf = (guid = '') => `lines of ${guid}`;

export const loadHeader = (key: DocumentKey) => post('voucher_details_get_by_id', key, envelope(voucherDocument));

/** Only a pending document may be changed. Takes a header or a list row. */
export const isPending = (document?: { voucher_status?: number | null }) =>
  document?.voucher_status === EnumTypes.VOUCHER_STATUS_TYPE.Pending;
