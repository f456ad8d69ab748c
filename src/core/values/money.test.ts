/*
 * Checks that amounts are added, subtracted and multiplied in decimal, so toBe can demand the
 * exact number.
 */
import { minus, sum, times } from './money';

test('amounts are exact where binary fractions are not', () => {
  expect(sum([100.1, 200.2])).toBe(300.3);
  expect(minus(300.3, 100.1)).toBe(200.2);
  expect(times(19.99, 3)).toBe(59.97);
});

test('an amount that is no number counts as 0', () => {
  expect(sum([5, Number.NaN])).toBe(5);
  expect(sum([])).toBe(0);
});
