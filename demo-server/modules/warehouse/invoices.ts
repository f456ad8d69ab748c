/*
 * Presents a document's amounts as an order summary and as a PDF invoice. Both take their totals
 * from `documentAmounts` and their parties from `partiesOf`, so they agree with each other, and
 * both are reached through `requestedDocument`, which refuses a guid of another voucher type.
 */
import { type PdfLine, pdf } from '../../server/pdf';
import type { BackendRequest, Operations } from '../../server/request';
import { file } from '../../server/responses';
import { documentAmounts, lineAmounts } from './amounts';
import { requestedDocument, type WarehouseDocument } from './data';
import { partiesOf } from './headers';

/** Tax is split between the state and the centre, unless the goods cross a state border. */
function summaryOf(request: BackendRequest, document: WarehouseDocument) {
  const { origin, destination } = partiesOf(request, document);
  const { taxable, tax, shipping, charges, discount, net } = documentAmounts(document);
  // When either end is unknown, the goods count as staying within the state. A tax of 90 is then
  // reported as 45 and 45, and as a single 90 across a border.
  const isInterstate = origin && destination && origin.address.state !== destination.address.state;
  return {
    total_net_amount: net,
    total_taxable_amount: taxable,
    total_sgst_amount: isInterstate ? 0 : tax / 2,
    total_cgst_amount: isInterstate ? 0 : tax / 2,
    total_igst_amount: isInterstate ? tax : 0,
    shipping_charges: shipping,
    total_additional_charges: charges,
    total_discount_amount: discount,
  };
}

function invoiceLines(request: BackendRequest, document: WarehouseDocument): PdfLine[] {
  const { partner, origin, destination } = partiesOf(request, document);
  const { taxable, tax, shipping, charges, discount, net } = documentAmounts(document);
  // The order of these keys is the order of the printed totals. The discount is printed as a
  // positive sum, although the total has it deducted.
  const totals = { Taxable: taxable, Tax: tax, Shipping: shipping, Charges: charges, Discount: discount, Total: net };
  return [
    `Date: ${document.createdAt.slice(0, 10)}`,
    `Partner: ${partner?.name ?? '-'}`,
    `From: ${origin?.name ?? '-'}`,
    `To: ${destination?.name ?? '-'}`,
    '',
    ['SKU', 'Quantity', 'Price', 'Tax', 'Amount'],
    ...document.lines.map((line) => {
      const amounts = lineAmounts(document, line);
      // The cells follow the column headings above, so both must change together.
      return [line.sku.code, line.ordered, ...[amounts.price, amounts.tax, amounts.net].map((sum) => sum.toFixed(2))];
    }),
    '',
    ...Object.entries(totals).map(([label, amount]) => [label, amount.toFixed(2)]),
  ];
}

export const invoiceOperations: Operations = {
  BringOrderSummaryDetailsById: (request) => summaryOf(request, requestedDocument(request)),
  order_item_dynamic_pdf_by_id(request) {
    const document = requestedDocument(request);
    const number = document.header.voucher_number;
    return file(`${number}.pdf`, pdf(`Invoice ${number}`, invoiceLines(request, document)));
  },
};
