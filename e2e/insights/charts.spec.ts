/*
 * Follows figures into the insight charts and on to the lists behind their blocks. The tests read
 * numbers from the screen and the bodies of the requests, and check that filters, user groups and
 * paging reach both. Charts and blocks are loaded by separate operations, so a fault on one of
 * them shows whether the others carry on. The app is started before each test; faults, routes and
 * body recorders then have to precede the step that sends the request.
 */
import type { Page } from '@playwright/test';
import dayjs from 'dayjs';
import { bodiesOf, button, chart, counter, countOf, expect, goBack, heading, radio, tab, test } from '../phone';

const failed = (page: Page) => page.getByText('Something went wrong !!');
const points = (page: Page, index = 0) => chart(page, index).locator('.highcharts-series .highcharts-point');
/**
 * Any label matches, so this finds the blocks whatever they are called. It relies on counter
 * treating its label as a pattern.
 */
const blocks = (page: Page) => counter(page, '.+');
const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

async function filterByStore(page: Page, store: string) {
  await button(page, 'Filter').click();
  await tab(page, 'Stores').click();
  await page.getByRole('checkbox', { name: store }).click();
  await button(page, 'APPLY').click();
  // The chip shows that the filter has been applied, so callers can go on from here.
  await expect(button(page, `Remove filter ${store}`)).toBeVisible();
}

test.beforeEach(({ phone }) => phone.start());

test('from a figure of the Insights tab to its chart, one store and the counts behind a block', async ({ page }) => {
  const store = 'Dunvale Koramangala';
  await tab(page, 'Insights').click();
  const card = page.getByRole('button', { name: /^Tasks/ });
  // Takes the number after "This Week" in the card, so "1,234" becomes 1234. Text without such a
  // number gives NaN. It has to be read now, before the click leaves the tab.
  const figure = Number((await card.innerText()).match(/This Week\s+([\d,]+)/)?.[1]?.replace(',', ''));
  await card.click();

  await expect(heading(page, 'Task Insights')).toBeVisible();
  await expect(points(page).first()).toBeVisible();
  const pending = counter(page, 'Pending');
  await expect(pending).toBeVisible();
  // isVisible answers at once without waiting, so this depends on the blocks being there already,
  // which the check of Pending ensures. Hidden blocks would be missing from the sum.
  if (await button(page, 'More..').isVisible()) await button(page, 'More..').click();
  // Polled, because the blocks may still be changing after they expand. Together they must add up
  // to the figure on the card.
  await expect.poll(async () => sum(await Promise.all((await blocks(page).all()).map(countOf)))).toBe(figure);
  const ofAllStores = await countOf(pending);

  await filterByStore(page, store);
  await expect.poll(() => countOf(pending)).toBeLessThan(ofAllStores);
  const ofStore = await countOf(pending);

  // The count list gets the period but not the stores, so the chosen store is one of its rows.
  const counts = async () => (await page.getByText(/^\d+$/).filter({ visible: true }).allInnerTexts()).map(Number);
  // A taller viewport gives the list room for its rows, whose visible counts are added up below
  // without scrolling.
  await page.setViewportSize({ width: 412, height: 2000 });
  await pending.click();
  await expect(heading(page, /^Tasks Status Wise\([1-9]\d*\)$/)).toBeVisible();
  await expect(page.getByText('Only the dates of your filter apply to this list.')).toBeVisible();
  // The total is that of all stores although one store is filtered. Searching for that store then
  // has to leave one row with exactly the filtered count.
  await expect.poll(async () => sum(await counts())).toBe(ofAllStores);
  await page.getByPlaceholder('Search by code/name').fill(store);
  await expect.poll(counts).toEqual([ofStore]);

  await goBack(page);
  await button(page, `Remove filter ${store}`).click();
  await expect.poll(() => countOf(pending)).toBe(ofAllStores);
});

test('a filter keeps the user group and shortens the blocks; closing the period returns to the first group', async ({
  phone,
  page,
}) => {
  const charts = bodiesOf(page, 'bring_user_group_task_status_wise_chart');
  await phone.open('BPMInsightsChartsTasks');
  await expect(blocks(page)).toHaveCount(4);
  await button(page, 'More..').click();
  await expect(blocks(page)).toHaveCount(6);
  await expect(button(page, 'Less..')).toBeVisible();

  await radio(page, 'Sales associate').click();
  await filterByStore(page, 'Dunvale Indiranagar');
  // The blocks were expanded before, so the return of this button shows that the filter has
  // shortened them again.
  await expect(button(page, 'More..')).toBeVisible();
  // Matches a chip whose text starts with a word, a number and a dash, such as "Mar 1 - ", and so
  // passes over the chip of the store.
  await button(page, /^Remove filter \w+ \d+ - /).click();
  await expect(radio(page, 'Store manager')).toBeChecked();
  // Read as group and store: opening, choosing the second group, adding the store, closing the
  // period. The last pair is 1 with store 1, so the group is reset while the store filter stays.
  await expect
    .poll(() => charts.map(({ los_filter_id, store_ids }) => [los_filter_id, store_ids]))
    .toEqual([
      [1, ''],
      [2, ''],
      [2, '1'],
      [1, '1'],
    ]);
});

