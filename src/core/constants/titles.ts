import { type DocumentTable, rowOf } from './documentTable';

type DocumentTitle = {
  /** Its name in `Titles`. */
  key?: string;
  /** The title of its list. */
  list: string;
  /** The short title, for editors. */
  add: string;
};

const documentTitles: DocumentTable<DocumentTitle | undefined> & { voucher_direct: DocumentTitle } = {
  voucher_direct: { list: '', add: 'Direct' },
  voucher_purchase_order: { key: 'poList', list: 'PO', add: 'PO' },
  voucher_GRN: { key: 'grnList', list: 'GRN', add: 'GRN' },
  voucher_purchase_indent: { key: 'pIndentList', list: 'Purchase Indent', add: 'Purchase Indent' },
  voucher_lead: { key: 'leadList', list: 'Lead', add: 'Lead' },
  voucher_purchase_invoice: { key: 'pInvoiceList', list: 'Purchase Invoice', add: 'Purchase Invoice' },
  voucher_putaway: { key: 'putawayList', list: 'Putaway', add: 'Putaway' },
  voucher_sales_order: { key: 'soList', list: 'Sale Order', add: 'SO' },
  voucher_pick: { key: 'pickList', list: 'Pick', add: 'Pick' },
  voucher_pack: { key: 'packList', list: 'Pack', add: 'Pack' },
  voucher_outward_QC: { key: 'oqcList', list: 'Outward QC', add: 'Outward QC' },
  voucher_shipment: { key: 'shipmentList', list: 'Shipment', add: 'Ship' },
  voucher_sales_invoice: { key: 'sInvoiceList', list: 'SInvoice', add: 'Sales Invoice' },
  voucher_cir: { key: 'cirList', list: 'CIR', add: 'CIR' },
  voucher_rtv: { key: 'rtvList', list: 'RTV', add: 'RTV' },
  voucher_sto: { key: 'stoList', list: 'STO', add: 'STO' },
  voucher_inward_QC: { key: 'iqcList', list: 'Inward QC', add: 'Inward QC' },
  voucher_gate_entry: { key: 'gateEntryList', list: 'Gate Entry', add: 'Gate Entry' },
  voucher_credit_note: { key: 'cnList', list: 'CN', add: 'CN' },
  voucher_debit_note: { key: 'dnList', list: 'DN', add: 'DN' },
  voucher_cycle_count: { key: 'ccList', list: 'CC', add: 'Cycle Count' },
  voucher_asn: { key: 'asnList', list: 'ASN', add: 'ASN' },
  plm_job_order: undefined,
  plm_production_order: undefined,
};

/** The titles of the document lists. */
export const Titles: Readonly<Record<string, string>> = Object.fromEntries(
  Object.values(documentTitles).flatMap((title) => (title?.key ? [[title.key, title.list]] : [])),
);

/** A document type's list title, or its short one for editors; "" without one. */
export function GetPageTitle(kind: 'list' | 'add', voucherType: number): string {
  return rowOf(documentTitles, voucherType)?.[kind] ?? '';
}
