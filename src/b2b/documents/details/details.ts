import { EnumTypes } from '@/core/constants/enums';
import { SHIPMENT_MODE, SHIPMENT_TYPE } from '@/core/constants/voucherOptions';
import { formatDateTimeF } from '@/core/values/dates';
import { GetCorrespondingName } from '@/core/values/lookups';
import type { DetailRow } from '@/core/widgets/DetailRows';
import type { VoucherDocument } from '@/wms/public';

const { VOUCHER_TYPE: types } = EnumTypes;

/** These name their distributor and retailer where they have one. */
const tradeTypes: readonly number[] = [
  types.voucher_purchase_order,
  types.voucher_GRN,
  types.voucher_cir,
  types.voucher_credit_note,
  types.voucher_debit_note,
  types.voucher_sto,
  types.voucher_purchase_indent,
  types.voucher_purchase_invoice,
  types.voucher_sales_invoice,
  types.voucher_putaway,
  types.voucher_gate_entry,
  types.voucher_inward_QC,
  types.voucher_outward_QC,
];

const fulfilmentTypes: readonly number[] = [
  types.voucher_sales_order,
  types.voucher_pick,
  types.voucher_pack,
  types.voucher_shipment,
  types.voucher_rtv,
];

export function partnerRows(voucherType: number, header: VoucherDocument = {}): DetailRow[] {
  const route: DetailRow[] = [
    ['Pick From: ', header.primary_origin_warehouse_name],
    ['Delivery To: ', header.primary_destination_warehouse_name],
  ];
  if (fulfilmentTypes.includes(voucherType)) {
    return [
      ['Primary Partner Name: ', header.primary_partner_name],
      ['Secondary Partner Name: ', header.secondery_partner_name],
      ...route,
    ];
  }
  if (!tradeTypes.includes(voucherType)) return [];
  if (Number(header.vendor_id) > 0) {
    return [
      ['Distributor: ', header.vendor_name],
      ['Retailer: ', header.secondary_vendor_name],
      ['Ship To: ', header.primary_destination_warehouse_name],
    ];
  }
  return [['Partner Name: ', header.primary_partner_name], ...route];
}

export const shipperRows = (header: VoucherDocument = {}): DetailRow[] => [
  ['Shipment mode: ', GetCorrespondingName(SHIPMENT_MODE, header.shipping_mode ?? 0)],
  ['Shipment Type: ', GetCorrespondingName(SHIPMENT_TYPE, header.shipment_type ?? 0)],
  ['LR NO: ', header.ship_LR_Number],
  ['LR Date: ', formatDateTimeF('date', header.LRDate ?? '', 'YYYY/MM/DD')],
];

export const showsAmounts = (voucherType: number) =>
  voucherType !== types.voucher_pick && voucherType !== types.voucher_pack;