test('the blocks and charts of job work fail and retry on their own', async ({ phone, page }) => {
  const pie = 'bring_ticket_variable_radius_department_pie_chart';
  const operations = [
    'bring_ticket_department_wise_data',
    pie,
    'Bringtoplevelstoreticketsreport',
    'bring_user_group_wise_ticket_chart',
    'bring_ticket_department_store_wise_data',
  ];
  // One recorder per operation, in the order of the array above; the expected rows at the end
  // follow the same order.
  const bodies = operations.map((operation) => bodiesOf(page, operation));
  // Refuses the pie once. Exactly one error may appear, so the blocks have to load without it.
  await phone.fault({ kind: 'refuse', operation: pie, times: 1 });
  await phone.open('BPMInsightsChartsTickets', { flag: 'jobWork' });
  await expect(failed(page)).toHaveCount(1);
  await button(page, 'Try again').click();
  await expect(points(page)).toHaveCount(3);

  await tab(page, 'UserGroup').click();
  await expect(chart(page, 1).getByText('Stores with the most tickets').first()).toBeVisible();
  await expect(chart(page, 2).getByText('Tickets of the user group').first()).toBeVisible();

  await counter(page, 'Replace a zip').click();
  await expect(heading(page, /^JobWorks Store Wise\([1-9]\d*\)$/)).toBeVisible();
  // The pie is the one operation with two requests, so the retry repeated nothing else. The value
  // 483 comes with the jobWork flag and has to reach all five.
  expect(bodies.map((sent) => sent.map((body) => body.los_filter_type))).toEqual([
    [483],
    [483, 483],
    [483],
    [483],
    [483],
  ]);
});

test('a sales block pages through the filtered store, even while the chart has failed', async ({ phone, page }) => {
  // No limit is set, so the chart stays broken for the whole test and the block must work
  // regardless.
  await phone.fault({ kind: 'garbage', operation: 'bring_sales_vs_target_bar_chart' });
  await phone.open('BPMInsightsChartsSales');
  await filterByStore(page, 'Dunvale Koramangala');
  await expect(failed(page)).toBeVisible();
  const requests = bodiesOf(page, 'bring_store_sales_vs_target');
  // Passes the real page on but overrides its currency: "$" on page 1 and null on later ones. The
  // later rows must therefore take their currency from the first page.
  await page.route('**/bring_store_sales_vs_target', async (route) => {
    const currency = route.request().postDataJSON().page_number === 1 ? '$' : null;
    await route.fulfill({ json: { ...(await (await route.fetch()).json()), currency } });
  });
  await button(page, /^Target, /).click();
  await expect(heading(page, 'Sales Store Wise(30)')).toBeVisible();
  await expect(page.getByText('Store code : DV102').first()).toBeVisible();

  // Only the first page named its currency.
  const firstDay = page.getByText(dayjs(String(requests[0]?.start_date)).format('DD/MM/YYYY'));
  // The wheel scrolls what lies under the pointer, so the pointer is put over the list first.
  await page.getByText('Store code : DV102').first().hover();
  // Scrolls again until the row of the period's first day is reached. The short inner timeout lets
  // a failed attempt give way to the next turn of the wheel.
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(firstDay).toBeInViewport({ timeout: 500 });
  }).toPass();
  await expect(page.getByText(/^₹/).filter({ visible: true })).toHaveCount(0);
  // The wheel may turn several times, yet each page has to be requested just once and in order.
  expect(requests.map(({ page_number }) => page_number)).toEqual([1, 2]);
});

test('a chart whose library is out of reach says so, then draws and announces names as they are', async ({
  phone,
  page,
}) => {
  // Puts an ampersand and angle brackets into the series name. If the name were treated as markup,
  // "<goal>" would vanish from the legend instead of being shown.
  await page.route('**/bring_sales_vs_target_bar_chart', async (route) => {
    const response = await (await route.fetch()).text();
    await route.fulfill({ body: response.replaceAll('Target', 'Plan & <goal>') });
  });
  await page.route('**/highcharts.js', (route) => route.abort());
  await phone.open('BPMInsightsChartsSales');
  await expect(page.getByText('The chart could not be drawn')).toBeVisible();
  expect(phone.takeErrors()).toContain('Page error: Highcharts is not defined');

  // The block on the script must be lifted before the retry, which has to load the library again
  // and not merely redraw.
  await page.unroute('**/highcharts.js');
  await button(page, 'Try again').click();
  await expect(chart(page).locator('.highcharts-legend-item').last()).toHaveText('Plan & <goal>');
  // The label is for screen readers, so it is enough that the element is in the page; it need not
  // be visible.
  await expect(
    chart(page)
      .getByLabel(/₹\. Plan & <goal>\.$/)
      .first(),
  ).toBeAttached();
});
