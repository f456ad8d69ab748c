/*
 * Checks the Tasks and Insights tabs of the home and the notifications that feed the dashboard
 * badge. Numbers on screen are read together with the request bodies that were sent for them,
 * which shows both what was asked and when a reload happened. Faults and rewritten responses stand
 * in for slow, refused or malformed answers, and they are set up before the step that triggers the
 * request. Each test signs in by itself after the shared binding.
 */
import type { Page } from '@playwright/test';
import { bodiesOf, button, countBehind, counter, countOf, expect, heading, tab, test } from '../phone';

/**
 * The array it returns keeps growing as requests are sent, so call it before the step whose
 * requests matter.
 */
const watchCounts = (page: Page) => bodiesOf(page, 'BringStatusWithCountByVoucherType');

test.beforeEach(({ phone }) => phone.bind());

test('each count of the Tasks tab is that of the list behind it, for the team and for what to approve', async ({
  phone,
}) => {
  const { page } = phone;
  await phone.signIn();
  // Starts after signing in and before the tab is opened, so the list below begins with the first
  // requests of the Tasks tab.
  const bodies = watchCounts(page);

  await tab(page, 'Tasks').click();
  await expect(tab(page, 'Team')).toHaveAttribute('aria-selected', 'true');
  const ofTeam = await countBehind(counter(page, 'Pending'));
  await tab(page, 'Mine').click();
  expect(await countBehind(counter(page, 'Pending'))).toBeLessThan(ofTeam);

  await page.getByRole('switch', { name: 'To be approved' }).click();
  // Pending drops to 0 in this mode, so waiting for it makes sure that Submitted is read from the
  // new counts and not from those of Mine.
  await expect(page.getByRole('button', { name: 'Pending, 0' })).toBeVisible();
  expect(await countBehind(counter(page, 'Submitted'))).toBeGreaterThan(0);

  await tab(page, 'Stationary').click();
  await expect(counter(page, 'Dispatched')).toBeVisible();
  const teamCounts = { is_main_user: false, from_main_dashboard: true };
  // An array must match in length too, so there are exactly nine requests: three for Team, three
  // for Mine and three for what to approve. Opening Stationary therefore adds none, as its counts
  // came with the others. The last two groups differ in from_main_dashboard, which turns false for
  // approvals.
  expect(bodies).toMatchObject([
    { voucher_type: 28, ...teamCounts },
    { voucher_type: 98, los_filter_type: 0, ...teamCounts },
    { voucher_type: 98, los_filter_type: 1, ...teamCounts },
    ...Array(3).fill({ is_main_user: true, from_main_dashboard: true }),
    ...Array(3).fill({ is_main_user: true, from_main_dashboard: false }),
  ]);
});

test('a late response to an earlier view never replaces the newer one', async ({ phone }) => {
  const { page } = phone;
  await phone.signIn();
  // The limit of one lets the delay hit the first request of the Team view, while the requests of
  // Mine are answered without it.
  await phone.fault({ kind: 'delay', ms: 1000, operation: 'BringStatusWithCountByVoucherType', times: 1 });
  // Left without await on purpose: the wait has to begin before the click that sends the request,
  // and awaiting it here would block that click.
  const ofTeam = page.waitForRequest(/BringStatusWithCountByVoucherType/);
  await tab(page, 'Tasks').click();
  await tab(page, 'Mine').click();
  const own = await countOf(counter(page, 'Pending'));
  // Waits in turn for the request, its response and the end of the body, so the late answer has
  // really arrived. A request that failed has a null response, which the optional call skips.
  await (await (await ofTeam).response())?.finished();
  // There is nothing to wait for: the late response changes nothing.
  await page.waitForTimeout(200);
  await expect(counter(page, 'Pending')).toHaveAccessibleName(`Pending, ${own}`);
});

test('the period of the counts comes from the filter, and goes with its chip', async ({ phone }) => {
  const { page } = phone;
  await phone.signIn();
  await tab(page, 'Tasks').click();
  // Matched by its start, so the same locator finds the chip again after the period in its name
  // has changed.
  const chip = page.getByRole('button', { name: /^Remove filter/ });
  const last30Days = (await chip.textContent()) ?? '';
  const ofMonth = await countOf(counter(page, 'Pending'));

  await button(page, 'Filter').click();
  await page.getByText('Today', { exact: true }).last().click();
  await page.getByRole('button', { name: 'APPLY' }).click();
  await expect(chip).not.toHaveText(last30Days);
  await expect(counter(page, 'Pending')).not.toHaveAccessibleName(`Pending, ${ofMonth}`);

  // Removing the chip does not leave the counts without a period: the chip comes back with its
  // first text, and the count returns to ofMonth.
  await chip.click();
  await expect(chip).toHaveText(last30Days);
  await expect(counter(page, 'Pending')).toHaveAccessibleName(`Pending, ${ofMonth}`);
});

