import { stepped, typedQuantity } from './quantities';

test('a quantity is the leading whole number', () => {
  expect(['0', '12 pcs', '2.9', 'x'].map(typedQuantity)).toEqual([0, 12, 2, null]);
});

test.each([
  ['2', -1, '1'],
  ['1', -1, '1'],
  ['0', -1, '0'],
  ['', 1, '1'],
  ['', -1, ''],
  ['2.5', 1, '3.5'],
])('"%s" and %d steps give "%s"', (text, steps, expected) => {
  expect(stepped(text, steps)).toBe(expected);
});

test.each([
  ['4', 3, '5'],
  ['4.5', 1, '4.5'],
  ['8', 1, '8'],
  ['8', -1, '7'],
  ['1', -3, '0'],
])('between 0 and 5, "%s" and %d steps give "%s"', (text, steps, expected) => {
  expect(stepped(text, steps, { min: 0, max: 5 })).toBe(expected);
});
