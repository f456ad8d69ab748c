import type { Choice } from '@/core/values/choice';
import type { DocumentTable } from './documentTable';

/** One choice of a radio group; the value becomes a number when it is sent. */
export type RadioOption = { label: string; value: string; selected: boolean; size: number };

/** Radio choices numbered on from `first`, which is the selected one. */
const radios = (first: number, ...labels: string[]): readonly Readonly<RadioOption>[] =>
  labels.map((label, index) => ({ label, value: String(first + index), selected: index === 0, size: 18 }));

const entries = (first: number, ...names: string[]): readonly Choice[] =>
  names.map((name, index) => ({ id: first + index, name }));

export const PICK_TYPES = radios(0, 'Organization', 'Partner');
export const DELIVERY_TYPES = radios(0, 'Organization', 'Partner');
export const GRN_TYPES = radios(0, 'Only GRN', 'GRN With QC');
export const PICK_ITEM_TYPES = radios(0, 'Facility', 'Location');
export const CHARGE_TYPES_SHIPMENT = radios(0, 'Charge Rule', 'Shipper');
export const RAISE_PO_FROM = radios(0, 'Company', 'Deliver Facility');
export const EXCESS_ALLOWED = radios(1, 'Yes', 'No');

export const STO_TYPE = entries(0, 'Direct', 'Reverse');
export const TRANSACTION_FOR_TYPE = entries(1, 'Primary', 'Secondary');
export const RAISE_PO_BY = entries(0, 'Brand SKU', 'Vendor SKU');
export const PRODUCT_TYPE = entries(0, 'Single Item', 'Bundle');
export const MARGIN_RULE_FOR = entries(1, 'Partner', 'Product Group', 'Facility', 'Partner Group', 'Batch');
export const VOUCHER_TAX_TYPE = entries(
  1,
  'Tax_Inclusive_for_all_Items',
  'Tax_Exclusive_for_all_Items',
  'Tax_from_each_Product_Item',
  'Zero_Tax_Ignore_tax_for_all_items',
);
export const SHIPMENT_MODE = entries(1, 'Air', 'Road', 'AirPriority', 'RoadPriority');
export const SHIPMENT_TYPE = entries(1, 'PickUp', 'Delivery');
export const PAYMENT_MODE = entries(1, 'BankTransfer', 'Cheque', 'DD', 'Card', 'Credit', 'Wallet', 'Cash');
export const PAYMENT_TERMS = entries(
  1,
  'Payment_10_days',
  'Payment_20_days',
  'Payment_30_days',
  'Payment_40_days',
  'Payment_50_days',
  'Payment_60_days',
  'Payment_90_days',
);
export const CHARGE_TYPES = entries(1, 'Flat', 'Per(%)');

const sourceNames = {
  0: 'Direct',
  1: 'PO',
  2: 'GRN',
  3: 'StockRequest',
  5: 'PI',
  7: 'SO',
  8: 'Pick',
  9: 'Pack',
  11: 'Ship',
  12: 'Sale Invoice',
  13: 'CIR',
  14: 'RTV',
  15: 'STO',
  21: 'ASN',
  22: 'Job_Order',
} as const;

const sources = (...ids: (keyof typeof sourceNames)[]): readonly Choice[] =>
  ids.map((id) => ({ id, name: sourceNames[id] }));

/** The documents from which a new one of a kind may be made; 0 is none. Undefined is no choice. */
export const CREATE_USING: DocumentTable<readonly Choice[] | undefined> = {
  voucher_sales_order: sources(0, 1),
  voucher_GRN: sources(0, 1, 13, 11, 5, 22, 21),
  voucher_pick: sources(0, 7, 15, 14),
  voucher_pack: sources(0, 7, 15, 14, 8),
  voucher_putaway: sources(0, 2, 8),
  voucher_shipment: sources(0, 1, 7, 15, 14, 13, 8, 9),
  voucher_sto: sources(0, 3),
  voucher_purchase_order: sources(0, 3),
  voucher_rtv: sources(0, 1, 2, 5, 22),
  voucher_cir: sources(0, 7, 15, 2, 12),
  voucher_purchase_invoice: sources(0, 1, 2, 22),
  voucher_credit_note: sources(0, 13),
  voucher_purchase_indent: undefined,
  voucher_lead: undefined,
  voucher_outward_QC: undefined,
  voucher_sales_invoice: undefined,
  voucher_inward_QC: undefined,
  voucher_gate_entry: undefined,
  voucher_debit_note: undefined,
  voucher_cycle_count: undefined,
  voucher_asn: undefined,
  plm_job_order: undefined,
  plm_production_order: undefined,
};
