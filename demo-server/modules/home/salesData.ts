import dayjs, { type Dayjs } from 'dayjs';
import { moduleData, type TenantScope } from '../../server/module';
import { createRandom } from '../../server/random';
import { dayStamp } from '../../server/time';
import type { Store } from '../organisation/data';

/** A store's sales in one hour. */
type SalesHour = { hour: number; sales: number; target: number; bills: number; visitors: number };

const opening = 10;
/** How busy each hour is, from opening to closing. */
const footfall = [4, 6, 8, 9, 7, 6, 7, 10, 13, 14, 11, 5];

/** Today ends at the current hour, except in the morning, when it is a full day so that charts aren't empty. */
function hoursOn(day: string, now: Dayjs) {
  const isToday = day === dayStamp(now) && now.hour() > opening + 1;
  return isToday ? footfall.slice(0, now.hour() - opening) : footfall;
}

const tillSalesOf = moduleData(0, (): { store: Store; day: string; amount: number }[] => []);

export const recordSale = (scope: TenantScope, store: Store, amount: number) =>
  tillSalesOf(scope).push({ store, day: dayStamp(), amount });

/** Sales made at the till count towards the day's latest hour. */
export function salesOn(scope: TenantScope, store: Store, day: string): SalesHour[] {
  const hours = seededSales(store, day, dayjs());
  const latest = hours.at(-1);
  for (const sale of tillSalesOf(scope)) {
    if (!latest || sale.store.row_id !== store.row_id || sale.day !== day) continue;
    latest.sales += Math.round(sale.amount);
    latest.bills += 1;
    latest.visitors += 1;
  }
  return hours;
}

/** Seeded by store and day, so the figures needn't be stored. */
function seededSales(store: Store, day: string, now: Dayjs): SalesHour[] {
  const random = createRandom(store.row_id * 1_000_003 + Number(day.replaceAll('-', '')));
  const isWeekend = [0, 6].includes(dayjs(day).day());
  return hoursOn(day, now).map((busy, index) => {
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
