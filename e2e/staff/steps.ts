import type { Page } from '@playwright/test';
import { button, formRow, radio } from '../phone';

/** Sets both boxes of a span, to dates as "2031-02-05" or times as "09:30". */
export async function setSpan(page: Page, name: string, from: string, to: string) {
  for (const [end, value] of Object.entries({ from, to })) {
    await formRow(page, `${name} ${end}`).click();
    await page.locator('dialog[open] label input').fill(value);
    await button(page, 'Select').click();
  }
}

export const selectMode = (page: Page) => page.getByRole('switch', { name: 'Select', exact: true });
export const selectable = (page: Page, name: string) => page.getByRole('checkbox', { name });

export async function openAssignPanel(page: Page) {
  await button(page, /^Actions/).click();
  await button(page, 'Shifts').click();
}

/** Fills the assign panel for 5 February 2031. */
export async function fillAssignment(page: Page, shiftCode: string) {
  await formRow(page, 'Shift').click();
  await radio(page, shiftCode).click();
  await setSpan(page, 'Date Range', '2031-02-05', '2031-02-05');
  await setSpan(page, 'Time Range', '09:30', '17:00');
}
