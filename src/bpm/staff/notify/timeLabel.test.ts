import dayjs from 'dayjs';
import { timeLabel } from './timeLabel';

test.each([
  ['2026-03-12 00:05', '00:05'],
  ['2026-03-11 23:59', "Y'day 23:59"],
  ['2026-03-06 14:05', 'Fri 14:05'],
  ['2026-03-05 14:05', '05 Mar'],
  ['', ''],
])('on 12 March a message of "%s" is labelled "%s"', (time, label) => {
  expect(timeLabel(time, dayjs('2026-03-12T08:00:00'))).toBe(label);
});
