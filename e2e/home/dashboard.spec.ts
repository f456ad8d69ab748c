/*
 * Drives the dashboard in a browser and checks its counters, charts, messages, failures and the
 * changes that come with the clock. The phone is bound before each test, but signing in is left to
 * the tests, because the first load starts there: a fault, a request listener or a faked clock
 * must be in place beforehand to affect or see it. Counts are compared with the lists behind them
 * rather than with fixed numbers.
 */
import type { Page } from '@playwright/test';
import { settle } from '../page';
import { countBehind, counter, expect, radio, tab, test } from '../phone';

/**
 * The button is found by the start of its name, since the rest changes with the chosen period, as
 * in "Period, This Week".
 */
async function choosePeriod(page: Page, name: string) {
  await page.getByRole('button', { name: /^Period/ }).click();
  await radio(page, name).click();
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
  // Expanding adds a second Tasks counter. Waiting for both matters, because last() would
  // otherwise settle on the one that was there before.
  await expect(counter(page, 'Tasks')).toHaveCount(2);
  await countBehind(counter(page, 'Tasks').last());
  await countBehind(counter(page, 'Support').last(), 'Ticket');
  await page.getByRole('tab', { name: 'Team' }).click();
  const team = await countBehind(counter(page, 'Tasks'));
  // Strictly greater, so a Team tab that still showed the own count would fail here.
  expect(team).toBeGreaterThan(own);
  await countBehind(counter(page, 'Support'), 'Ticket');
});

test('what waits for approval expands, and only for the own activities', async ({ phone }) => {
  const { page } = phone;
  await phone.signIn();
  await page.getByRole('button', { name: 'Show what to approve' }).click();
  await expect(page.getByText('Approved', { exact: true })).toBeVisible();
  await page.getByRole('tab', { name: 'Team' }).click();
  await expect(page.getByText('Team Activities')).toBeVisible();
  await expect(page.getByText('Approved', { exact: true })).toBeHidden();
});

test('each tab of the sales has its own chart, and the hours are those of today', async ({ phone }) => {
  const { page } = phone;
  await phone.signIn();
  const today = page.getByText('TODAY', { exact: true });
  const charts = page.locator('iframe');
  await tab(page, 'Hourly').click();
  await expect(today).toBeInViewport();
  // Strict matching also demands a single iframe at this point. After Daily is opened there may be
  // more, hence last() below.
  await expect(charts).toBeInViewport();
  await tab(page, 'Daily').click();
  // An element that is merely scrolled away still counts as visible, so its position in the
  // viewport is what tells the two tabs apart.
  await expect(today).not.toBeInViewport();
  await expect(charts.last()).toBeInViewport();
});

test('HTML and PDF messages open', async ({ phone }) => {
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
  const operations: string[] = [];
  // Keeps the last path segment, so a URL ending in /BringBpmTasksDashboardData is recorded as
  // BringBpmTasksDashboardData. Registered before signing in, or the first requests would be
  // missed.
  page.on('request', (request) => operations.push(request.url().split('/').pop() ?? ''));
  await phone.signIn('staff');
  await expect(counter(page, 'Tasks')).toBeVisible();
  await expect(page.getByText('Trending Posts')).toBeVisible();
  // This passes at once on an empty page, so the two visible parts above are awaited first.
  await expect(page.getByText('Visits')).toBeHidden();
  await expect(page.getByText('SALES PERFORMANCE')).toBeHidden();
  expect(operations).toContain('BringBpmTasksDashboardData');
  expect(operations).not.toContain('BringBpmVisitDashboardData');
  expect(operations.filter((name) => name.startsWith('bring_sales'))).toEqual([]);
});

test('a backend that fails can be retried from the screen', async ({ phone }) => {
  const { page } = phone;
  // The single press of Try again has to succeed, so both garbage answers must be used up before
  // it.
  await phone.fault({ kind: 'garbage', operation: 'get_mobile_brand_dashboard', times: 2 });
  await phone.signIn();
  await expect(page.getByText("The dashboard can't be loaded right now.")).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(counter(page, 'Tasks')).toBeVisible();
  await expect(page.getByText('Today Sales')).toBeVisible();

  // Without a limit this lasts until the fault of kind none. The posts have to stay on the screen
  // meanwhile.
  await phone.fault({ kind: 'garbage' });
  await tab(page, 'Tasks').click();
  await tab(page, 'Dashboard').click();
  await expect(page.getByText("The dashboard can't be loaded right now.")).toBeVisible();
  await expect(page.getByText('Trending Posts')).toBeVisible();
  await phone.fault({ kind: 'none' });
  // One for all figures.
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByText("The dashboard can't be loaded right now.")).toBeHidden();
});

test('the figures are requested once, and again for the new day at midnight', async ({ phone }) => {
  const { page } = phone;
  // Months count from zero, so this is 31 March, ten minutes before midnight.
  await page.clock.install({ time: new Date(2026, 2, 31, 23, 50) });
  const days: string[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith('/BringBpmTasksDashboardData')) days.push(request.postDataJSON().start_date);
  });
  await phone.signIn();
  await expect(counter(page, 'Tasks')).toBeVisible();
  await settle(page);
  // Fifteen minutes, from 23:50 to 00:05 of the next day. The exact list below would also fail on
  // a second request for 31 March.
  await page.clock.fastForward('15:00');
  await expect.poll(() => days).toEqual(['2026-03-31', '2026-04-01']);
});

test('the greeting follows the time of day while the home stays open', async ({ phone }) => {
  const { page } = phone;
  await page.clock.install({ time: new Date(2026, 2, 31, 12, 59) });
  await phone.signIn();
  await expect(counter(page, 'Tasks')).toBeVisible();
  await phone.open('BoxDashboard');
  await expect(page.getByText(/^Good Morning,/)).toBeVisible();
  // One minute, which takes the clock from 12:59 to 13:00 without reopening the home.
  await page.clock.fastForward('01:00');
  await expect(page.getByText(/^Good Afternoon,/)).toBeVisible();
});
