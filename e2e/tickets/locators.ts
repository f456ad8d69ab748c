import type { Page } from '@playwright/test';
import { button, expect } from '../phone';

export const field = (page: Page, label: string) =>
  page.getByRole('textbox', { name: new RegExp(`^${label}(, required)?$`) });
export const row = (page: Page, label: string) =>
  page.getByRole('button', { name: new RegExp(`^${label}\\b.*: `) }).first();
export const panel = (page: Page, title: string) => page.getByRole('dialog', { name: title, exact: true });

/** Fills a row through its picker screen. */
export async function choose(page: Page, label: string, option: string) {
  await row(page, label).click();
  await page.getByRole('button', { name: new RegExp(`^${option}( \\(\\w+\\))?$`) }).click();
  await expect(row(page, label)).toHaveAccessibleName(new RegExp(`: ${option}$`));
}

export async function pickPhoto(page: Page, tile: string) {
  const chooser = page.waitForEvent('filechooser');
  await button(page, tile).click();
  await button(page, 'From Library').click();
  await (await chooser).setFiles('demo-server/files/window-winter.jpg');
}
