import { chartsOf, insightRow, salesFirst, valueText } from './insightData';

const month = { fromDate: '2026-03-01', toDate: '2026-03-31' };

test.each([
  [7, 'BPMInsightsChartsTickets', 'jobWork'],
  [8, 'BPMInsightsChartsOnlineSale', 'onlineReturns'],
  [5, 'BPMInsightsChartsSales', undefined],
  [99, undefined, undefined],
])('kind %i opens %s', (type, navigateTo, flag) => {
  expect(chartsOf({ type }, { name: 'This Month', ...month })).toEqual(
    navigateTo && { navigateTo, params: { type, dateRangeId: 3, ...month, flag } },
  );
});

test('only sales carry their currency', () => {
  expect(valueText({ type: 5, unit: '₹' }, 120000, '$')).toBe('₹\u00a01,20,000');
  expect(valueText({ type: 1, unit: '' }, 304509, '₹')).toBe('3,04,509');
});

test('sales come first, the others keep their order', () => {
  const rows = ['Tasks', 'Support', 'Sales', 'Sales'].map((heading, type) => insightRow({ type, heading }));
  expect(salesFirst(rows).map(({ type }) => type)).toEqual([2, 0, 1, 3]);
  expect(salesFirst(rows.slice(0, 2)).map(({ type }) => type)).toEqual([0, 1]);
});
