import { stepQuantity, typedQuantity } from './quantities';

test('a quantity is the leading whole number, and minus stops at 1', () => {
  expect(['0', '12 pcs', '2.9', 'x'].map(typedQuantity)).toEqual([0, 12, 2, null]);
  expect(['2', '1', '0'].map((text) => stepQuantity(text, -1))).toEqual(['1', '1', '0']);
  expect(['9', ''].map((text) => stepQuantity(text, 1))).toEqual(['10', '1']);
});
