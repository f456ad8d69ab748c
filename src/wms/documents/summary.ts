import { post } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import * as s from '@/core/values/shape';
import type { DocumentKey } from './header';

const voucherSummary = s.record({
  total_net_amount: s.number,
  total_taxable_amount: s.number,
  total_sgst_amount: s.number,
  total_cgst_amount: s.number,
  total_igst_amount: s.number,
  shipping_charges: s.number,
  total_additional_charges: s.number,
  total_discount_amount: s.number,
});

/** The money totals of a document. */
export type VoucherSummary = s.Of<typeof voucherSummary>;

export const loadSummary = (key: DocumentKey) => post('BringOrderSummaryDetailsById', key, envelope(voucherSummary));

const amounts: [label: string, field: keyof VoucherSummary][] = [
  ['Taxable Amount', 'total_taxable_amount'],
  ['SGST', 'total_sgst_amount'],
  ['CGST', 'total_cgst_amount'],
  ['IGST', 'total_igst_amount'],
  ['Shipping Charges', 'shipping_charges'],
  ['Additional Charges', 'total_additional_charges'],
  ['Additional Discount', 'total_discount_amount'],
  ['Total', 'total_net_amount'],
];

export const amountRows = (summary: VoucherSummary | undefined, format: (amount?: number) => string) =>
  amounts.map(([label, field]) => [label, format(summary?.[field])] as const);
