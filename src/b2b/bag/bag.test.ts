import { gstRate } from './bag';
import { objectionTo, quantityRules } from './quantityRules';

const line = { quantity: 8, available_qty: 5 };
const rules = quantityRules(line);

test('any whole number can be typed, and only a changed one that the stock allows can be saved', () => {
  expect(['05', '120', ''].map(rules.type)).toEqual(['5', '120', '0']);
  expect(['8', '0'].map(rules.canSave)).toEqual([false, true]);
  expect([7, 9].map((quantity) => objectionTo(line, quantity))).toEqual([undefined, 'Avail qty is 5']);
});

test.each([
  [0, 18],
  [12, 12],
])('an integrated GST of %d beside 9 and 9 shows as %d', (igst_percentage, rate) => {
  expect(gstRate({ igst_percentage, cgst_percentage: 9, sgst_percentage: 9 })).toBe(rate);
});
