import { changeOf, chartsOf, type Insight, placeAlerts, salesFirst, valueText } from './insightData';

const insight = (type: number, present_value: number, previous_value: number, heading = ''): Insight => ({
  heading,
  caption: '',
  type,
  unit: '₹',
  present_value,
  previous_value,
});

test.each([
  ['sales that rise', 5, 112, 100, { text: '▲ 12 %', tone: 'good' }],
  ['missed sales that rise', 4, 3, 2, { text: '▲ 50 %', tone: 'danger' }],
  ['missed sales that fall', 4, 1, 2, { text: '▼ 50 %', tone: 'good' }],
  ['tasks, neither good nor bad', 1, 9, 6, { text: '▲ 50 %', tone: 'neutral' }],
  ['no change', 5, 7, 7, { text: '= 0 %', tone: 'neutral' }],
  ['nothing before', 5, 7, 0, undefined],
  ['nothing at all', 5, 0, 0, undefined],
])('%s', (_case, type, present, previous, change) => {
  expect(changeOf(insight(type, present, previous))).toEqual(change);
});

test.each([
  [7, 'BPMInsightsChartsTickets', 'jobWork'],
  [8, 'BPMInsightsChartsOnlineSale', 'onlineReturns'],
  [5, 'BPMInsightsChartsSales', undefined],
  [99, undefined, undefined],
])('kind %i opens %s', (type, screen, flag) => {
  const charts = chartsOf({ type }, { name: 'This Month' });
  expect(charts?.screen).toBe(screen);
  expect(charts?.params.flag).toBe(flag);
  if (charts) expect(charts.params).toMatchObject({ type, dateRangeId: 3, fromDate: expect.stringMatching(/-01$/) });
});

test('only sales carry their currency', () => {
  expect(valueText({ type: 5, unit: '₹' }, 120000)).toBe('₹ 1,20,000');
  expect(valueText({ type: 1, unit: '₹' }, 1200)).toBe('1,200');
});

test('sales stand first, the others keep their order', () => {
  const rows = ['Tasks', 'Support', 'Sales', 'Sales'].map((heading, place) => insight(place, 0, 0, heading));
  expect(salesFirst(rows).map(({ type }) => type)).toEqual([2, 0, 1, 3]);
  expect(salesFirst(rows.slice(0, 2)).map(({ type }) => type)).toEqual([0, 1]);
});

test('three alerts are boxes; a company with reports sees those there', () => {
  const alerts = ['a', 'b', 'c', 'd'].map((name) => ({ name }));
  expect(placeAlerts(alerts, 'DUNVALE')).toEqual({ boxes: alerts.slice(0, 3), strip: alerts.slice(3) });
  expect(placeAlerts(alerts, 'Kandrel').strip).toEqual(alerts);
  expect(placeAlerts([], 'kandrel').boxes).toHaveLength(3);
});
