/*
 * Works out the money of a document from its lines and the charges in its header.
 * `documentAmounts` prices each line through `lineAmounts`, adds up the results and then applies
 * shipping, charges and discount, which carry no tax of their own.
 */
import { EnumTypes } from '../../../src/core/constants/enums';
import { rounded, sumOf } from '../../server/amounts';
import type { Line, WarehouseDocument } from './data';

const { VOUCHER_TYPE } = EnumTypes;

/** These are valued at cost, all others at the wholesale price. */
const purchases: number[] = [
  VOUCHER_TYPE.voucher_purchase_order,
  VOUCHER_TYPE.voucher_purchase_invoice,
  VOUCHER_TYPE.voucher_GRN,
  VOUCHER_TYPE.voucher_rtv,
  VOUCHER_TYPE.voucher_debit_note,
];

const percentKind = 2;

/** `price` is that of one unit before tax. */
export function lineAmounts({ header }: WarehouseDocument, { sku: { product }, ordered, price: agreed }: Line) {
  // An agreed price of 0 stands, because only null or undefined falls through to the usual price.
  const price = agreed ?? (purchases.includes(header.voucher_type) ? product.cost : product.wholesalePrice);
  const taxable = price * ordered;
  const tax = rounded((taxable * product.taxPercent) / 100);
  return { price, taxable, tax, net: rounded(taxable + tax) };
}

export function documentAmounts(document: WarehouseDocument) {
  const { header } = document;
  const lines = document.lines.map((line) => lineAmounts(document, line));
  const taxable = sumOf(lines, (line) => line.taxable);
  const tax = rounded(sumOf(lines, (line) => line.tax));
  // Missing or non-numeric values count as 0. With 2000 taxable, a value of 10 gives 200 as a
  // percentage and 10 as a plain sum.
  const charge = (value: unknown, kind?: unknown) =>
    rounded((Number(value) || 0) * (kind === percentKind ? taxable / 100 : 1));
  const shipping = charge(header.shipping_charges);
  const charges = charge(header.additional_charges, header.additional_charges_by);
  const discount = charge(header.additional_discounts, header.discountsby);
  return { taxable, tax, shipping, charges, discount, net: rounded(taxable + tax + shipping + charges - discount) };
}
