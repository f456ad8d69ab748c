import type { Page } from '@playwright/test';
import { button, formRow } from '../phone';

/** Opens a form row's picker, searches it and picks the option. */
export async function choose(page: Page, label: string, option: string) {
  await formRow(page, label).click();
  await page.getByRole('searchbox', { name: 'Search..', exact: true }).fill(option);
  await button(page, option).click();
  await button(page, `${label}: ${option}`).waitFor();
}
