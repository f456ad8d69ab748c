/*
 * Runs a sale and its return through the real cart and checkout operations and compares stock and
 * the day's sales before and after. The steps build on each other: the refused payment must leave
 * the cart intact for the next one, and the return needs the order just made.
 */
import { BackendRequest } from '../../server/request';
import { openTenant, type Tenant } from '../../server/tenants';
import { dayStamp } from '../../server/time';
import { findSku, type Sku } from '../catalogue/products';
import { stockOf } from '../catalogue/stock';
import { salesOn, salesTotal } from '../home/salesData';
import { storeById } from '../organisation/data';
import { cartOperations } from './cart';
import { checkoutOperations } from './checkout';
import { ledgerOf } from './orders/data';
import { itemIdOf } from './products';

const scope = { tenant: openTenant('demo-pos-checkout') as Tenant };
const operations = { ...cartOperations, ...checkoutOperations };
/**
 * Carries the customer twice because checkout reads `customerid` and the cart reads `customer_id`.
 */
const till = { facility_row_id: 1, terminal_row_id: 11, customerid: 1, customer_id: 1, sales_person_row_id: 1 };
const call = (name: string, body: object) =>
  operations[name]?.(new BackendRequest(scope.tenant, undefined, '', { ...till, ...body }));

test('an order takes the cart and the stock and counts as a sale; a return gives both back', () => {
  // Holds the clock still, so that the sale and the figures fall on the same day even around
  // midnight.
  jest.useFakeTimers();
  const store = storeById(scope, 1);
  const cap = findSku(scope, 'DV1010-BLUE-OS') as Sku;
  // Reads both figures afresh at each call.
  const figures = () => [stockOf(scope, store, cap), salesTotal(salesOn(scope, store, dayStamp())).sales] as const;
  const [stock, sales] = figures();
  const pay = (cash_amount: number) =>
    call('insertposorder', {
      pos_order_status_id: 1,
      cash_amount,
      total_amount_paid: cash_amount,
      total_amount_to_be_paid: 599,
    });

  call('insert_pos_cart_item', { item_id: itemIdOf(store, cap) });
  // One hundredth short of 599.
  expect(() => pay(598.99)).toThrow('not fully paid');
  pay(600);
  expect(() => pay(600)).toThrow('The cart is empty');
  // The sale counts the 599 due, not the 600 handed over.
  expect(figures()).toEqual([stock - 1, sales + 599]);

  // New orders go to the end of the ledger, so the last is the one just paid.
  const order = ledgerOf(scope).orders.at(-1);
  const order_items = [{ id: order?.lines[0]?.id, order_quantity: 1 }];
  call('insertposreturn', { pos_order_row_id: order?.row_id, mode_of_return: 1, order_items });
  expect(figures()).toEqual([stock, sales]);
  jest.useRealTimers();
});
