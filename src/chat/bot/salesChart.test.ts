/*
 * Checks the sales chart from the request to the finished page, with a fake backend and a fixed
 * date.
 */
import { dataOr } from '@/core/backend/result';
import { chartPage } from '@/core/charts/chartPage';
import { chartWidth, loadSalesVsTarget, noSales, salesChart } from './salesChart';

/**
 * The clock is set before loading because the period depends on today. A failed load would yield
 * `noSales`.
 */
async function load(response: object, today = new Date()) {
  jest.useFakeTimers({ now: today });
  const backend = jest.fn().mockResolvedValue(new Response(JSON.stringify({ api_status_id: 200, ...response })));
  globalThis.fetch = backend;
  const sales = dataOr(await loadSalesVsTarget(), noSales);
  return { sales, body: backend.mock.calls[0][1].body };
}

// Months count from 0, so the first date is 31 March, and the month before has only 29 days. The
// second goes back over the turn of the year.
test.each([
  [new Date(2028, 2, 31), '2028-02-01', '2028-02-29'],
  [new Date(2027, 0, 10), '2026-12-01', '2026-12-31'],
])('on %s the chart covers %s to %s', async (today, from, to) => {
  expect((await load({}, today)).body).toBe(
    `{"PageNumber":1,"PageSize":20,"SearchText":"","SelectedStoreTypes":[],"SelectedStoreGroups":[],"SelectedRegions":[],"SelectedStores":[],"StartDate":"${from}","EndDate":"${to}"}`,
  );
});

test.each([
  [0, 100, ''],
  [3, 100, 'Sales'],
  [12, 150, 'Sales'],
])('a chart of %i categories is %i percent of the window wide, titled "%s"', async (count, width, title) => {
  const { sales } = await load({ Title: 'Sales', Categories: Array(count).fill('Store') });
  expect([chartWidth(sales), sales.Title]).toEqual([width, title]);
});

test('names from the backend reach the HTML tooltip escaped', async () => {
  const { sales } = await load({ Categories: ['<i>Store'], seriesdata: [{ name: '<i>Sales', data: ['5'] }] });
  const page = chartPage(salesChart(sales), {}, {}, { jQueryBase: '', highchartsBase: '' });
  expect(page.match(/&(lt|#60);i&(gt|#62);(Store|Sales)/g)).toHaveLength(2);
});
