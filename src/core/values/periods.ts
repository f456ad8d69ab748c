import dayjs, { type Dayjs } from 'dayjs';

/** The backend's ids of the periods; they are not in date order. */
export const DATE_RANGE = {
  Custom: 0,
  Today: 1,
  'This Week': 2,
  'This Month': 3,
  'This Quarter': 4,
  'This Year': 5,
  Yesterday: 6,
  'Last Week': 7,
  'Last Month': 8,
  'Last Quarter': 9,
  'Last Year': 10,
  'Last 7 days': 11,
  'Last 30 days': 12,
} as const;

export type PeriodName = keyof typeof DATE_RANGE;

/** First and last day of a period as "YYYY-MM-DD"; both empty for "Custom". */
export type PeriodDates = { readonly fromDate: string; readonly toDate: string };

type Span = (today: Dayjs) => [first: Dayjs, last: Dayjs];

const days =
  (from: number, to: number): Span =>
  (today) => [today.subtract(from, 'day'), today.subtract(to, 'day')];

/** Whole weeks (Sunday to Saturday), months or years, counted back from the current one. */
const whole =
  (unit: 'week' | 'month' | 'year', from: number, to = from): Span =>
  (today) => [today.subtract(from, unit).startOf(unit), today.subtract(to, unit).endOf(unit)];

const spans: Record<Exclude<PeriodName, 'Custom'>, Span> = {
  Today: days(0, 0),
  'This Week': whole('week', 0),
  'This Month': whole('month', 0),
  // Three months up to the current one, not a quarter of the calendar.
  'This Quarter': whole('month', 2, 0),
  'This Year': whole('year', 0),
  Yesterday: days(1, 1),
  'Last Week': whole('week', 1),
  'Last Month': whole('month', 1),
  'Last Quarter': whole('month', 5, 3),
  'Last Year': whole('year', 1),
  'Last 7 days': days(6, 0),
  'Last 30 days': days(29, 0),
};

export function periodDates(name: PeriodName, today = dayjs()): PeriodDates {
  if (name === 'Custom') {
    return { fromDate: '', toDate: '' };
  }
  const [first, last] = spans[name](today);
  return { fromDate: first.format('YYYY-MM-DD'), toDate: last.format('YYYY-MM-DD') };
}

/** The last 30 days up to this second, in the format of the lists whose default period has a time of day. */
export function last30DaysToNow(now = dayjs()): PeriodDates {
  const format = 'MM/DD/YYYY hh:mm:ss A';
  return { fromDate: now.subtract(29, 'day').format(format), toDate: now.format(format) };
}

/** The dates of a period that was chosen by name, seen from now. `held` are its dates so far. */
export const renewedDates = (name: PeriodName, held: PeriodDates) =>
  held.toDate.includes(':') ? last30DaysToNow() : periodDates(name);

/** The dates of each period, worked out when read: a device may stay on for days. */
export const DATE_TO_CODE = Object.defineProperties(
  {},
  Object.fromEntries(
    (Object.keys(DATE_RANGE) as PeriodName[]).map((name) => [name, { enumerable: true, get: () => periodDates(name) }]),
  ),
) as Readonly<Record<PeriodName, PeriodDates>>;
