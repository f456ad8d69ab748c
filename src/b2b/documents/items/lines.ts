import * as s from '@/core/backend/shape';
import { type Call, requestOf, type VoucherDocument, type VoucherItem, voucherItem } from '@/wms/public';

/** Only the boolean marks a bundle here; 1 and "true" don't. */
export const documentLine: s.Shape<VoucherItem> = (value) => ({
  ...voucherItem(value),
  is_bundle_product: s.isRecord(value) && value.is_bundle_product === true,
});

export const isValidQuantity = (text: string) => /^\d+$/.test(text) && Number(text) >= 1;

const quantityCall: Call = {
  operation: 'voucher_item_insert__update',
  fields: [
    'voucher_type',
    'brand_id',
    'source_pincode',
    'partner_id',
    'tax_type',
    'destination_pincode',
    'is_single_tax',
    'voucher_row_id',
    'origin_facility_id',
    'is_inventory_check',
    'guid',
    'search_text',
    'is_item_level',
    'item_row_id',
    'quantity',
  ],
};

/** The quantity is sent as text. */
export const quantityRequest = (voucherType: number, header: VoucherDocument, lineId: number, quantity: string) =>
  requestOf(quantityCall, { voucherType, header }, { item_row_id: lineId, quantity });
