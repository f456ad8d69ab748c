/*
 * Checks the weekly top sellers against a real ledger: a huge order must put its style first, and
 * returning all of it must restore the former leader. The ranking is therefore read three times
 * from the same tenant, around the two ledger entries.
 */
import dayjs from 'dayjs';
import { BackendRequest, type Operation } from '../../server/request';
import { openTenant, type Tenant } from '../../server/tenants';
import { timeStamp } from '../../server/time';
import { findSku, type Sku } from '../catalogue/products';
import { storeById } from '../organisation/data';
import { ledgerOf } from '../pos/orders/data';
import { returnModes } from '../pos/orders/ledger';
import { topSellingOperations } from './topSelling';

test("the top sellers count the till's lines, less their returns", () => {
  const scope = { tenant: openTenant('demo-bpm-top') as Tenant };
  const store = storeById(scope, 1);
  const request = new BackendRequest(scope.tenant, undefined, store.guid_id, {});
  const top = topSellingOperations.get_last_week_top_ten_styles as Operation;
  const best = () => (top(request) as { styles: object[] }).styles[0];
  const before = best();

  // The order is dated a week back because the operation leaves out the current week.
  const createdAt = timeStamp(dayjs().subtract(1, 'week'));
  const order = ledgerOf(scope).addOrder({
    store,
    customer: { id: 1, name: 'Ann', phone: '1' },
    lines: [{ sku: findSku(scope, 'DV1010-RED-OS') as Sku, quantity: 500, price: 599 }],
    createdAt,
  });
  expect(best()).toMatchObject({ item_style_name: 'Baseball cap', item_color: 'Red' });

  // The return reuses the order's lines and date, so that both fall in the same period and cancel
  // out.
  ledgerOf(scope).addReturn(order, { mode: returnModes.cash, lines: order.lines, createdAt });
  expect(best()).toEqual(before);
});
