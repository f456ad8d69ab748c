/*
 * Checks the sales reports of a store, the resource list and the visit charts, chiefly by what
 * they request and what stays on screen when a load fails. The reports ask for a store before they
 * load, while the other two screens load on opening and again on return. Recorders are therefore
 * set before a screen is opened, and faults before the store is chosen or the user goes back. The
 * app setting for the reports applies to their group alone.
 */
import type { Page } from '@playwright/test';
import { settle } from '../page';
import { bodiesOf, button, expect, formRow, goBack, heading, tab, test } from '../phone';

/**
 * The exact match keeps out longer texts that contain the name, and last() picks one when the name
 * stands on the page more than once.
 */
async function chooseStore(page: Page, name: string) {
  await formRow(page, 'Store').click();
  await page.getByText(name, { exact: true }).last().click();
}

test.describe('a company with sales reports', () => {
  test.use({ app: 'bpm-external' });

  test('a manager reads the top styles and the sales of a store', async ({ phone, page }) => {
    const requests: string[] = [];
    // Records the report requests by their URL. It starts before the app does, so a request sent
    // before a store is chosen would show up as well.
    page.on('request', (request) => /top_ten|week_sales/.test(request.url()) && requests.push(request.url()));
    await phone.start();
    await tab(page, 'Insights').click();
    await page.getByText('Last week top 10 styles').click();
    await expect(heading(page, 'Last Week Top Styles')).toBeVisible();

    await chooseStore(page, 'Dunvale Koramangala');
    await expect(heading(page, 'Last Week Top Styles(10)')).toBeVisible();
    await expect(page.getByText('Rank: 1', { exact: true })).toBeVisible();
    await expect(page.getByText(/^Sale: Qty: \d+\s+Amt: ₹\s[\d,.]+$/).first()).toBeVisible();
    // Exactly one request, so opening the report sent none and choosing the store sent one. Its
    // path has to end in an id of 36 hexadecimal digits and hyphens.
    expect(requests).toEqual([expect.stringMatching(/get_last_week_top_ten_styles\/[\da-f-]{36}$/)]);

    // Every demo store sells something.
    await page.route('**/get_last_week_top_ten_styles/*', (route) =>
      route.fulfill({ json: { api_status_id: 200, styles: null } }),
    );
    // Choosing another store sends a new request, which now gets null for its styles. That has to
    // read as an empty list with a count of 0, not as a failure.
    await chooseStore(page, 'Dunvale Indiranagar');
    await expect(page.getByText('No data found !!')).toBeVisible();
    await expect(heading(page, 'Last Week Top Styles(0)')).toBeVisible();

    await goBack(page);
    await page.getByText('Last month top 10 styles').click();
    // Set before the store is chosen, as that choice sends the request. The message of the refusal
    // has to appear on the screen as it is.
    await phone.fault({ kind: 'refuse', operation: 'get_top_ten_styles_last_month', messages: ['Closed'], times: 1 });
    await chooseStore(page, 'Dunvale Indiranagar');
    await expect(page.getByText('Closed', { exact: true })).toBeVisible();
    await button(page, 'Try again').click();
    await expect(heading(page, 'Last Month Top Styles(10)')).toBeVisible();

    await goBack(page);
    await page.getByText('Last week sales', { exact: true }).click();
    await chooseStore(page, 'Dunvale Indiranagar');
    await expect(heading(page, 'Last Week Sales(7)')).toBeVisible();
    // The locator is strict, so exactly one of the seven rows may be a Sunday, as in any seven
    // days in a row. A row reads like "5th April 2026, Sunday".
    await expect(page.getByText(/^\d+(st|nd|rd|th) \w+ \d{4}, Sunday$/)).toBeVisible();
  });
});

test('a resource opens the charts, and a failed reload keeps the list', async ({ phone, page }) => {
  await phone.start();
  const bodies = bodiesOf(page, 'voucher_list_data');
  await phone.open('BPMInsightsResourceList', { params: { dataRow: { type: 37, name: 'Stores' } } });
  const rows = page.getByRole('button', { name: /Pending : \d+/ });
  // Ten rows are one full page, in line with the page_limit of 10 in the request.
  await expect(rows).toHaveCount(10);

  await rows.first().click();
  await expect(heading(page, 'Insights')).toBeVisible();
  // Set while the charts are open, so the first load has succeeded and it is the reload on return
  // that is refused.
  await phone.fault({ kind: 'refuse', operation: 'voucher_list_data' });
  await goBack(page);
  const body = { master_type: 2, page_number: 1, page_limit: 10, voucher_type: 37 };
  // Two equal bodies: one from opening the list, one from coming back. The type 37 of the opened
  // row is sent as voucher_type.
  await expect.poll(() => bodies).toEqual([body, body]);
  // The ten rows were there before the refusal, so counting them means something only once the
  // failed reload has been dealt with.
  await settle(page);
  await expect(rows).toHaveCount(10);
});

test('the visit insights render the two charts of their root, and reload on return', async ({ phone, page }) => {
  await phone.start();
  const bodies = bodiesOf(page, 'Bringtoplevelstoreticketsreport');
  const period = { fromDate: '2000-01-01', toDate: '2999-12-31' };
  await phone.open('BPMInsightsChartsVisits', { root: 'Support', pageTitle: 'Support', ...period });
  // The charts are drawn inside iframes, which page locators do not look into, so the frame is
  // picked by its position and entered first.
  const chart = (index: number) => page.locator('iframe').nth(index).contentFrame();
  await expect(chart(0).locator('.highcharts-column-series .highcharts-point').first()).toBeVisible();
  // Compared as text, because this also fixes the order of the keys and the exact set of them,
  // spelling included, which a comparison of objects would not do for order.
  expect(bodies.map((body) => JSON.stringify(body))).toEqual([
    '{"user_group_ids":"","store_group_ids":"","storetypes_ids":"","state_ids":"","tasks_ids":"","tab_name":"",' +
      '"dasboard_name":"","group_name":"","start_date":"2000-01-01","end_date":"2999-12-31"}',
  ]);

  await tab(page, 'Reports').click();
  await expect(chart(1).locator('.highcharts-title')).toHaveText('Tickets by day');
  await expect(chart(1).locator('.highcharts-spline-series .highcharts-graph').first()).toBeAttached();

  // The screen has no links, so a notification leads away from it.
  await page.evaluate(() => window.tapNotification({ type: 'back_store_sr', voucher_params: '{}' }));
  // Makes sure that the visit insights have been left before the fault is set and the way back is
  // tested.
  await expect(heading(page, /^Stock Request/)).toBeVisible();
  // Hits the second chart only. On return the first one sends its second request, while the other
  // offers a retry and keeps the chart it had drawn.
  await phone.fault({ kind: 'refuse', operation: 'Bringtopleveldatewiseticketsreport' });
  await goBack(page);
  await expect.poll(() => bodies.length).toBe(2);
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(chart(1).locator('.highcharts-title')).toHaveText('Tickets by day');
});
