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

export type Grouping = 'box' | 'location';

/** Everything that varies by the type of a warehouse document. Its titles come from `GetPageTitle`. */
export type DocumentType = {
  /** Its tile on the warehouse home. */
  tile?: { name: string; icon: string };
  rowLines?: readonly RowLine[];
  editor?: keyof EditorScreens;
  hasInvoice?: boolean;
  /** Whether the details name its partner and facilities. */
  hasParties?: boolean;
  /** The text lines of an item row. */
  itemLines?: readonly (readonly ItemFact[])[];
  /** Read it with `progressFieldOf`. */
  progress?: ProgressField;
  /** Read it with `groupingOf`. */
  grouping?: Grouping;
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
const trade = (editor: keyof EditorScreens): DocumentType => ({ ...invoiced, rowLines: tradeLines, editor });

/** In the order of the home's tiles. */
export const documentTypes = new Map<number, DocumentType>([
  [
    VOUCHER_TYPE.voucher_purchase_indent,
    {
      tile: { name: 'Purchase Indent', icon: 'document-text-outline' },
      rowLines: [fromFacility, deliveryLocation],
      hasParties: true,
      itemLines: [[ordered, unit]],
      progress: 'sale_invoiced_quantity',
    },
  ],
  [
    VOUCHER_TYPE.voucher_purchase_order,
    {
      ...invoiced,
      tile: { name: 'Purchase Order', icon: 'cart-outline' },
      rowLines: [partner, deliveryLocation],
      editor: 'WMSPOConfig',
      itemLines: pricedItem,
      progress: 'order_quantity',
    },
  ],
  [
    VOUCHER_TYPE.voucher_sales_order,
    {
      ...trade('WMSSOConfig'),
      tile: { name: 'Sale Order', icon: 'pricetag-outline' },
      itemLines: pricedItem,
      progress: 'order_quantity',
    },
  ],
  [
    VOUCHER_TYPE.voucher_pick,
    {
      tile: { name: 'Pick', icon: 'basket-outline' },
      rowLines: [partner, facility, secondaryPartner],
      editor: 'WMSPICKConfig',
      hasParties: true,
      itemLines: outboundItem,
      progress: 'pick_done_quantity',
      grouping: 'location',
    },
  ],
  [
    VOUCHER_TYPE.voucher_pack,
    {
      tile: { name: 'Pack', icon: 'cube-outline' },
      rowLines: [partner, facility, secondaryPartner],
      editor: 'WMSPackConfig',
      hasParties: true,
      itemLines: outboundItem,
      progress: 'pack_done_quantity',
      grouping: 'box',
    },
  ],
  [
    VOUCHER_TYPE.voucher_shipment,
    {
      ...invoiced,
      tile: { name: 'Ship', icon: 'paper-plane-outline' },
      rowLines: [partner, fromFacility, deliveryLocation, secondaryPartner],
      editor: 'WMSSHIPConfig',
      itemLines: outboundItem,
      progress: 'shipped_quantity',
    },
  ],
  [
    VOUCHER_TYPE.voucher_GRN,
    {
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
  ],
  [
    VOUCHER_TYPE.voucher_putaway,
    {
      tile: { name: 'Putaway', icon: 'layers-outline' },
      rowLines: [['Facility :', 'from_facility']],
      editor: 'WMSPUTAWAYConfig',
      hasParties: true,
      itemLines: [[['Received Qty:', 'order_quantity'], mrp, unit]],
      progress: 'received_quantity',
      grouping: 'location',
    },
  ],
  [
    VOUCHER_TYPE.voucher_cycle_count,
    {
      tile: { name: 'Stock Audit', icon: 'clipboard-outline' },
      hasInvoice: true,
      itemLines: [[['System Qty:', 'order_quantity'], short]],
      progress: 'received_quantity',
    },
  ],
  [VOUCHER_TYPE.voucher_sto, trade('WMSSTOConfig')],
  [VOUCHER_TYPE.voucher_rtv, trade('WMSRTVConfig')],
  [VOUCHER_TYPE.voucher_cir, trade('WMSCIRConfig')],
  [VOUCHER_TYPE.voucher_purchase_invoice, trade('WMSPIConfig')],
  [VOUCHER_TYPE.voucher_credit_note, trade('WMSCreditNoteConfig')],
  [VOUCHER_TYPE.voucher_debit_note, trade('WMSDebitNoteConfig')],
  [VOUCHER_TYPE.voucher_sales_invoice, invoiced],
  [VOUCHER_TYPE.voucher_gate_entry, invoiced],
  [VOUCHER_TYPE.voucher_inward_QC, invoiced],
  [VOUCHER_TYPE.voucher_outward_QC, invoiced],
  [VOUCHER_TYPE.plm_job_order, { hasInvoice: true }],
  [VOUCHER_TYPE.plm_production_order, { hasInvoice: true }],
]);

/** An unknown type has no settings. */
export const documentType = (voucherType: number): DocumentType => documentTypes.get(voucherType) ?? {};

const isShipmentOfPack = (voucherType: number, header: VoucherDocument) =>
  voucherType === VOUCHER_TYPE.voucher_shipment && header.voucher_reference_type === VOUCHER_TYPE.voucher_pack;

/** A shipment made from a pack counts what was packed. */
export const progressFieldOf = (voucherType: number, header: VoucherDocument) =>
  documentType(isShipmentOfPack(voucherType, header) ? VOUCHER_TYPE.voucher_pack : voucherType).progress;

/** A shipment has boxes only when it ships those of a pack. */
export const groupingOf = (voucherType: number, header: VoucherDocument): Grouping | undefined =>
  isShipmentOfPack(voucherType, header) && header.is_ship_box ? 'box' : documentType(voucherType).grouping;
