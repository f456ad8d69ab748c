import { GetRoundOffValue } from './numbers';

test.each<[Parameters<typeof GetRoundOffValue>, unknown]>([
  [[10.456], 10.46],
  [[1.005], 1],
  [[2.5, 0], 3],
  [[-2.5, 0], -3],
  [['12.349 kg'], 12.35],
  [['abc'], 0],
  [[-0.001], 0],
  [[7], 7],
  [[12.004, 2, 'ceil'], 12],
  [[12.006, 2, 'ceil'], 13],
  [[12.9, 2, 'floor'], 12],
  [['5', 101], '5'],
])('%j is rounded to %j', (input, rounded) => {
  jest.spyOn(console, 'log').mockImplementation();
  expect(GetRoundOffValue(...input)).toBe(rounded);
});
