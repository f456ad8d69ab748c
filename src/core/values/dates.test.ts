/*
 * Pins down how dates are read, formatted and matched to named periods. The results depend on the
 * current time, so the tests run on a fake clock: a test sets the time through itIs, then compares
 * with fixed dates. Expected values are mostly built in local time, which lets the tests pass in
 * any time zone.
 */
import {
  dateRangeIdAndCodeToDateF,
  formatDateTimeF,
  getGreetingTimeF,
  getShowDateTimeSelectF,
  readDate,
} from './dates';
import { DATE_TO_CODE, type PeriodName } from './periods';

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

/**
 * Works only while the fake timers are on. Give it a time as well as a day: a bare "2024-05-01" is
 * parsed as UTC, which is still 30 April west of Greenwich.
 */
const itIs = (now: string) => jest.setSystemTime(new Date(now));

// A quarter here is three whole months ending with the current one, so 1 January gives November to
// January, and the last quarter is August to October. Weeks begin on Sunday, and "Last 7 days"
// counts today: 29 April to 5 May. The 31st is used because the month before may be shorter.
test.each<[today: string, period: PeriodName, from: string, to: string]>([
  ['2024-03-31', 'Last Month', '2024-02-01', '2024-02-29'],
  ['2023-03-31', 'Last Month', '2023-02-01', '2023-02-28'],
  ['2024-05-31', 'This Quarter', '2024-03-01', '2024-05-31'],
  ['2024-01-01', 'This Quarter', '2023-11-01', '2024-01-31'],
  ['2024-01-01', 'Last Quarter', '2023-08-01', '2023-10-31'],
  ['2024-01-01', 'Yesterday', '2023-12-31', '2023-12-31'],
  ['2024-01-01', 'This Year', '2024-01-01', '2024-12-31'],
  ['2024-01-01', 'Last Year', '2023-01-01', '2023-12-31'],
  ['2024-05-05', 'This Week', '2024-05-05', '2024-05-11'],
  ['2024-05-05', 'Last Week', '2024-04-28', '2024-05-04'],
  ['2024-05-05', 'Last 7 days', '2024-04-29', '2024-05-05'],
  ['2024-05-05', 'Last 30 days', '2024-04-06', '2024-05-05'],
])('on %s, %s', (today, period, fromDate, toDate) => {
  itIs(`${today}T12:00:00`);
  expect(DATE_TO_CODE[period]).toEqual({ fromDate, toDate });
});

// The same imported table is read on both sides of midnight, so a period must be worked out when
// it is read, not when the module loads.
test('today follows the calendar while the app stays open', () => {
  itIs('2024-05-01T23:59:00');
  expect(DATE_TO_CODE.Today.toDate).toBe('2024-05-01');
  itIs('2024-05-02T00:01:00');
  expect(DATE_TO_CODE.Today.toDate).toBe('2024-05-02');
});

// Both ends must equal the period's to the instant: a start at 08:00 is not the midnight of
// "Today", so it is "Custom". An empty or impossible date gives no period at all, not even
// "Custom".
test.each([
  ['2024-05-01', '2024-05-01', '2024-05-01', { dateRangeId: 1, code: 'Today' }],
  // Saturday: this week and the last seven days are the same days.
  ['2024-05-04', '2024-04-28', '2024-05-04', { dateRangeId: 11, code: 'Last 7 days' }],
  ['2024-04-30', '2024-04-01', '2024-04-30', { dateRangeId: 12, code: 'Last 30 days' }],
  ['2024-05-01', '2020-01-01', '2020-01-05', { dateRangeId: 0, code: 'Custom' }],
  ['2024-05-01', '2024-05-01T08:00:00', '2024-05-01', { dateRangeId: 0, code: 'Custom' }],
  ['2024-05-01', '', '', {}],
  ['2024-05-01', '2024-05-01', '2024-02-30', {}],
])('on %s, %s to %s is a named period', (today, from, to, period) => {
  itIs(`${today}T12:00:00`);
  expect(dateRangeIdAndCodeToDateF(from, to)).toEqual(period);
});

