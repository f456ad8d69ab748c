/*
 * Renders an order or a return as a PDF file with items, taxes and total. Both kinds are brought
 * to pairs of an order line and a quantity, which one shared layout then prints. Amounts use the
 * unit price after the bill's discount.
 */
import { times } from '../../../../src/core/values/money';
import { sumOf } from '../../../server/amounts';
import { pdf } from '../../../server/pdf';
import { file } from '../../../server/responses';
import type { PosOrder, PosReturn } from './ledger';
import { gstNumber, orderOf, taxBreakup } from './responses';

/**
 * A return has no store or customer of its own, so both come from the order behind it.
 */
function documentPdf(title: string, document: PosOrder | PosReturn, lines: PosReturn['lines'], notes: string[] = []) {
  const { store, customer } = orderOf(document);
  const taxes = lines.map(({ line, quantity }) => taxBreakup(line, quantity));
  // The total is the document's own, not the sum of the printed lines. Three units at 66.66 print
  // as 199.98 under a total of 200.
  const totals = {
    Taxable: sumOf(taxes, ({ taxable_price }) => taxable_price),
    CGST: sumOf(taxes, ({ cgst_amount }) => cgst_amount),
    SGST: sumOf(taxes, ({ sgst_amount }) => sgst_amount),
    Total: document.total,
  };
  const content = pdf(`${title} ${document.number}`, [
    `${store.name}, GSTIN ${gstNumber}`,
    `Date: ${document.createdAt}`,
    `Customer: ${customer.name}, ${customer.phone}`,
    ...notes,
    '',
    ['Item', 'Quantity', 'Price', 'Amount'],
    ...lines.map(({ line: { sku, paidPrice }, quantity }) => [
      sku.name,
      quantity,
      paidPrice.toFixed(2),
      times(paidPrice, quantity).toFixed(2),
    ]),
    '',
    ...Object.entries(totals).map(([label, amount]) => [label, amount.toFixed(2)]),
  ]);
  return file(`${document.number}.pdf`, content);
}

/**
 * Prints the quantities sold, whatever has been returned since.
 */
export const orderPdf = (order: PosOrder) =>
  documentPdf(
    'Invoice',
    order,
    order.lines.map((line) => ({ line, quantity: line.quantity })),
  );

/**
 * Its lines already pair an order line with the returned quantity, so only those units are taxed
 * and listed.
 */
export const returnPdf = (posReturn: PosReturn) =>
  documentPdf('Return', posReturn, posReturn.lines, [
    `Invoice: ${posReturn.order.number}`,
    `Refund: ${posReturn.creditNote ? `credit note ${posReturn.creditNote.number}` : 'cash'}`,
  ]);
