/*
 * Checks the ledger's arithmetic and refusals on a sale whose discount doesn't divide evenly. Each
 * test starts with a new ledger, so the first line has id 1 and the first credit note is
 * "CN-3001".
 */
import { createRandom } from '../../../server/random';
import { openTenant, type Tenant } from '../../../server/tenants';
import { findSku, type Sku } from '../../catalogue/products';
import { organisationOf, type Store } from '../../organisation/data';
import { Ledger, returnModes } from './ledger';

const scope = { tenant: openTenant('demo-pos') as Tenant };

/** Three units at 100, sold for 200 after a promotion. */
function discountedSale() {
  const ledger = new Ledger(createRandom(1));
  const order = ledger.addOrder({
    store: organisationOf(scope).stores[0] as Store,
    customer: { id: 1, name: 'Aisha', phone: '1' },
    lines: [{ sku: findSku(scope, 'DV1001-BLUE-S') as Sku, quantity: 3, price: 100 }],
    total: 200,
  });
  // Refunds to a credit note, which the second test then spends.
  const giveBack = (quantity: number) =>
    ledger.addReturn(order, { mode: returnModes.creditNote, lines: [{ id: 1, quantity }] });
  return { ledger, giveBack };
}

test('returns never refund more units or more money than were sold', () => {
  const { giveBack } = discountedSale();
  // 200 of 300 makes 66.66 a unit after rounding down, so two units give 133.32.
  expect(giveBack(2).total).toBe(133.32);
  expect(() => giveBack(2)).toThrow('Only 1 of DV1001-BLUE-S can be returned');
  // Together 199.98, just under the 200 paid; the refused return in between has used up nothing.
  expect(giveBack(1).total).toBe(66.66);
});

test('a credit note is spent in parts, by its own customer', () => {
  const { ledger, giveBack } = discountedSale();
  giveBack(1);
  expect(() => ledger.usableCreditNote(2, 'CN-3001')).toThrow('no such credit note');
  // Lower case is accepted.
  const note = ledger.usableCreditNote(1, 'cn-3001');
  ledger.spendCreditNote(note, 60);
  // 66.66 less 60 leaves 6.66, and the refused 7 doesn't change that.
  expect(() => ledger.spendCreditNote(note, 7)).toThrow('Only 6.66 is left');
  ledger.spendCreditNote(note, 6.66);
  expect(() => ledger.usableCreditNote(1, 'CN-3001')).toThrow('has been spent');
});
