import { type DocumentTable, rowOf } from '@/core/constants/documentTable';
import { EnumTypes } from '@/core/constants/enums';
import type { VoucherDocument } from './documents/header';
import type { VoucherListRow } from './documents/listRow';
import type { EditorScreens } from './editors/screens';

const { VOUCHER_TYPE } = EnumTypes;

/** A labelled field of a list row. */
export type RowLine = readonly [label: string, field: keyof VoucherListRow];

/** The field of an item line that counts the work done on it. */
type ProgressField =
  | 'order_quantity'
  | 'sale_invoiced_quantity'
  | 'received_quantity'
  | 'pick_done_quantity'
  | 'pack_done_quantity'
  | 'shipped_quantity';

type ItemField =
  | 'item_mrp'
  | 'selling_price'
  | 'unit_taxable_price'
  | 'total_net_amount'
  | 'order_quantity'
  | 'unit_primary_amount'
  | 'short_quantity'
  | 'uom';

/** A labelled field of an item line. Without a format it is shown as received. */
export type ItemFact = readonly [label: string, field: ItemField, format?: 'money' | 'bare'];

/** How a kind of warehouse document looks. What can be done with its lines is in `items/lineOperations.ts`. */
export type DocumentType = {
  /** Its tile on the warehouse home. */
  tile?: { name: string; icon: string };
  rowLines?: readonly RowLine[];
  editor: keyof EditorScreens | undefined;
  hasInvoice?: boolean;
  /** Whether the details name its partner and facilities. */
  hasParties?: boolean;
  /** The text lines of an item row. */
  itemLines?: readonly (readonly ItemFact[])[];
  /** Read it with `progressFieldOf`. */
  progress?: ProgressField;
};

const partner: RowLine = ['Partner:', 'primary_partner'];
const secondaryPartner: RowLine = ['Secondary Partner:', 'secondary_partner'];
const facility: RowLine = ['Facility:', 'from_facility'];
const fromFacility: RowLine = ['From Facility:', 'from_facility'];
const deliveryLocation: RowLine = ['Delivery Location:', 'to_facility'];
export const tradeLines: RowLine[] = [partner, ['To:', 'to_facility'], ['Created By:', 'created_by']];

const mrp: ItemFact = ['MRP:', 'item_mrp', 'money'];
const unit: ItemFact = ['UOM:', 'uom'];
const ordered: ItemFact = ['Order Qty:', 'order_quantity'];
const short: ItemFact = ['Short Qty:', 'short_quantity'];
export const pricedItem: ItemFact[][] = [
  [mrp, ['WSP:', 'selling_price', 'money'], ['TolAmt:', 'total_net_amount', 'money']],
  [['Taxable price:', 'unit_taxable_price', 'money'], unit],
];
const outboundItem = [[ordered, mrp, unit]];

const invoiced = { hasInvoice: true, hasParties: true };
const readOnly = { editor: undefined };
const trade = (editor: keyof EditorScreens): DocumentType => ({ ...invoiced, rowLines: tradeLines, editor });

/** In the order of the home's tiles. */
export const documentTypes: DocumentTable<DocumentType> = {
  voucher_purchase_indent: {
    ...readOnly,
    tile: { name: 'Purchase Indent', icon: 'document-text-outline' },
    rowLines: [fromFacility, deliveryLocation],
    hasParties: true,
    itemLines: [[ordered, unit]],
    progress: 'sale_invoiced_quantity',
  },
  voucher_purchase_order: {
    ...invoiced,
    tile: { name: 'Purchase Order', icon: 'cart-outline' },
    rowLines: [partner, deliveryLocation],
    editor: 'WMSPOConfig',
    itemLines: pricedItem,
    progress: 'order_quantity',
  },
  voucher_sales_order: {
    ...trade('WMSSOConfig'),
    tile: { name: 'Sale Order', icon: 'pricetag-outline' },
    itemLines: pricedItem,
    progress: 'order_quantity',
  },
  voucher_pick: {
    tile: { name: 'Pick', icon: 'basket-outline' },
    rowLines: [partner, facility, secondaryPartner],
    editor: 'WMSPICKConfig',
    hasParties: true,
    itemLines: outboundItem,
    progress: 'pick_done_quantity',
  },
  voucher_pack: {
    tile: { name: 'Pack', icon: 'cube-outline' },
    rowLines: [partner, facility, secondaryPartner],
    editor: 'WMSPackConfig',
    hasParties: true,
    itemLines: outboundItem,
    progress: 'pack_done_quantity',
  },
  voucher_shipment: {
    ...invoiced,
    tile: { name: 'Ship', icon: 'paper-plane-outline' },
    rowLines: [partner, fromFacility, deliveryLocation, secondaryPartner],
    editor: 'WMSSHIPConfig',
    itemLines: outboundItem,
    progress: 'shipped_quantity',
  },
  voucher_GRN: {
    ...invoiced,
    tile: { name: 'GRN', icon: 'download-outline' },
    rowLines: [partner, facility],
    editor: 'WMSGRNConfig',
    itemLines: [
      [ordered, ['Access Qty:', 'unit_primary_amount'], short],
      [
        ['MRP:', 'item_mrp', 'bare'],
        ['Cost Price:', 'selling_price', 'bare'],
        ['Amount:', 'total_net_amount', 'bare'],
        unit,
      ],
    ],
    progress: 'received_quantity',
  },
  voucher_putaway: {
    tile: { name: 'Putaway', icon: 'layers-outline' },
    rowLines: [['Facility :', 'from_facility']],
    editor: 'WMSPUTAWAYConfig',
    hasParties: true,
    itemLines: [[['Received Qty:', 'order_quantity'], mrp, unit]],
    progress: 'received_quantity',
  },
  voucher_cycle_count: {
    ...readOnly,
    tile: { name: 'Stock Audit', icon: 'clipboard-outline' },
    hasInvoice: true,
    itemLines: [[['System Qty:', 'order_quantity'], short]],
    progress: 'received_quantity',
  },
  voucher_sto: trade('WMSSTOConfig'),
  voucher_rtv: trade('WMSRTVConfig'),
  voucher_cir: trade('WMSCIRConfig'),
  voucher_purchase_invoice: trade('WMSPIConfig'),
  voucher_credit_note: trade('WMSCreditNoteConfig'),
  voucher_debit_note: trade('WMSDebitNoteConfig'),
  voucher_sales_invoice: { ...readOnly, ...invoiced },
  voucher_gate_entry: { ...readOnly, ...invoiced },
  voucher_inward_QC: { ...readOnly, ...invoiced },
  voucher_outward_QC: { ...readOnly, ...invoiced },
  plm_job_order: { ...readOnly, hasInvoice: true },
  plm_production_order: { ...readOnly, hasInvoice: true },
  voucher_lead: readOnly,
  voucher_asn: readOnly,
};

export const documentType = (voucherType: number): DocumentType => rowOf(documentTypes, voucherType) ?? readOnly;

export const isShipmentOfPack = (voucherType: number, header: VoucherDocument) =>
  voucherType === VOUCHER_TYPE.voucher_shipment && header.voucher_reference_type === VOUCHER_TYPE.voucher_pack;

/** A shipment made from a pack counts what was packed. */
export const progressFieldOf = (voucherType: number, header: VoucherDocument) =>
  documentType(isShipmentOfPack(voucherType, header) ? VOUCHER_TYPE.voucher_pack : voucherType).progress;
