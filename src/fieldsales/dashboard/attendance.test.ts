import dayjs from 'dayjs';
import { elapsedText } from './attendance';

test.each([
  ['2026-03-10 13:01:51 PM', '1:5:9'],
  ['2026-03-09T13:07:00', '1:0:0'],
  ['2026-03-10T14:08:00', '0:0:0'],
  ['', '0:0:0'],
])('the timer of a check-in at "%s" shows %s', (since, text) => {
  expect(elapsedText(since, dayjs('2026-03-10T14:07:00'))).toBe(text);
});