test('insights compare the period that is chosen', async ({ phone }) => {
  const { page } = phone;
  await phone.signIn();
  // Refuses just the alerts, and once. The Sales card still has to load beside the error, and one
  // retry then brings the summary.
  await phone.fault({ kind: 'refuse', operation: 'voucher_list_data', times: 1 });
  await tab(page, 'Insights').click();
  const sales = page.getByRole('button', { name: /^Sales/ });
  await expect(sales).toContainText('Last week');
  await expect(page.getByText("The alerts can't be loaded right now.")).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(heading(page, 'Summary')).toBeVisible();

  // Fails the first load after the period is changed. The retry must show "Last month", which
  // proves that the choice of This Month survived the failure.
  await phone.fault({ kind: 'garbage', operation: 'bring_mobile_brand_insights', times: 1 });
  await page.getByRole('button', { name: 'Period, This Week' }).click();
  await page.getByRole('radio', { name: 'This Month' }).click();
  await expect(page.getByText('Something went wrong !!')).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(sales).toContainText('Last month');
});

test('without alerts the insights have no summary, and keep their period', async ({ phone }) => {
  const { page } = phone;
  await phone.signIn();
  await page.route('**/voucher_list_data', (route) => route.fulfill({ json: { api_status_id: 200, Data: null } }));
  await tab(page, 'Insights').click();
  // Awaited first, because a missing Summary proves nothing until the insights are on the screen.
  await expect(button(page, /^Sales/)).toBeVisible();
  await expect(heading(page, 'Summary')).toBeHidden();
  await expect(button(page, 'Period, This Week')).toBeVisible();
});

test('a double tap marks one alert as read, once, and lowers the dashboard badge', async ({ phone }) => {
  const { page } = phone;
  await phone.signIn();
  await page.getByRole('button', { name: 'Notifications, 45' }).click();
  // Two things catch a double tap that counts twice: a second request raises marks to 2, and
  // marking a further alert lowers the heading from 45 to 43 instead of 44.
  let marks = 0;
  page.on('request', (request) => {
    if (request.url().endsWith('/mark_user_notification')) marks += 1;
  });
  await page
    .getByRole('button', { name: /^Mark as read/ })
    .first()
    .dblclick();
  await expect(page.getByRole('heading', { name: 'Notifications(44)' })).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('button', { name: 'Notifications, 44' })).toBeVisible();
  expect(marks).toBe(1);
});

test('a user who may not monitor tasks has no Task sub-tab', async ({ phone }) => {
  const { page } = phone;
  // Fetches the real answer and takes out the TaskMonitor app, keeping the rest of the record. It
  // is set before signing in so that it applies from the first load.
  await page.route('**/get_mobile_brand_dashboard/**', async (route) => {
    const response = await route.fetch();
    const record = await response.json();
    const apps = record.apps.filter(({ app_name }: { app_name: string }) => app_name !== 'TaskMonitor');
    await route.fulfill({ response: response, json: { ...record, apps } });
  });
  await phone.signIn('staff');
  await tab(page, 'Tasks').click();
  await expect(tab(page, 'Support')).toHaveAttribute('aria-selected', 'true');
  // A count of zero demands that the tab is absent, which is stricter than being hidden.
  await expect(tab(page, 'Task')).toHaveCount(0);
  await expect(tab(page, 'Team')).toHaveCount(0);
  await tab(page, 'Stationary').click();
  await expect(counter(page, 'Pending')).toBeVisible();
});

test('counts that are not a list fail, and a write reloads them', async ({ phone }) => {
  const { page } = phone;
  await phone.signIn();
  const notAList = { json: { api_status_id: 200 } };
  // The answer has no list in it and replaces one of the three count responses. That single bad
  // answer is enough to make the tab offer a retry.
  await page.route('**/BringStatusWithCountByVoucherType', (route) => route.fulfill(notAList), { times: 1 });
  const bodies = watchCounts(page);
  await tab(page, 'Tasks').click();
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
  // Pins the number of requests before leaving the tab, so the three further ones at the end can
  // be put down to the return.
  await expect.poll(() => bodies.length).toBe(3);

  await tab(page, 'Dashboard').click();
  await page.getByRole('button', { name: /^Notifications/ }).click();
  await page
    .getByRole('button', { name: /^Mark as read/ })
    .first()
    .click();
  await expect(page.getByRole('heading', { name: 'Notifications(44)' })).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  // Try again was never pressed, so the second round of undefined, 0 and 1 follows from marking
  // the alert as read and coming back.
  await tab(page, 'Tasks').click();
  await expect(counter(page, 'Pending')).toBeVisible();
  await expect
    .poll(() => bodies.map(({ los_filter_type }) => los_filter_type))
    .toEqual([undefined, 0, 1, undefined, 0, 1]);
});
