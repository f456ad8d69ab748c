import * as s from '@/core/values/shape';
import { type VoucherDocument, type VoucherItem, voucherItem } from '@/wms/public';

/** Only the boolean marks a bundle here; 1 and "true" don't. */
export const documentLine: s.Shape<VoucherItem> = (value) => ({
  ...voucherItem(value),
  is_bundle_product: s.isRecord(value) && value.is_bundle_product === true,
});

export const isValidQuantity = (text: string) => /^\d+$/.test(text) && Number(text) >= 1;

/** The quantity is sent as text. */
export const quantityBody = (voucherType: number, header: VoucherDocument, lineId: number, quantity: string) => ({
  voucher_type: voucherType,
  brand_id: header.brand_id,
  source_pincode: header.source_pincode,
  partner_id: header.primary_partner_id,
  tax_type: header.price_tax_type,
  destination_pincode: header.destination_pincode,
  is_single_tax: header.is_single_tax,
  voucher_row_id: header.row_id,
  origin_facility_id: header.primary_origin_warehouse_id,
  is_inventory_check: header.is_inventory_check,
  guid: header.guid_id,
  search_text: '',
  is_item_level: false,
  item_row_id: lineId,
  quantity,
});
