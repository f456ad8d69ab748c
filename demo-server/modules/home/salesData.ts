import dayjs, { type Dayjs } from 'dayjs';
import { moduleData, type TenantScope } from '../../server/module';
import { createRandom } from '../../server/random';
import { dayStamp } from '../../server/time';
import type { Store } from '../organisation/data';
import { ledgerOf } from '../pos/orders/data';
import { orderStatuses } from '../pos/orders/ledger';

/** A store's sales in one hour. */
type SalesHour = { hour: number; sales: number; target: number; bills: number; visitors: number };

const opening = 10;
/** How busy each hour is, from opening to closing. */
const footfall = [4, 6, 8, 9, 7, 6, 7, 10, 13, 14, 11, 5];

/** The seeded sales stop when a tenant copy is first used, so that from then on only the till changes the figures. */
const seededUntil = moduleData(0, () => dayjs());

/** That day ends at that hour, except in the morning, when it is a full day so that charts aren't empty. */
function hoursOn(day: string, until: Dayjs) {
  const isCut = day === dayStamp(until) && until.hour() > opening + 1;
  return isCut ? footfall.slice(0, until.hour() - opening) : footfall;
}

/** A store's paid bills and its returns of one day at the till. A return has negative amounts and is no bill. */
export function tillEntries(scope: TenantScope, store: Store, day: string) {
  const { orders, returns } = ledgerOf(scope);
  const bills = orders
    .filter(
      (order) =>
        order.store.row_id === store.row_id && order.createdAt.startsWith(day) && order.status === orderStatuses.placed,
    )
    .map(({ createdAt, total, lines }) => ({ createdAt, total, bills: 1, lines }));
  const refunds = returns
    .filter(({ order, createdAt }) => order.store.row_id === store.row_id && createdAt.startsWith(day))
    .map(({ createdAt, total, lines }) => ({
      createdAt,
      total: -total,
      bills: 0,
      lines: lines.map(({ line, quantity }) => ({ ...line, quantity: -quantity })),
    }));
  return [...bills, ...refunds];
}

/** The seeded sales plus the till's, which count towards the nearest of the day's hours. */
export function salesOn(scope: TenantScope, store: Store, day: string): SalesHour[] {
  const hours = seededSales(scope, store, day);
  for (const { createdAt, total, bills } of tillEntries(scope, store, day)) {
    const nearest = hours.find(({ hour }) => hour >= dayjs(createdAt).hour()) ?? hours.at(-1);
    if (!nearest) continue;
    nearest.sales += Math.sign(total) * Math.round(Math.abs(total));
    nearest.bills += bills;
    nearest.visitors += bills;
  }
  return hours;
}

/** Seeded by store and day, so the figures needn't be stored. */
export function seededSales(scope: TenantScope, store: Store, day: string): SalesHour[] {
  const random = createRandom(store.row_id * 1_000_003 + Number(day.replaceAll('-', '')));
  const isWeekend = [0, 6].includes(dayjs(day).day());
  return hoursOn(day, seededUntil(scope)).map((busy, index) => {
    const visitors = busy * random.between(3, isWeekend ? 7 : 5);
    const bills = Math.round((visitors * random.between(12, 26)) / 100);
    return {
      hour: opening + index,
      sales: bills * random.between(1100, 2300),
      target: busy * (isWeekend ? 1600 : 1200),
      bills,
      visitors,
    };
  });
}

/** The days of a period, up to today. */
export function pastDays(from: string, to: string, now = dayjs()): string[] {
  const last = to < dayStamp(now) ? dayjs(to) : now;
  const count = last.startOf('day').diff(dayjs(from), 'day') + 1;
  return Array.from({ length: Math.max(0, count) }, (_, index) => dayStamp(dayjs(from).add(index, 'day')));
}

export function salesTotal(hours: readonly SalesHour[]) {
  const sum = (field: keyof SalesHour) => hours.reduce((total, hour) => total + hour[field], 0);
  return { sales: sum('sales'), target: sum('target'), bills: sum('bills'), visitors: sum('visitors') };
}

export function salesChart<Row extends Pick<SalesHour, 'sales' | 'target'>>(
  Title: string,
  Subtitle: string,
  rows: readonly Row[],
  nameOf: (row: Row) => string,
) {
  return {
    Title,
    Subtitle,
    X_Categories: rows.map(nameOf),
    Y_Axis_Title: 'Amount',
    ToolTipvalueSuffix: '₹',
    Series: [
      { name: 'Sales', data: rows.map(({ sales }) => sales) },
      { name: 'Target', data: rows.map(({ target }) => target) },
    ],
  };
}
