import { gridPrices, relatedPrices, similarPrices } from './prices';

test.each([
  ['grid, discounted', gridPrices, [200, 150, 25], ['200', '₹\u00a0150', '25% Off']],
  ['grid, at the list price', gridPrices, [200, 200, 0], ['₹\u00a0200']],
  ['grid, above the list price', gridPrices, [200, 210, -5], ['₹\u00a0210']],
  ['similar, discounted', similarPrices, [99, 66, 33.333], ['₹\u00a066', '99', '33.33% Off']],
  ['similar, without a margin', similarPrices, [99, 66, 0], ['₹\u00a066']],
  ['related', relatedPrices, [99, 66, 0], ['₹\u00a066', '99', '33.33% Off']],
  ['related, without a list price', relatedPrices, [0, 66, 0], ['₹\u00a066', '0', '0% Off']],
] as const)('price line: %s', (_name, pricesOf, [mrp, selling_price, marginpercentage], texts) => {
  expect(pricesOf({ mrp, selling_price, marginpercentage }, '₹').map(({ text }) => text)).toEqual(texts);
});
