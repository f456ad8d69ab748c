/*
 * Checks the texts of the price line with and without a margin, including rounding to two
 * decimals.
 */
import { priceLine } from './relatedItemRow';

// The escape is a no-break space between the symbol and the amount. The list price carries no
// symbol.
test.each([
  [25.456, ['₹\u00a0820', '1,100', '25.46% Off']],
  [0, ['₹\u00a0820', '1,100']],
])('the price line with a margin of %p', (marginpercentage, texts) => {
  expect(priceLine({ selling_price: 820, mrp: 1100, marginpercentage }, '₹').map(({ text }) => text)).toEqual(texts);
});
