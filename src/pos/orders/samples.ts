import { type DemoData, first, ignore, type Samples } from '@/testing/samples';
import { ledgerOf } from '../../../demo-server/modules/pos/orders/data';
import { orderStatuses } from '../../../demo-server/modules/pos/orders/ledger';
import { omniOrdersOf } from '../../../demo-server/modules/pos/orders/omni';
import * as responses from '../../../demo-server/modules/pos/orders/responses';
import { openTillPreset } from '../sampleTill';
import { omniDetail, omniRow, orderDetail, returnDetail } from './records';
import { withItemToggled } from './returns/returnCart';
import { type OrderScreens, orderScreens } from './screens';

/** Route parameters for an order of three lines, of which some has been returned. */
export function sampleOrder(data: DemoData) {
  const order = first(ledgerOf(data).orders, ({ lines }) => lines.length === 3 && lines.some((line) => line.returned));
  return { orderDetailsFromList: responses.listRow(order), orderDetails: orderDetail(responses.orderDetail(order)) };
}

function sampleReturn(data: DemoData) {
  const posReturn = first(ledgerOf(data).returns, ({ creditNote }) => creditNote);
  return {
    returnDetailsFromList: responses.listRow(posReturn),
    returnDetails: returnDetail(responses.returnDetail(posReturn)),
  };
}

function sampleOmniOrder(data: DemoData) {
  const { row, detail } = first(omniOrdersOf(data));
  return { omniOrderDetailsFromList: omniRow(row), omniOrderDetails: omniDetail(detail) };
}

const heldBill = (data: DemoData) =>
  responses.listRow(first(ledgerOf(data).orders, ({ status }) => status === orderStatuses.held));

/** Everything that is left of the sample order, chosen for return. */
export function returnCartPreset(data: DemoData) {
  const items = sampleOrder(data).orderDetails.order_items;
  return { pos: { POSReturnCartItemsData: items.reduce(withItemToggled, []) } };
}

const billLine = {
  guid_id: 'line-1',
  the_sku_image: '',
  the_sku_name: 'Slim chinos, Navy, M',
  the_sku: 'DV1003-NAVY-M',
  selling_price: 2249,
  discount: 250,
  quantity: 2,
};

export const samples: Samples<OrderScreens> = {
  table: orderScreens,
  app: 'pos',
  user: 'manager',
  preset: openTillPreset,
  screens: {
    POSOrderList: [
      { main: true, params: { flag: 'order' } },
      { name: 'returns', params: { flag: 'return' } },
      { name: 'held', params: { flag: 'holdBill' } },
      { name: 'omni', params: { flag: 'omniOrder' } },
      { name: 'omni-returns', params: { flag: 'omniReturn' } },
      { name: 'credit', params: { flag: 'creditBill' } },
    ],
    POSOrderListFilter: { params: { filterCallBack: ignore } },
    POSOrderDetails: [
      { main: true, params: (data) => ({ flag: 'order', ...sampleOrder(data) }) },
      { name: 'return', params: (data) => ({ flag: 'return', ...sampleReturn(data) }) },
      { name: 'held', params: (data) => ({ flag: 'holdBill', holdBillDetailsFromList: heldBill(data) }) },
      { name: 'omni', params: (data) => ({ flag: 'omniOrder', ...sampleOmniOrder(data) }) },
    ],
    POSOrderItemList: [
      { main: true, params: (data) => ({ flag: 'order', orderItemsType: 'return', ...sampleOrder(data) }) },
      { name: 'return', params: (data) => ({ flag: 'return', ...sampleReturn(data) }) },
      { name: 'omni', params: (data) => ({ flag: 'omniOrder', ...sampleOmniOrder(data) }) },
      {
        name: 'omni-choice',
        params: (data) => ({ flag: 'omniOrder', orderItemsType: 'return', ...sampleOmniOrder(data) }),
      },
    ],
    POSReturnCheckOut: [
      { name: 'empty', params: sampleOrder },
      { main: true, params: sampleOrder, preset: returnCartPreset },
    ],
    POSCart: [
      {},
      { name: 'filled', preset: () => ({ pos: { POSCartItemsData: [billLine] } }) },
      {
        name: 'return',
        params: (data) => ({ params: { flag: 'return', dataRow: sampleOrder(data).orderDetailsFromList } }),
      },
    ],
  },
};
