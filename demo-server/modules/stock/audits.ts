import dayjs from 'dayjs';
import type { EnumTypes } from '../../../src/core/constants/enums';
import { moduleData } from '../../server/module';
import { timeStamp } from '../../server/time';
import { catalogueOf, categories, type Sku } from '../catalogue/products';
import { stockOf } from '../catalogue/stock';
import { organisationOf, type Store } from '../organisation/data';

type AuditStatus = Exclude<keyof typeof EnumTypes.STOCK_AUDIT_STATUS, 'All'>;

/** A cycle count of one store. */
export type Audit = {
  row_id: number;
  guid_id: string;
  number: string;
  name: string;
  store: Store;
  status: AuditStatus;
  created: string;
  /** The SKUs to count. A line's system quantity is the store's current stock. */
  lines: { sku: Sku; counted: number }[];
};

const days = 36;

/** The statuses of the newest audits. Older ones have updated the stock or expired. */
const recent: AuditStatus[] = [
  'Pending',
  'ScanInProcess',
  'Pending',
  'Completed',
  'ScanInProcess',
  'Completed',
  'Completed',
  'Pending',
];

/** One audit a day, newest first, each of one category. The recent ones are in the demo manager's store. */
export const auditsOf = moduleData(80, (random, scope) => {
  const { stores } = organisationOf(scope);
  return Array.from({ length: days }, (_, age): Audit => {
    const row_id = days - age;
    const status = recent[age] ?? (age % 4 === 0 ? 'Expired' : 'Stock_Updated');
    const store = random.pick(age < recent.length ? stores.slice(0, 1) : stores);
    const category = random.pick(categories);
    const skus = catalogueOf(scope).skus.filter(({ product }) => product.category === category);

    function countOf(sku: Sku, position: number) {
      const inStock = stockOf(scope, store, sku);
      if (status === 'Stock_Updated') return inStock;
      const isScanned = status === 'Completed' || (status !== 'Pending' && position < skus.length / 2);
      return isScanned ? Math.max(inStock - random.pick([0, 0, 0, 1, 2]), 0) : 0;
    }

    return {
      row_id,
      guid_id: random.guid(),
      number: `SA-${1000 + row_id}`,
      name: `${category.name}, ${store.name}`,
      store,
      status,
      created: timeStamp(dayjs().startOf('day').subtract(age, 'day').add(random.between(480, 600), 'minute')),
      lines: skus.map((sku, position) => ({ sku, counted: countOf(sku, position) })),
    };
  });
});
