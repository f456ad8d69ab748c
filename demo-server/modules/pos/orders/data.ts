/*
 * Fills a ledger with past bills for the first two stores, so that there is history to show before
 * the first sale. It goes through the ledger's own methods, which number the bills and apply the
 * same rules as live sales and returns. Stock is left alone.
 */
import dayjs from 'dayjs';
import { moduleData } from '../../../server/module';
import { timeStamp } from '../../../server/time';
import { catalogueOf } from '../../catalogue/products';
import { organisationOf } from '../../organisation/data';
import { customersOf } from '../../records/customers';
import { Ledger, orderStatuses, returnModes } from './ledger';

/** Of each store, one a day up to yesterday; the last two are held. */
const billsPerStore = 28;

/** By the bill's position. The first return makes "CN-3001", the first customer's credit note. */
const refunds: Record<number, number> = { 20: returnModes.creditNote, 23: returnModes.cash };

/**
 * Bills are added store by store, so the second store's numbers start at 1029, after the first
 * one's 28.
 */
export const ledgerOf = moduleData(181, (random, scope) => {
  const ledger = new Ledger(random);
  const { products } = catalogueOf(scope);
  const customers = customersOf(scope).slice(0, 10);

  for (const store of organisationOf(scope).stores.slice(0, 2)) {
    for (let position = 0; position < billsPerStore; position++) {
      // Position 0 lies 28 days back and position 27 is yesterday.
      const day = dayjs().subtract(billsPerStore - position, 'day');
      const time = day.hour(random.between(10, 19)).minute(random.between(0, 59)).second(random.between(0, 59));
      // Picks one to three products; the set drops repeats, so a bill may have fewer lines.
      const bought = new Set(Array.from({ length: 1 + (position % 3) }, () => random.pick(products)));
      const order = ledger.addOrder({
        store,
        customer: customers[position % customers.length] ?? random.pick(customers),
        lines: [...bought].map(({ skus, price }) => ({
          sku: random.pick(skus),
          quantity: random.between(1, 3),
          price,
        })),
        status: position < billsPerStore - 2 ? orderStatuses.placed : orderStatuses.held,
        createdAt: timeStamp(time),
      });
      // Both positions lie below 26, where bills are placed; the ledger refuses returns of held
      // ones.
      const mode = refunds[position];
      if (mode) {
        const lines = order.lines.slice(0, 1).map(({ id }) => ({ id, quantity: 1 }));
        // Bills are made no later than the hour of 19, so a return two hours on stays within the
        // same day.
        ledger.addReturn(order, { mode, lines, createdAt: timeStamp(time.add(2, 'hour')) });
      }
    }
  }
  return ledger;
});
