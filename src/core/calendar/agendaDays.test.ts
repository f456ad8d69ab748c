import dayjs from 'dayjs';
import { agendaRows, dayKey, shownWeeks, turned } from './agendaDays';

test('an agenda begins at the chosen day and explains empty days', () => {
  const items = { '2026-12-30': ['c'], '2026-12-20': ['a'], '2026-12-28': [] };
  const texts = (day: string) =>
    agendaRows(items, day).map((row) => (row.kind === 'day' ? row.day : row.kind === 'item' ? row.item : row.text));
  expect(texts('2026-12-20')).toEqual(['2026-12-20', 'a', '2026-12-28', 'This is empty date!', '2026-12-30', 'c']);
  expect(texts('2026-12-31')).toEqual(['2026-12-31', 'No events found for this date']);
});

test.each([
  ['2026-12-26', false, 1, '2026-12-20', '2026-12-26'],
  ['2026-12-27', false, 1, '2026-12-27', '2027-01-02'],
  ['2026-12-26', true, 5, '2026-11-29', '2027-01-02'],
  ['2026-02-10', true, 4, '2026-02-01', '2026-02-28'],
  // The clocks change in this month in many places.
  ['2026-03-15', true, 5, '2026-03-01', '2026-04-04'],
])('around %s, whole month %s, a calendar shows %d weeks', (day, wholeMonth, count, first, last) => {
  const weeks = shownWeeks(dayjs(day), wholeMonth);
  expect(weeks).toHaveLength(count);
  expect([weeks.at(0)?.at(0), weeks.at(-1)?.at(-1)].map((date) => date && dayKey(date))).toEqual([first, last]);
});

test('a calendar reaches fifty months each way', () => {
  const today = dayjs('2026-12-31');
  expect(turned(dayjs('2026-12-31'), 1, true, today)?.format('YYYY-MM')).toBe('2027-01');
  expect(turned(dayjs('2031-01-15'), 1, true, today)?.format('YYYY-MM')).toBe('2031-02');
  expect(turned(dayjs('2031-02-15'), 1, true, today)).toBeUndefined();
  expect(turned(dayjs('2022-10-05'), -1, false, today)).toBeUndefined();
});
