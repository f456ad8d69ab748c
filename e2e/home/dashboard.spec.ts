import type { Page } from '@playwright/test';
import { countBehind, counter, expect, test } from '../phone';

async function choosePeriod(page: Page, name: string) {
  await page.getByRole('button', { name: /^Period/ }).click();
  await page.getByRole('radio', { name, exact: true }).click();
}

test.beforeEach(async ({ phone }) => {
  await phone.bind();
});

test('each count is that of the list behind it, for the view and the period', async ({ phone }) => {
  const { page } = phone;
  await phone.signIn();
  await countBehind(counter(page, 'Tasks'));
  await choosePeriod(page, 'This Month');
  const own = await countBehind(counter(page, 'Tasks'));
  await page.getByRole('button', { name: 'Show what to approve' }).click();
  await countBehind(counter(page, 'Tasks').last());
  await page.getByRole('tab', { name: 'Team' }).click();
  const team = await countBehind(counter(page, 'Tasks'));
  expect(team).toBeGreaterThan(own);
});

test('what waits for approval unfolds, and only for the own activities', async ({ phone }) => {
  const { page } = phone;
  await phone.signIn();
  await page.getByRole('button', { name: 'Show what to approve' }).click();
  await expect(page.getByText('Approved', { exact: true })).toBeVisible();
  await page.getByRole('tab', { name: 'Team' }).click();
  await expect(page.getByText('Team Activities')).toBeVisible();
  await expect(page.getByText('Approved', { exact: true })).toBeHidden();
});

test('a message opens, whatever it is made of', async ({ phone }) => {
  const { page } = phone;
  await phone.signIn();
  await page.getByRole('button', { name: /Winter window/ }).click();
  await expect(page.getByRole('heading', { name: 'Announcement' })).toBeVisible();
  const html = page.frameLocator('iframe');
  await expect(html.getByText('goes live on Friday')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();

  await page.getByRole('button', { name: /Fire safety/ }).click();
  await expect(page.getByRole('heading', { name: 'News' })).toBeVisible();
  await expect(page.getByTitle('Document')).toBeVisible();
});

test('a user without a permission sees no counter and causes no request for it', async ({ phone }) => {
  const { page } = phone;
  const asked: string[] = [];
  page.on('request', (request) => asked.push(request.url().split('/').pop() ?? ''));
  await phone.signIn('staff');
  await expect(counter(page, 'Tasks')).toBeVisible();
  await expect(page.getByText('Trending Posts')).toBeVisible();
  await expect(page.getByText('Visits')).toBeHidden();
  await expect(page.getByText('SALES PERFORMANCE')).toBeHidden();
  expect(asked).toContain('BringBpmTasksDashboardData');
  expect(asked).not.toContain('BringBpmVisitDashboardData');
  expect(asked.filter((name) => name.startsWith('bring_sales'))).toEqual([]);
});

test('a backend that fails is asked again from the screen', async ({ phone }) => {
  const { page } = phone;
  await phone.fault({ kind: 'garbage', operation: 'get_mobile_brand_dashboard', times: 2 });
  await phone.signIn();
  await expect(page.getByText("The dashboard can't be loaded right now.")).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(counter(page, 'Tasks')).toBeVisible();
});
