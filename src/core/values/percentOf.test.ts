import { percentOf } from './percentOf';

test.each([
  [84_120, 120_000, 70.1],
  [150, 100, 150],
  [5, 0, 0],
  [0, 0, 0],
  [-5, 100, 0],
  [Number.NaN, 100, 0],
])('%s of %s is %s %%', (value, target, percent) => {
  expect(percentOf(value, target)).toBeCloseTo(percent);
});
