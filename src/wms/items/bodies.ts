import type { VoucherDocument } from '../documents/header';
import type { Group } from './records';

/** The document being worked on, and the box or location chosen in it. */
export type Target = { voucherType: number; header: VoucherDocument; chosen?: Group };

/** Every field that a line operation can send. The operations name the same value in up to four ways. */
function vocabulary({ voucherType, header, chosen }: Target) {
  return {
    voucher_type: voucherType,
    voucher_row_id: header.row_id,
    guid: header.guid_id,
    guid_id: header.guid_id,
    OrderId: header.guid_id,
    orderid: header.guid_id,
    order_id: header.guid_id,
    reference_type: header.voucher_reference_type,
    voucher_reference_type: header.voucher_reference_type,
    partner_id: header.primary_partner_id,
    supplierid: header.primary_partner_id,
    origin_facility_id: header.primary_origin_warehouse_id,
    facility_id: header.primary_origin_warehouse_id,
    FromFacilityId: header.primary_origin_warehouse_id,
    destination_facility_id: header.primary_destination_warehouse_id,
    FacilityId: header.primary_destination_warehouse_id,
    source_pincode: header.source_pincode,
    sourcepincode: header.source_pincode,
    destination_pincode: header.destination_pincode,
    brand_id: header.brand_id,
    tax_type: header.price_tax_type,
    is_single_tax: header.is_single_tax,
    is_inventory_check: header.is_inventory_check,
    is_facility_location: header.is_facility_location,
    marginid: header.margin_id,
    partnergroupmarginid: header.partner_group_margin_id,
    facilitymarginid: header.facility_margin_id,
    productmarginid: header.product_margin_id,
    batchmarginid: header.sku_batch_margin_id,
    facilitybox_id: chosen?.box_id,
    location_id: chosen?.location_id,
    is_item_level: false,
    is_batch_wise: 0,
    FromMobile: true,
    search_text: '',
    quantity: 1,
  };
}

export type Field = keyof ReturnType<typeof vocabulary> | 'item_row_id' | 'PackProducts' | 'ExcelProducts';

type Values = Partial<Record<Field, unknown>>;

/** An operation with the fields of its body, in order. */
export type Call = {
  operation: string;
  fields: readonly Field[];
  /** Where this operation's values differ from the usual ones. */
  values?: (target: Target) => Values;
};

export type LineRequest = { operation: string; body: Values };

/** Missing values are undefined, which JSON leaves out; nulls are sent. */
export function requestOf({ operation, fields, values }: Call, target: Target, given: Values): LineRequest {
  const all: Values = { ...vocabulary(target), ...values?.(target), ...given };
  return { operation, body: Object.fromEntries(fields.map((field) => [field, all[field]])) };
}

export const without = (call: Call, omitted: Field): Call => ({
  ...call,
  fields: call.fields.filter((field) => field !== omitted),
});
