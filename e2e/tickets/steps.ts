import type { Page } from '@playwright/test';
import { button, chooseFromLibrary, expect } from '../phone';

export const row = (page: Page, label: string) =>
  page.getByRole('button', { name: new RegExp(`^${label}\\b.*: `) }).first();

/** Fills a row through its picker screen. */
export async function choose(page: Page, label: string, option: string) {
  await row(page, label).click();
  await page.getByRole('button', { name: new RegExp(`^${option}( \\(\\w+\\))?$`) }).click();
  await expect(row(page, label)).toHaveAccessibleName(new RegExp(`: ${option}$`));
}

export async function pickPhoto(page: Page, tile: string) {
  await button(page, tile).click();
  await chooseFromLibrary(page);
}
