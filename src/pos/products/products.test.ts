import { pricesOf } from './products';

test.each([
  [875, 1000, 12.5],
  ['799', 999, 20.02],
  [1000, 1000, undefined],
  [1200, 1000, undefined],
  [null, 0, undefined],
])('a price of %p with an MRP of %p is %p per cent off', (selling_price, sku_mrp, discount) => {
  expect(pricesOf({ selling_price, sku_mrp }).discount).toBe(discount);
});
