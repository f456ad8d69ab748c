/*
 * Checks through the real status operation which documents move stock, when, and what happens if
 * there is too little. Each case opens its own tenant copy, marks three units as scanned and
 * compares the stock before and after.
 */
import { BackendRequest } from '../../server/request';
import { openTenant, type Tenant } from '../../server/tenants';
import { type Facility, facilitiesOf } from '../catalogue/facilities';
import { moveStock, stockOf } from '../catalogue/stock';
import { findDocument, type Line } from './data';
import { statusOperations } from './statuses';

const [approved, completed] = [2, 10];

/** A document in a fresh tenant copy, with three units scanned on its first line. */
function openDocument(number: string, copy = number) {
  // The tenant is named after the copy, so the two tests that use SHIP-1001 need different names
  // or they would share stock and status.
  const scope = { tenant: openTenant(`demo-wms-${copy}`) as Tenant };
  const { header, lines } = findDocument(scope, number);
  const line = Object.assign(lines[0] as Line, { done: 3 });
  const warehouse = facilitiesOf(scope).warehouses[0] as Facility;
  const key = { voucher_type: header.voucher_type, voucher_guid: header.guid_id };
  return {
    header,
    // Reads the stock anew at each call, so a test can compare it over time.
    stock: () => stockOf(scope, warehouse, line.sku),
    writeOff: (quantity: number) => moveStock(scope, { from: warehouse }, [{ sku: line.sku, quantity }]),
    moveTo: (voucher_status: number) =>
      statusOperations.update_voucher_status?.(
        new BackendRequest(scope.tenant, undefined, '', { ...key, voucher_status }),
      ),
  };
}

test.each([
  ['GRN-1001', 3],
  ['SHIP-1001', -3],
  ['PO-1044', 0],
  ['PICK-1001', 0],
])("completing %s changes the warehouse's stock by %i, once", (number, change) => {
  const { stock, moveTo } = openDocument(number);
  const before = stock();
  moveTo(approved);
  expect(stock()).toBe(before);
  moveTo(completed);
  // A completed document has no next status, so the second attempt is refused before any goods are
  // booked again.
  expect(() => moveTo(completed)).toThrow('cannot move');
  expect(stock()).toBe(before + change);
});

test('a shipment of more than is in stock stays approved', () => {
  const { header, stock, writeOff, moveTo } = openDocument('SHIP-1001', 'short');
  // Leaves two units for a shipment of three.
  writeOff(stock() - 2);
  moveTo(approved);
  expect(() => moveTo(completed)).toThrow('has only 2');
  // The status is unchanged because stock is booked before the status is set.
  expect([header.voucher_status, stock()]).toEqual([approved, 2]);
});
