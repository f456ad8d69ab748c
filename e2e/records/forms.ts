import type { Page } from '@playwright/test';
import { button, tab } from '../phone';

export const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
export const radio = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
export const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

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

/** Collects the bodies posted to an operation from now on. */
export function bodiesOf(page: Page, operation: string) {
  const bodies: unknown[] = [];
  page.on('request', (request) => {
    if (request.method() === 'POST' && request.url().endsWith(operation)) bodies.push(request.postDataJSON());
  });
  return bodies;
}
