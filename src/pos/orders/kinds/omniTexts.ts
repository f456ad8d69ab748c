import { dateTimeText } from '@/core/values/dates';
import { sum } from '@/core/values/money';
import { amountText, GetRoundOffValue } from '@/core/values/numbers';
import type { BadgeProps } from '@/core/widgets/Badge';
import { orderItem } from '../../lines';
import type { OmniOrderDetail, OmniOrderLine, OmniOrderRow } from '../records';
import {
  bandDate,
  type CardTexts,
  codes,
  detailsDate,
  type ItemTexts,
  type Labelled,
  type SummaryTexts,
} from './texts';

/** The `order_status_id` at which the package can be updated. */
const packageStatus = 3;
/** The `back_order_status_id` of a back order whose stock has arrived. */
const stockReceived = 4;

const isBackOrder = ({ back_order_status_id: status }: OmniOrderRow) => status > 0 && status !== stockReceived;
const hasStockArrived = (row: OmniOrderRow) => row.back_order_status_id === stockReceived;

/** The backend sends no third measure. */
const dimensions = ({ height, width }: OmniOrderRow) => `${GetRoundOffValue(height)} x ${GetRoundOffValue(width)} CM`;

/** The backend sends no weight but the volumetric one. */
const enteredWeight = '-';

const joined = (separator: string, parts: (string | undefined)[]) => parts.filter(Boolean).join(separator);

function allocationName(lines: readonly OmniOrderLine[]) {
  const isAllocated = (line: OmniOrderLine) => line.row_id !== 0;
  const isMatched = (line: OmniOrderLine) => line.product_row_id !== 0;
  if (lines.every(isAllocated)) return 'Allocated';
  if (lines.some(isAllocated) && lines.every(isMatched)) return 'Partially Allocated';
  return lines.some(isMatched) ? 'Un Allocated' : 'UnFulfillable';
}

function omniBadges(row: OmniOrderRow) {
  const badges: BadgeProps[] = [
    { text: allocationName(row.orderitems), tone: 'brand' },
    { text: isBackOrder(row) ? 'Back Order' : '', tone: 'danger' },
    { text: hasStockArrived(row) ? 'Stock Recieved' : '', tone: 'good' },
    { text: joined(' · ', [row.payment_method, row.payment_gateway, row.financial_status]), tone: 'warning' },
  ];
  return badges.filter(({ text }) => text);
}

export const omniCard = (row: OmniOrderRow): CardTexts => ({
  title: row.channel_order_id,
  date: dateTimeText(row.created_on),
  badges: omniBadges(row),
  rows: [
    [['Channel Order No:', row.channel_order_number]],
    [['Omni store:', row.channel_code]],
    [['Customer:', row.customer_name]],
    [
      ['City:', joined(' - ', [row.customer_city, row.pincode])],
      ['Phone:', row.phone_number],
    ],
    [['Ship by:', dateTimeText(row.fulfill_by)]],
    [
      ['Dimensions:', dimensions(row)],
      ['Volumetric:', GetRoundOffValue(row.volumetric_weight)],
      ['Entered:', enteredWeight],
    ],
    [
      ['Qty:', sum(row.orderitems.map(({ quantity }) => quantity))],
      ['Total:', amountText(row.order_total, row.currency_symbol)],
    ],
  ],
});

export function omniSummary(row: OmniOrderRow, detail: OmniOrderDetail | undefined, currency: string): SummaryTexts {
  const to = detail?.shipping_address;
  const number = detail?.channel_order_id || row.channel_order_id;
  const payment = ['Payment Method : ', detail?.payment_method ?? ''] as const;
  const shipment: Labelled[] = [
    ['AWB : ', row.tracking_number],
    ['Logistics : ', row.shipping_provider],
  ];
  const reference = row.back_order_status_id !== 0 && row.reference_order_number;
  return {
    band: [
      ['Number : ', number],
      ['Amount : ', amountText(detail?.final_total, currency)],
      ['Raised on : ', bandDate(detail?.order_date)],
      payment,
    ],
    action: row.order_status_id === packageStatus ? 'Update Package Info' : undefined,
    reference: reference ? ` Ref Order No.${reference}` : undefined,
    details: [
      ['Order No. : ', number],
      ['Raised On : ', detailsDate(detail?.order_date)],
      ['Ship Date : ', detailsDate(detail?.fullfillment_sla)],
      ['Omni store : ', row.channel_code],
      ['Channel Name : ', row.channel_name],
      ['Channel order no. : ', detail?.channel_order_number ?? ''],
      payment,
      ['Payment gateway : ', row.payment_gateway],
      ['Finance Status : ', row.financial_status],
      ['Customer : ', joined(',', [to?.full_name, to?.phone_number, to?.email])],
      ['Ship Address : ', joined(',', [to?.address1, to?.address2, to?.city, to?.state, to?.pincode])],
      ['Back Order : ', isBackOrder(row) ? 'YES' : 'NO'],
      ['Stock Recieved : ', hasStockArrived(row) ? 'YES' : 'NO'],
      ['Dimensions : ', dimensions(row)],
      ['Volumetric : ', GetRoundOffValue(row.volumetric_weight)],
      ['Entered : ', enteredWeight],
      ...(row.shipping_provider ? shipment : []),
      ['Msg : ', row.gift_card_number],
    ],
  };
}

/** An unallocated line has no id of its own, so its position serves as one. */
const asOrderItem = (line: OmniOrderLine, position: number) =>
  orderItem({
    id: position,
    item_name: line.product_name,
    item_sku: line.sku,
    the_sku: line.sku,
    image_url: line.image_url,
    selling_price: line.unit_price,
    effective_selling_price: line.unit_price,
    item_available_quantity: line.order_quantity,
  });

export const omniItems = ({ orderitems }: OmniOrderDetail, currency: string): ItemTexts[] =>
  orderitems.map((item, position) => ({
    title: item.product_name,
    picture: item.image_url,
    rows: [
      [codes(item.sku, item.hsn_code)],
      [
        ['MRP:', amountText(item.sku_mrp, currency)],
        ['Price:', amountText(item.unit_price, currency)],
        ['Dic.:', amountText(item.discount, currency)],
      ],
      [
        ['Qty:', item.order_quantity],
        ['Total:', amountText(item.sub_total, currency)],
      ],
    ],
    orderItem: asOrderItem(item, position),
  }));
