import { dateTimeText } from '@/core/values/dates';
import { times } from '@/core/values/money';
import { amountText, GetRoundOffValue } from '@/core/values/numbers';
import { withCode } from '@/core/values/withCode';
import type { POSOrderDetail, POSOrderRow, POSReturnDetail } from '../records';
import {
  bandDate,
  type CardTexts,
  codes,
  detailsDate,
  type ItemTexts,
  type Labelled,
  type SummaryTexts,
} from './texts';

export const storeCard = (row: POSOrderRow, currency: string): CardTexts => ({
  title: row.pos_invoicenumber,
  date: dateTimeText(row.created_on_utc),
  rows: [
    [
      ['', row.the_facility_name],
      ['Qty:', GetRoundOffValue(row.pos_orderquantity)],
    ],
    [
      ['Customer:', row.the_customer_name],
      ['Total:', amountText(row.pos_ordertotal, currency)],
    ],
  ],
});

const band = (row: POSOrderRow, currency: string, payment: SummaryTexts['band'] = []): SummaryTexts['band'] => [
  ['Number : ', row.pos_invoicenumber],
  ['Amount : ', amountText(row.pos_ordertotal, currency)],
  ...payment,
  ['Raised on : ', bandDate(row.created_on_utc)],
];

const identity = (row: POSOrderRow, phone = '', name = ''): Labelled[] => [
  ['Order No. : ', row.pos_invoicenumber],
  ['Raised On : ', detailsDate(row.created_on_utc)],
  ['Customer : ', withCode(phone, name)],
];

export const orderSummary = (row: POSOrderRow, detail: POSOrderDetail | undefined, currency: string): SummaryTexts => ({
  band: band(row, currency),
  details: [...identity(row, detail?.customerphone, detail?.customer_name), ['Facility : ', row.the_facility_name]],
});

export function returnSummary(row: POSOrderRow, detail: POSReturnDetail | undefined, currency: string): SummaryTexts {
  const credit = detail?.Creditdueamount ?? 0;
  return {
    band: band(
      row,
      currency,
      credit > 0 ? [['Payment Mode : ', `Credit Note of ${amountText(credit, currency)}`]] : [],
    ),
    details: [
      ...identity(row, detail?.CustomerPhone, detail?.CustomerName),
      ['GSTNumber : ', detail?.GSTNumber ?? ''],
      ['InvoiceDate : ', detailsDate(detail?.InvoiceDate)],
      ['InvoiceNumber : ', detail?.InvoiceNumber ?? ''],
      ...(credit > 0 ? [['Credit Note : ', amountText(credit, currency)] as const] : []),
    ],
  };
}

export const orderItems = ({ order_items }: POSOrderDetail, currency: string): ItemTexts[] =>
  order_items.map((item) => ({
    title: item.item_name,
    picture: item.image_url,
    rows: [
      [codes(item.item_sku, item.item_ean_code)],
      [
        ['Dic.:', amountText(item.item_discount, currency, 'bare')],
        ['Cash Dic.:', amountText(item.item_cash_discount, currency, 'bare')],
      ],
      [
        ['UOM:', item.item_uom],
        ['MRP:', amountText(item.mrp, currency)],
        ['Price:', amountText(item.selling_price, currency)],
      ],
      [
        ['Qty:', item.item_available_quantity],
        ['Tax Amt.:', amountText(item.effective_selling_price, currency)],
        ['Total:', amountText(times(item.effective_selling_price, item.item_available_quantity), currency)],
      ],
    ],
    orderItem: item,
  }));

export const returnItems = ({ BarcodeItems }: POSReturnDetail, currency: string): ItemTexts[] =>
  BarcodeItems.map((item) => ({
    title: item.Name,
    picture: item.image_url,
    rows: [
      [codes(item.ItemSKU, item.ItemCode)],
      [
        ['Qty:', item.Quantity],
        ['Price:', amountText(item.UnitPrice, currency, 'bare')],
        ['Tax Amt.:', amountText(item.effective_selling_price, currency)],
        ['Tol Amt.:', amountText(item.NetAmount, currency)],
      ],
    ],
  }));
