import type { Page } from '@playwright/test';
import { bodiesOf, button, chart, expect, goBack, holdBack, radio, tab, test } from '../phone';

const store = (page: Page, name: string) => chart(page, 0).locator('.highcharts-xaxis-labels').getByText(name);

test('the charts service signs in, renders its charts and narrows them by a filter', async ({ phone, page }) => {
  const logged: string[] = [];
  page.on('console', (message) => logged.push(message.text()));
  await phone.start();
  const bodies = bodiesOf(page, 'Bringtopleveldatewiseticketsreport');
  const signIn = page.waitForResponse('**/charts/UserLogin');
  await phone.open('IAQuestionChart');
  for (const [index, title] of ['Tasks by store', 'Tickets by store', 'Tickets by day'].entries()) {
    await expect(chart(page, index).locator('.highcharts-title')).toHaveText(title);
    await expect(chart(page, index).locator('.highcharts-series .highcharts-point').first()).toBeAttached();
  }
  await expect(store(page, 'Indiranagar')).toBeVisible();

  await button(page, 'Filter').click();
  await page.getByRole('checkbox', { name: 'South' }).click();
  await button(page, 'CLEAR ALL').click();
  await page.getByRole('checkbox', { name: 'West' }).click();
  await tab(page, 'STATUS').click();
  await radio(page, 'Active').click();
  await tab(page, 'DATE RANGE').click();
  await radio(page, 'Last 7 days').click();
  await button(page, 'APPLY').click();

  await expect(store(page, 'Panaji')).toBeVisible();
  await expect(store(page, 'Indiranagar')).toBeHidden();
  await expect(chart(page, 0).locator('.highcharts-legend-item')).toHaveText(['Assigned', 'Active']);
  const day = expect.stringMatching(/^\d{4}-\d\d-\d\d$/);
  expect(bodies.at(-1)).toEqual({
    start_date: day,
    end_date: day,
    region_ids: '2',
    state_ids: '',
    store_group_ids: '',
    user_group_ids: '',
    department_ids: '',
    tasks_ids: '',
    task_status_id: 2,
  });
  const { TokenUserKey } = await (await signIn).json();
  expect(logged.join()).not.toContain(TokenUserKey);

  // The next visit shows these charts until those of the default filter have loaded.
  await goBack(page);
  const release = await holdBack(page, 'UserLogin');
  await page.evaluate(() => window.openScreen('IAQuestionChart'));
  await expect(chart(page, 0).locator('.highcharts-legend-item')).toHaveText(['Assigned', 'Active']);
  release();
  await expect(chart(page, 0).locator('.highcharts-legend-item')).toHaveText(['Assigned', 'Open']);
});

test('a refused sign-in and a response without a chart are shown, and can be retried', async ({ phone, page }) => {
  await phone.start();
  await page.route('**/charts/UserLogin', (route) => route.continue({ postData: { Password: 'wrong' } }), { times: 1 });
  await phone.open('IAQuestionChart');
  await expect(page.getByText('The charts service refused the sign-in')).toBeVisible();

  await page.route(
    '**/charts/Bringtoplevelstoreticketsreport',
    (route) => route.continue({ headers: { ...route.request().headers(), database: 'unknown' } }),
    { times: 1 },
  );
  await button(page, 'Try again').click();
  await expect(page.getByText('The charts service returned no chart')).toBeVisible();
  await expect(chart(page, 0).locator('.highcharts-title')).toHaveText('Tasks by store');

  await button(page, 'Try again').click();
  await expect(chart(page, 2).locator('.highcharts-title')).toHaveText('Tickets by day');
  await expect(button(page, 'Try again')).toBeHidden();
});
