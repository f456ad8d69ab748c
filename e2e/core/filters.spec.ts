import type { Page } from '@playwright/test';
import dayjs from 'dayjs';
import { button, expect, tab, test } from '../phone';

/** The chip of a period that began some days ago. */
const chip = (page: Page, from: number, to = 0) => {
  const day = (ago: number) => dayjs().subtract(ago, 'day').format('MMM DD');
  return page.getByRole('button', { name: `Remove filter ${day(from)} - ${day(to)}` });
};
const press = (page: Page, name: string) => button(page, name).click();

test.beforeEach(async ({ phone }) => {
  await phone.bind();
  await phone.signIn();
});

test('a list shows the period that its filter returns, and closing it returns to the opening one', async ({
  phone: { page },
}) => {
  await tab(page, 'Tasks').click();
  await expect(chip(page, 29)).toBeVisible();

  await press(page, 'Filter');
  await page.getByRole('radio', { name: 'Custom' }).click();
  await expect(page.getByRole('radio', { name: 'Last 30 days' })).toBeChecked();
  await page.getByRole('radio', { name: 'Yesterday' }).click();
  await press(page, 'APPLY');
  await expect(chip(page, 1, 1)).toBeVisible();

  await press(page, 'Filter');
  await page.getByRole('button', { name: /^From Date/ }).click();
  await page.getByLabel('Choose a date').last().fill(dayjs().subtract(3, 'day').format('YYYY-MM-DD'));
  await press(page, 'Select');
  await expect(page.getByRole('radio', { name: 'Custom' })).toBeChecked();
  await press(page, 'APPLY');
  await chip(page, 3, 1).click();
  await expect(chip(page, 29)).toBeVisible();
});

test('the last of many stores can be chosen, and stays chosen through a search', async ({ phone: { page } }) => {
  const store = page.getByRole('checkbox', { name: 'Dunvale Guwahati' });
  await expect(tab(page, 'Tasks')).toBeVisible();
  await page.evaluate("openScreen('BPMInsightsChartsTasksFilter', { filterCallBack() {} })");

  await page.getByRole('tab', { name: 'Stores' }).click();
  await page.getByRole('checkbox', { name: 'Dunvale Indiranagar' }).hover();
  await expect(async () => {
    await page.mouse.wheel(0, 600);
    await expect(store).toBeInViewport({ timeout: 300 });
  }).toPass();
  await store.click();

  await page.getByPlaceholder('Search Product').fill('guwa');
  await expect(page.getByRole('checkbox')).toHaveCount(1);
  await expect(store).toBeChecked();
  await press(page, 'CLEAR ALL');
  await expect(store).not.toBeChecked();
});
