import dayjs, { type Dayjs } from 'dayjs';
import { DATE_RANGE, DATE_TO_CODE, type PeriodName } from './periods';

const yearMonthDay = /^(\d{4})[-/]?(\d{1,2})[-/]?(\d{1,2})?(?!\d)/;

/** Reads a value as a date; a missing one is the present moment. What is no date answers an invalid one. */
export function readDate(value?: unknown): Dayjs {
  if (value === undefined) {
    return dayjs();
  }
  if (typeof value === 'string') {
    return isOnCalendar(value) ? dayjs(value) : dayjs(null);
  }
  return typeof value === 'number' || value instanceof Date || dayjs.isDayjs(value) ? dayjs(value) : dayjs(null);
}

/** False for a 30 February, which the date library would take for 1 March. */
function isOnCalendar(text: string) {
  const [, year, month, day = 1] = yearMonthDay.exec(text) ?? [];
  if (month === undefined) {
    return text.trim() !== '';
  }
  return new Date(Number(year), Number(month) - 1, Number(day)).getMonth() === Number(month) - 1;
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

/** A date as text, by the kind's own pattern unless one is given; "" for what is no date. */
export function formatDateTimeF(kind: DateTextKind, value?: unknown, pattern?: string): string;
export function formatDateTimeF(kind: string, value?: unknown, pattern?: string): string | undefined;
export function formatDateTimeF(kind: string, value?: unknown, pattern?: string) {
  const date = readDate(value);
  if (value !== '' && !Object.hasOwn(patterns, kind)) {
    return undefined;
  }
  return date.isValid() ? date.format(pattern || patterns[kind as DateTextKind]) : '';
}

/** Where a date or time picker opens: at the value, or now. */
export function getShowDateTimeSelectF(value?: unknown): Date {
  const date = readDate(value);
  return (date.isValid() ? date : dayjs()).toDate();
}

/** The named period that two dates stand for; of two that cover the same days, the later in the table. */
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
      return from.isSame(period.fromDate) && to.isSame(period.toDate);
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
