import dayjs, { type Dayjs } from 'dayjs';
import { createRandom } from '../../server/random';
import type { Store } from '../organisation/data';

/** What a store sold between a full hour and the next. */
export type SalesHour = { hour: number; sales: number; target: number; bills: number; visitors: number };

const opening = 10;
/** How busy each hour is, from opening to closing. */
const rush = [4, 6, 8, 9, 7, 6, 7, 10, 13, 14, 11, 5];

/** Whole days up to yesterday, and today until now. In the morning today shows a whole day, so that there is something to see. */
function hoursOn(day: string, now: Dayjs) {
  const isUnderWay = day === now.format('YYYY-MM-DD') && now.hour() > opening + 1;
  return isUnderWay ? rush.slice(0, now.hour() - opening) : rush;
}

/** The same day of a store always brings the same figures, so none of them is stored. */
export function salesOn(store: Store, day: string, now = dayjs()): SalesHour[] {
  const random = createRandom(store.row_id * 1_000_003 + Number(day.replaceAll('-', '')));
  const isWeekend = [0, 6].includes(dayjs(day).day());
  return hoursOn(day, now).map((busy, place) => {
    const visitors = busy * random.between(3, isWeekend ? 7 : 5);
    const bills = Math.round((visitors * random.between(12, 26)) / 100);
    return {
      hour: opening + place,
      sales: bills * random.between(1100, 2300),
      target: busy * (isWeekend ? 1600 : 1200),
      bills,
      visitors,
    };
  });
}

/** The days of a period that have come. */
export function pastDays(from: string, to: string, now = dayjs()): string[] {
  const last = to < now.format('YYYY-MM-DD') ? dayjs(to) : now;
  const count = last.startOf('day').diff(dayjs(from), 'day') + 1;
  return Array.from({ length: Math.max(0, count) }, (_, place) => dayjs(from).add(place, 'day').format('YYYY-MM-DD'));
}

export function salesTotal(hours: readonly SalesHour[]) {
  const sum = (field: keyof SalesHour) => hours.reduce((total, hour) => total + hour[field], 0);
  return { sales: sum('sales'), target: sum('target'), bills: sum('bills'), visitors: sum('visitors') };
}
