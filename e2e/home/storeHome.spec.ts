import type { Page, Request } from '@playwright/test';
import { countBehind, counter, countOf, expect, tab, test } from '../phone';

/** The bodies of all requests for status counts, as they are sent. */
function watchCounts(page: Page) {
  const bodies: Record<string, unknown>[] = [];
  page.on('request', (request: Request) => {
    if (request.url().endsWith('/BringStatusWithCountByVoucherType')) bodies.push(request.postDataJSON());
  });
  return bodies;
}

test.beforeEach(({ phone }) => phone.bind());

test('each count of the Tasks tab is that of the list behind it, for the team and for what to approve', async ({
  phone,
}) => {
  const { page } = phone;
  await phone.signIn();
  const asked = watchCounts(page);

  await tab(page, 'Tasks').click();
  await expect(page.getByText('My team', { exact: true })).toBeVisible();
  const ofTeam = await countBehind(counter(page, 'Pending'));
  await page.getByRole('button', { name: 'Mine', exact: true }).click();
  await expect(page.getByText('My own', { exact: true })).toBeVisible();
  expect(await countBehind(counter(page, 'Pending'))).toBeLessThan(ofTeam);

  await page.getByRole('switch', { name: 'To be approved' }).click();
  await expect(page.getByRole('button', { name: 'Pending, 0' })).toBeVisible();
  expect(await countBehind(counter(page, 'Submitted'))).toBeGreaterThan(0);

  await tab(page, 'Stationary').click();
  await expect(counter(page, 'Ready To Dispatch')).toBeVisible();
  const teamCounts = { is_main_user: false, from_main_dashboard: true };
  expect(asked).toMatchObject([
    { voucher_type: 28, ...teamCounts },
    { voucher_type: 98, los_filter_type: 0, ...teamCounts },
    { voucher_type: 98, los_filter_type: 1, ...teamCounts },
    ...Array(3).fill({ is_main_user: true, from_main_dashboard: true }),
    ...Array(3).fill({ is_main_user: true, from_main_dashboard: false }),
  ]);
});

test('a late answer to an earlier view never takes the place of the newer one', async ({ phone }) => {
  const { page } = phone;
  await phone.signIn();
  await phone.fault({ kind: 'delay', ms: 1000, operation: 'BringStatusWithCountByVoucherType', times: 1 });
  const ofTeam = page.waitForRequest(/BringStatusWithCountByVoucherType/);
  await tab(page, 'Tasks').click();
  await page.getByRole('button', { name: 'Mine', exact: true }).click();
  const own = await countOf(counter(page, 'Pending'));
  await (await (await ofTeam).response())?.finished();
  // There is nothing to wait for: the late answer changes nothing.
  await page.waitForTimeout(200);
  await expect(counter(page, 'Pending')).toHaveAccessibleName(`Pending, ${own}`);
});

test('the period of the counts comes from the filter, and goes with its chip', async ({ phone }) => {
  const { page } = phone;
  await phone.signIn();
  await tab(page, 'Tasks').click();
  const chip = page.getByRole('button', { name: /^Remove filter/ });
  const last30Days = (await chip.textContent()) ?? '';
  const ofMonth = await countOf(counter(page, 'Pending'));

  await page.getByRole('button', { name: 'Filter', exact: true }).click();
  await page.getByText('Today', { exact: true }).last().click();
  await page.getByRole('button', { name: 'APPLY' }).click();
  await expect(chip).not.toHaveText(last30Days);
  await expect(counter(page, 'Pending')).not.toHaveAccessibleName(`Pending, ${ofMonth}`);

  await chip.click();
  await expect(chip).toHaveText(last30Days);
  await expect(counter(page, 'Pending')).toHaveAccessibleName(`Pending, ${ofMonth}`);
});

test('insights compare the period that is chosen', async ({ phone }) => {
  const { page } = phone;
  await phone.signIn();
  await tab(page, 'Insights').click();
  const sales = page.getByRole('button', { name: /^Sales/ });
  await expect(sales).toContainText('Last week');

  await phone.fault({ kind: 'garbage', operation: 'bring_mobile_brand_insights', times: 1 });
  await page.getByRole('button', { name: 'Period, This Week' }).click();
  await page.getByRole('radio', { name: 'This Month' }).click();
  await expect(page.getByText('Something went wrong !!')).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(sales).toContainText('Last month');
});

test('an alert marked as read lowers the badge of the dashboard', async ({ phone }) => {
  const { page } = phone;
  await phone.signIn();
  await page.getByRole('button', { name: 'Notifications, 45' }).click();
  await page
    .getByRole('button', { name: /^Mark as read/ })
    .first()
    .click();
  await expect(page.getByRole('heading', { name: 'Notifications(44)' })).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('button', { name: 'Notifications, 44' })).toBeVisible();
});

test('who may not monitor tasks sees no counts of them and asks for none', async ({ phone }) => {
  const { page } = phone;
  await page.route('**/get_mobile_brand_dashboard/**', async (route) => {
    const answer = await route.fetch();
    const record = await answer.json();
    const apps = record.apps.filter(({ app_name }: { app_name: string }) => app_name !== 'TaskMonitor');
    await route.fulfill({ response: answer, json: { ...record, apps } });
  });
  await phone.signIn('staff');
  const asked = watchCounts(page);
  await tab(page, 'Tasks').click();
  await expect(tab(page, 'Support')).toHaveAttribute('aria-selected', 'true');
  await expect(tab(page, 'Task')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'My team' })).toHaveCount(0);
  await tab(page, 'Stationary').click();
  await expect(counter(page, 'Pending')).toBeVisible();
  expect(asked.map(({ voucher_type }) => voucher_type)).toEqual([98, 98]);
});
