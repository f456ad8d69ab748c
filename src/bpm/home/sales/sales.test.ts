import { gaugeSize, salesFigures, salesSummary } from './sales';

test.each([
  ['the share of the rounded amounts', { sales: 999.6, target: 3000 }, { sales: 1000, target: 3000, percent: 33.33 }],
  ['no target', { sales: 500, target: 0 }, { sales: 500, target: 0, percent: 0 }],
  ['no sales and no target', { sales: 0, target: 0 }, { percent: 0 }],
  ['more than the target', { sales: 300, target: 200 }, { percent: 150 }],
  ['a response without figures', {}, { sales: 0, target: 0, percent: 0, stores: 0, currency: '$', conversionRate: '' }],
  ['the currency of the response', { currency: '₹', stores: 4, conversion_rate: 18 }, { currency: '₹', stores: 4 }],
])('%s', (_, response, figures) => {
  expect(salesFigures(salesSummary(response), '$')).toMatchObject(figures);
});

test('the gauge grows with amounts of more than ten digits', () => {
  expect([84_120, 9_999_999_999, 12_345_678_901, 123_456_789_012].map(gaugeSize)).toEqual([200, 200, 220, 240]);
});
