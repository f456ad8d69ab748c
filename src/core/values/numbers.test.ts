/*
 * Checks how numbers are read from text, rounded and written as amounts.
 */
import { amountText, GetRoundOffValue, readNumber } from './numbers';

// Commas are skipped only if the last group has three digits; otherwise reading stops at the first
// comma, so "1,200,5" is 1.
test.each([
  ['1,200', 1200],
  ['1,20,500.50', 120_500.5],
  [' -12,34,567', -1_234_567],
  ['1,250 kg', 1250],
  ['1250,000', 1_250_000],
  ['1,2', 1],
  ['1,200,5', 1],
  ['', Number.NaN],
])('"%s" is read as %d', (text, number) => {
  expect(readNumber(text)).toBe(number);
});

// Halves go away from zero, but 1.005 is stored slightly below its half and gives 1. With "ceil",
// 12.004 first becomes 12.00 and stays 12, while 12.006 becomes 12.01 and gives 13.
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
  // toBe tells -0 from 0, so -0.001 must come out as plain 0.
  expect(GetRoundOffValue(...input)).toBe(rounded);
});

// Decimals are two or none, decided after rounding: 999.999 is written as 1,000.
test.each([
  [1_234_567, '₹', '₹\u00a012,34,567'],
  [1_234_567, '$', '$\u00a01,234,567'],
  [101_688.8, '₹', '₹\u00a01,01,688.80'],
  [999.999, '', '1,000'],
  [-123_456.5, '$', '$\u00a0-123,456.50'],
  [undefined, '₹', '–'],
  ['1200.5', '₹', '₹\u00a01,200.50'],
  ['1,200', '₹', '₹\u00a01,200'],
])('%s in "%s" reads "%s"', (amount, currency, text) => {
  expect(amountText(amount, currency)).toBe(text);
});

test('a bare amount is grouped like its currency', () => {
  expect(amountText(304_509.5, '₹', 'bare')).toBe('3,04,509.50');
  expect(amountText(304_509.5, '$', 'bare')).toBe('304,509.50');
});
