import { alertRow, placeAlerts } from './alertData';

test('three alerts are boxes; a company with reports sees those there', () => {
  const alerts = ['a', 'b', 'c', 'd'].map((name) => alertRow({ name }));
  expect(placeAlerts(alerts, 'DUNVALE')).toEqual({ boxes: alerts.slice(0, 3), strip: alerts.slice(3) });
  expect(placeAlerts(alerts, 'Kandrel').strip).toEqual(alerts);
  expect(placeAlerts([], 'kandrel').boxes).toHaveLength(3);
});
