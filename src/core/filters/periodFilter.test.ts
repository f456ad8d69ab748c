import { clearedPeriodFilter, openPeriodFilter, periodUpToDate, withPeriodDates, withPeriodId } from './periodFilter';

beforeAll(() => jest.useFakeTimers({ now: new Date(2026, 2, 31, 9) }));

const last30Days = ['2026-03-02', '2026-03-31'];

test.each([
  ['nothing', undefined, last30Days, undefined],
  ['a period', { DateId: 2 }, ['2026-03-30', '2026-03-30'], 2],
  [
    'the first dates of a list',
    { StartDate: '03/02/2026 09:00:00 AM', EndDate: '03/31/2026 09:00:00 AM', DateId: 4 },
    last30Days,
    4,
  ],
  ['dates of its own', { StartDate: '2026-01-05', EndDate: '2026-01-09', DateId: 0 }, ['2026-01-05', '2026-01-09'], 0],
  [
    'a "Today" of yesterday',
    { StartDate: '2026-03-30', EndDate: '2026-03-30', DateId: 1 },
    ['2026-03-31', '2026-03-31'],
    1,
  ],
])('a filter that was given %s starts there', (_, given, dates, DateId) => {
  const filter = openPeriodFilter(given);
  expect([filter.StartDate, filter.EndDate]).toEqual(dates);
  expect(filter.DateId).toBe(DateId);
});

test('a date picked by hand belongs to no period; clearing returns to the last 30 days', () => {
  const lastMonth = withPeriodId(openPeriodFilter({ StatusId: 2 }), 6);
  expect(lastMonth).toMatchObject({ StartDate: '2026-02-01', EndDate: '2026-02-28', StatusId: 2, DateId: 6 });
  expect(withPeriodDates(lastMonth, { toDate: '2026-02-28' }).DateId).toBe(6);
  expect(withPeriodDates(lastMonth, { fromDate: '2026-03-05' })).toMatchObject({
    StartDate: '2026-03-05',
    EndDate: '2026-02-28',
    DateId: 0,
  });
  expect(clearedPeriodFilter()).toMatchObject({
    StartDate: last30Days[0],
    EndDate: last30Days[1],
    StatusId: 0,
    DateId: 4,
  });
});

test('a list moves a chosen period on to today, and keeps dates picked by hand', () => {
  const yesterday = { StartDate: '2026-03-30', EndDate: '2026-03-30' };
  const today = { StartDate: '2026-03-31', EndDate: '2026-03-31' };
  expect(periodUpToDate({ ...yesterday, DateId: 1 })).toEqual({ ...today, DateId: 1 });
  expect(periodUpToDate({ ...yesterday, DateId: 0 })).toEqual({ ...yesterday, DateId: 0 });
  expect(periodUpToDate({ StartDate: '2026-03-01', EndDate: '2026-03-30' })).toEqual({
    StartDate: last30Days[0],
    EndDate: last30Days[1],
  });
  expect(periodUpToDate({})).toEqual({});
});
