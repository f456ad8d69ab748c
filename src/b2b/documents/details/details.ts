import { type DocumentTable, rowOf } from '@/core/constants/documentTable';
import { EnumTypes } from '@/core/constants/enums';
import { SHIPMENT_MODE, SHIPMENT_TYPE } from '@/core/constants/voucherOptions';
import { formatDateTimeF } from '@/core/values/dates';
import { GetCorrespondingName } from '@/core/values/lookups';
import type { DetailRow } from '@/core/widgets/DetailRows';
import type { VoucherDocument } from '@/wms/public';

const { voucher_pick, voucher_pack } = EnumTypes.VOUCHER_TYPE;

/** Which partners a document names. With "trade" these are its distributor and retailer, where it has one. */
const partners: DocumentTable<'trade' | 'fulfilment' | undefined> = {
  voucher_purchase_order: 'trade',
  voucher_GRN: 'trade',
  voucher_cir: 'trade',
  voucher_credit_note: 'trade',
  voucher_debit_note: 'trade',
  voucher_sto: 'trade',
  voucher_purchase_indent: 'trade',
  voucher_purchase_invoice: 'trade',
  voucher_sales_invoice: 'trade',
  voucher_putaway: 'trade',
  voucher_gate_entry: 'trade',
  voucher_inward_QC: 'trade',
  voucher_outward_QC: 'trade',
  voucher_sales_order: 'fulfilment',
  voucher_pick: 'fulfilment',
  voucher_pack: 'fulfilment',
  voucher_shipment: 'fulfilment',
  voucher_rtv: 'fulfilment',
  voucher_lead: undefined,
  voucher_cycle_count: undefined,
  voucher_asn: undefined,
  plm_job_order: undefined,
  plm_production_order: undefined,
};

export function partnerRows(voucherType: number, header: VoucherDocument = {}): DetailRow[] {
  const route: DetailRow[] = [
    ['Pick From: ', header.primary_origin_warehouse_name],
    ['Delivery To: ', header.primary_destination_warehouse_name],
  ];
  const named = rowOf(partners, voucherType);
  if (named === 'fulfilment') {
    return [
      ['Primary Partner Name: ', header.primary_partner_name],
      ['Secondary Partner Name: ', header.secondery_partner_name],
      ...route,
    ];
  }
  if (named === undefined) return [];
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

export const showsAmounts = (voucherType: number) => voucherType !== voucher_pick && voucherType !== voucher_pack;
