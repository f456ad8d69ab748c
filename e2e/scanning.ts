import type { Page } from '@playwright/test';
import { button, expect } from './phone';

const entry = (page: Page) => page.getByRole('textbox', { name: 'Enter barcode' });

/** Opens the field for typed codes, unless it is open. */
async function showEntry(page: Page) {
  const opener = button(page, 'Enter Barcode');
  if ((await opener.getAttribute('aria-expanded')) !== 'true') await opener.click();
}

/** On a scanner screen: opens the field for typed codes and waits until it takes keys. */
export async function openEntry(page: Page) {
  await showEntry(page);
  await expect(entry(page)).toBeFocused();
}

/** On a scanner screen: sends the codes as a hardware scanner does, without a pause. */
export async function scanCodes(page: Page, ...codes: string[]) {
  await openEntry(page);
  for (const code of codes) await typeAtOnce(page, code);
}

/** On a scanner screen: types a code and taps "Submit". */
export async function submitCode(page: Page, code: string) {
  await openEntry(page);
  await entry(page).fill(code);
  await button(page, 'Submit').click();
}

/** On a scanner screen: types one code and Enter. */
export async function enterCode(page: Page, code: string) {
  await showEntry(page);
  await entry(page).fill(code);
  await page.keyboard.press('Enter');
}

/** Types as a hand scanner does, twice a second and into whatever has the focus. */
export async function scanByHand(page: Page, ...codes: string[]) {
  for (const code of codes) {
    await page.waitForTimeout(500);
    await typeAtOnce(page, code);
  }
}

/** The keyboard's `type` waits for each key, and so may be slower than a person on a busy machine. */
export const typeAtOnce = (page: Page, code: string, end = 'Enter') =>
  Promise.all([...code, end].map((key) => page.keyboard.press(key)));
