import type { FilterData } from '@/core/navigation/routeTypes';
import {
  chipsOf,
  completeFilter,
  type FilterChip,
  openingFilter,
  upToDate,
  withChoice,
  withDates,
  withoutChip,
  withPeriod,
} from './filters';

// A Saturday: the current week and the last 7 days are the same days.
beforeAll(() => jest.useFakeTimers({ now: new Date(2026, 11, 26, 23, 30) }));

const all = { id: 0, name: 'All' };
const pending = { id: 1, name: 'Pending' };
const harbour = { id: 7, name: 'Harbour' };
const market = { id: 9, name: 'Market' };

const periodOf = ({ allSelectedIdsArray, fromDate, toDate }: FilterData) => [
  allSelectedIdsArray['Date Range']?.map(({ id, name }) => `${id} ${name}`).join(),
  fromDate,
  toDate,
];

test.each([
  ['no dates', {}, ['12 Last 30 days', '2026-11-27', '2026-12-26']],
  ['half a period', { fromDate: '2026-12-01' }, ['12 Last 30 days', '2026-11-27', '2026-12-26']],
  [
    'the dates of a period',
    { fromDate: '2026-11-01', toDate: '2026-11-30' },
    ['8 Last Month', '2026-11-01', '2026-11-30'],
  ],
  ['other dates', { fromDate: '2026/12/03', toDate: '2026/12/05' }, ['0 Custom', '2026-12-03', '2026-12-05']],
  ['a period of its own', { period: 'Today' as const }, ['1 Today', '2026-12-26', '2026-12-26']],
])('a list that was given %s opens with the period', (_, given, period) => {
  expect(periodOf(openingFilter(given))).toEqual(period);
});

test.each([
  ['no period', { fromDate: '2026-12-03' }, ['0 Custom', '2026-12-03', '2026-12-26']],
  ['a period of the list', { fromDate: '2026-12-26' }, ['1 Today', '2026-12-26', '2026-12-26']],
  ['two periods: the last counts', { fromDate: '2026-12-20' }, ['11 Last 7 days', '2026-12-20', '2026-12-26']],
  [
    'a period that the list does not show',
    { fromDate: '2026-01-01', toDate: '2026-12-31' },
    ['5 This Year', '2026-01-01', '2026-12-31'],
  ],
  ['days in the wrong order', { toDate: '2026-01-01' }, ['0 Custom', '2026-11-27', '2026-01-01']],
])('dates picked by hand that match %s', (_, picked, period) => {
  expect(periodOf(withDates(openingFilter(), picked))).toEqual(period);
});

test('a period brings its dates, and "Custom" has none to bring', () => {
  const yesterday = withPeriod(openingFilter(), { id: 6, name: 'Yesterday' });
  expect(periodOf(yesterday)).toEqual(['6 Yesterday', '2026-12-25', '2026-12-25']);
  expect(withPeriod(yesterday, { id: 0, name: 'Custom' })).toBe(yesterday);
});

test('a second tap takes an entry away, but a status stays', () => {
  const taps = (category: string, ...choices: (typeof all)[]) =>
    choices.reduce((filter, choice) => withChoice(filter, category, choice), openingFilter()).allSelectedIdsArray[
      category
    ];
  expect(taps('Stores', harbour, market)).toEqual([harbour, market]);
  expect(taps('Stores', harbour, market, harbour)).toEqual([market]);
  expect(taps('Status', all, pending, pending)).toEqual([pending]);
});

test('what the caller leaves out is completed', () => {
  const lists = { 'Date Range': [{ id: 1, name: 'Today' }], 'Store Types': [all] };
  const filter = completeFilter({ allSelectedIdsArray: lists, fromDate: '2026/12/20', toDate: '' }, openingFilter());
  expect(filter).toEqual({ allSelectedIdsArray: lists, fromDate: '2026-12-20', toDate: '2026-12-26' });
});

describe('chips', () => {
  const opening = openingFilter({
    categories: ['Date Range', 'Stores', 'Status'],
    status: all,
    fromDate: '2026-12-03',
    toDate: '2026-12-05',
  });
  const filter: FilterData = {
    allSelectedIdsArray: { 'Date Range': [{ id: 1, name: 'Today' }], Stores: [harbour, market], Status: [pending] },
    fromDate: '2026-12-26',
    toDate: '2026-12-26',
  };
  const names = (of: FilterData) => chipsOf(of).map(({ name }) => name);

  test.each<[closed: string, left: string[]]>([
    ['Dec 26 - Dec 26', ['Dec 03 - Dec 05', 'Harbour', 'Market', 'Pending']],
    ['Harbour', ['Dec 26 - Dec 26', 'Market', 'Pending']],
    ['Pending', ['Dec 26 - Dec 26', 'Harbour', 'Market', 'All']],
  ])('closing "%s" leaves %p', (closed, left) => {
    const chip = chipsOf(filter).find(({ name }) => name === closed) as FilterChip;
    expect(names(withoutChip(filter, chip, opening))).toEqual(left);
  });

  test('a restored status goes last, until the filter screen returns the categories in their order', () => {
    const opened = openingFilter({ categories: ['Date Range', 'Status', 'Stores'], status: all });
    const chosen = withChoice(withChoice(opened, 'Stores', harbour), 'Status', pending);
    const restored = withoutChip(chosen, { ...pending, category: 'Status' }, opened);
    expect(names(restored).slice(1)).toEqual(['Harbour', 'All']);
    expect(names(completeFilter(restored, opened)).slice(1)).toEqual(['All', 'Harbour']);
  });
});

test('a period moves on with the days; dates picked by hand stay, also when they match one', () => {
  const opened = openingFilter({ status: pending });
  const today = { fromDate: '2026-12-26', toDate: '2026-12-26' };
  const picked = { ...today, followsToday: false };
  const fixed = [openingFilter(picked), withDates(opened, today), completeFilter(withDates(opened, today), opened)];
  const chosen = [openingFilter(today), withPeriod(openingFilter(picked), { id: 1, name: 'Today' })];
  expect(upToDate(opened)).toBe(opened);
  jest.setSystemTime(new Date(2026, 11, 27, 6));
  expect(periodOf(upToDate(opened))).toEqual(['12 Last 30 days', '2026-11-28', '2026-12-27']);
  for (const filter of chosen) {
    expect(periodOf(upToDate(filter))).toEqual(['1 Today', '2026-12-27', '2026-12-27']);
  }
  expect(fixed.map(upToDate)).toEqual(fixed);
  jest.setSystemTime(new Date(2026, 11, 26, 23, 30));
});