// Months count from 0 in new Date, so 4 is May. Digits past the milliseconds are cut, and a zone
// is converted: 02:00 at +05:30 is 20:30 UTC the day before. "05/01/2024" has the month first,
// while 25 can only be a day. A PM after 15:04 adds nothing.
test.each([
  ['2024-05-01', new Date(2024, 4, 1)],
  ['2024/5/1', new Date(2024, 4, 1)],
  ['2024-05-01T15:04:09.1234567', new Date(2024, 4, 1, 15, 4, 9, 123)],
  ['2024-05-01 15:04:09.5', new Date(2024, 4, 1, 15, 4, 9, 500)],
  ['2024-05-01T15:04:09Z', new Date(Date.UTC(2024, 4, 1, 15, 4, 9))],
  ['2024-05-01T02:00:00+05:30', new Date(Date.UTC(2024, 3, 30, 20, 30))],
  ['2024/05/01 03:04 PM', new Date(2024, 4, 1, 15, 4)],
  ['2024/05/01 12:04 AM', new Date(2024, 4, 1, 0, 4)],
  ['2024-05-01 15:04:09 PM', new Date(2024, 4, 1, 15, 4, 9)],
  ['05/01/2024 12:04:09 PM', new Date(2024, 4, 1, 12, 4, 9)],
  ['25/12/2024 3:04 pm', new Date(2024, 11, 25, 15, 4)],
  ['01-Sep-2024', new Date(2024, 8, 1)],
  ['1st May 2024, Wednesday', new Date(2024, 4, 1)],
  ['May  1 2024  3:04PM', new Date(2024, 4, 1, 15, 4)],
  ['Wed, 01 May 2024 15:04:09 GMT', new Date(Date.UTC(2024, 4, 1, 15, 4, 9))],
])('reads "%s"', (text, date) => {
  expect(readDate(text).toDate()).toEqual(date);
});

// An impossible day or hour must not roll over into the next month or day, as the Date constructor
// does with numbers. The year 1 counts as no date too.
test.each(['0001-01-01T00:00:00', '01/01/0001 12:00:00 AM', '02/30/2024', '2024-05-01 25:00', '1 Mud 2024', 'Aisle 1'])(
  '"%s" is no date',
  (text) => expect(readDate(text).isValid()).toBe(false),
);

test('dates are formatted by kind', () => {
  const at = '2024-05-01T15:04:09';
  const kinds = ['date', 'time', 'datetime', 'hours', 'minutes', 'seconds', 'meridiem'] as const;
  expect(kinds.map((kind) => formatDateTimeF(kind, at))).toEqual([
    '2024/05/01',
    '03:04 PM',
    '2024/05/01 03:04 PM',
    '03',
    '04',
    '09',
    'PM',
  ]);
  expect(formatDateTimeF('date', at, 'DD MMM')).toBe('01 May');
  expect(formatDateTimeF('date', at, 'Do MMMM YYYY, dddd')).toBe('1st May 2024, Wednesday');
  expect(formatDateTimeF('date', '')).toBe('');
  // An unknown kind gives undefined only for a value that is not empty; with '' the result is ''.
  expect(formatDateTimeF('era', at)).toBeUndefined();
});

test('a picker opens at the value, or now', () => {
  itIs('2024-05-01T12:00:00');
  expect(getShowDateTimeSelectF('2024-02-03')).toEqual(new Date(2024, 1, 3));
  // The clock stands still, so two separate readings of now are equal.
  expect(getShowDateTimeSelectF('')).toEqual(new Date());
});

// The times sit on the edges of the hour checks: below 13 is morning, below 17 afternoon.
test.each([
  ['00:00', 'Good Morning'],
  ['12:59', 'Good Morning'],
  ['13:00', 'Good Afternoon'],
  ['17:00', 'Good Evening'],
])('at %s', (time, greeting) => {
  itIs(`2024-05-01T${time}:00`);
  expect(getGreetingTimeF()).toBe(greeting);
});
