import dayjs from 'dayjs';
import { timeline } from './timeline';

test('each day is labelled once, and a run ends with its sender or its day', () => {
  const written = [
    ['2025-12-30 10:00', 'Neha'],
    ['2026-03-02 10:00', 'Neha'],
    ['2026-03-09 23:59', 'Neha'],
    ['2026-03-10 00:01', 'Neha'],
    ['2026-03-10 08:00', 'Neha'],
    ['2026-03-10 08:01', 'Vikram'],
  ] as const;
  const messages = written.map(([time, name]) => ({
    _id: time,
    text: '',
    image: '',
    createdAt: dayjs(time).toDate(),
    user: { name },
  }));
  const rows = timeline(messages, () => false, dayjs('2026-03-10 09:00'));
  expect(rows.map(({ day, startsRun, endsRun }) => [day, startsRun, endsRun])).toEqual([
    ['30 Dec 2025', true, true],
    ['Mon, 2 Mar', true, true],
    ['Yesterday', true, true],
    ['Today', true, false],
    ['', false, true],
    ['', true, true],
  ]);
});
