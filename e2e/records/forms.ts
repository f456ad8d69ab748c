import type { Page } from '@playwright/test';
import { button, tab } from '../phone';

export const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

export async function openTile(page: Page, name: string) {
  await tab(page, 'Manage').click();
  await button(page, name).click();
}

/** Opens a form row's picker, searches it and picks the option. */
export async function choose(page: Page, label: string, option: string) {
  await button(page, new RegExp(`^${label}: `)).click();
  await page.getByRole('searchbox', { name: 'Search..', exact: true }).fill(option);
  await button(page, option).click();
  await button(page, `${label}: ${option}`).waitFor();
}
