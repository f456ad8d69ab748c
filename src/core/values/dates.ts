import dayjs, { type Dayjs } from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import { parseDate } from './parseDate';
import { DATE_RANGE, DATE_TO_CODE, type PeriodName } from './periods';

// For the token "Do": 1st, 2nd.
dayjs.extend(advancedFormat);

/**
 * The one way from a value to a date: Hermes parses only ISO, so `dayjs(text)` and `new Date(text)` pass every test and
 * fail on a phone. A missing value is now; anything unreadable is an invalid date.
 */
export function readDate(value: unknown = dayjs()): Dayjs {
  if (typeof value === 'string') return dayjs(parseDate(value) ?? null);
  return dayjs(typeof value === 'number' || value instanceof Date || dayjs.isDayjs(value) ? value : null);
}

const patterns = {
  date: 'YYYY/MM/DD',
  time: 'hh:mm A',
  datetime: 'YYYY/MM/DD hh:mm A',
  hours: 'hh',
  minutes: 'mm',
  seconds: 'ss',
  meridiem: 'A',
} as const;

type DateTextKind = keyof typeof patterns;

/** Formats with the given pattern, or the kind's default. Returns "" for an invalid date. */
export function formatDateTimeF(kind: DateTextKind, value?: unknown, pattern?: string): string;
export function formatDateTimeF(kind: string, value?: unknown, pattern?: string): string | undefined;
export function formatDateTimeF(kind: string, value?: unknown, pattern?: string) {
  const date = readDate(value);
  if (value !== '' && !Object.hasOwn(patterns, kind)) {
    return undefined;
  }
  return date.isValid() ? date.format(pattern || patterns[kind as DateTextKind]) : '';
}

/** The usual form in rows and details, "05/02/2031 9:30 AM". Returns "" for a missing or invalid date. */
export const dateTimeText = (value = '') => formatDateTimeF('datetime', value, 'DD/MM/YYYY h:mm A');

/** The same without the time, "05/02/2031". */
export const dateText = (value = '') => formatDateTimeF('date', value, 'DD/MM/YYYY');

/** Where a date or time picker opens: at the value, or now. */
export function getShowDateTimeSelectF(value?: unknown): Date {
  const date = readDate(value);
  return (date.isValid() ? date : dayjs()).toDate();
}

/** The named period that matches two dates. When two periods cover the same days, the later in the table wins. */
export function dateRangeIdAndCodeToDateF(
  fromDate: unknown = '',
  toDate: unknown = '',
): { dateRangeId?: number; code?: PeriodName } {
  const from = readDate(fromDate);
  const to = readDate(toDate);
  if (!from.isValid() || !to.isValid()) {
    return {};
  }
  const names = Object.keys(DATE_RANGE) as PeriodName[];
  const code =
    names.findLast((name) => {
      const period = DATE_TO_CODE[name];
      return from.isSame(readDate(period.fromDate)) && to.isSame(readDate(period.toDate));
    }) ?? 'Custom';
  return { dateRangeId: DATE_RANGE[code], code };
}

export function getGreetingTimeF(): string {
  const hour = new Date().getHours();
  if (hour < 13) {
    return 'Good Morning';
  }
  return hour < 17 ? 'Good Afternoon' : 'Good Evening';
}

/** The older a time is, the coarser its label. Returns "" for an invalid date. */
export function recentTime(value: string, yesterday: string, now: Dayjs) {
  const time = readDate(value);
  if (!time.isValid()) return '';
  const daysAgo = now.startOf('day').diff(time.startOf('day'), 'day');
  if (daysAgo === 0) return time.format('HH:mm');
  if (daysAgo === 1) return `${yesterday} ${time.format('HH:mm')}`;
  return time.format(daysAgo > 1 && daysAgo < 7 ? 'ddd HH:mm' : 'DD MMM');
}
