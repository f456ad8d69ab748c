import type { Page } from '@playwright/test';
import { expect, webPage } from '../phone';

async function clickInPage(page: Page, role: 'button' | 'link', name: string) {
  // Playwright doesn't notice the tap guard over an element inside a frame, only over the frame itself.
  await page.locator('iframe:visible').hover();
  await webPage(page).getByRole(role, { name, exact: true }).click();
}

export const press = (page: Page, name: string) => clickInPage(page, 'button', name);
export const follow = (page: Page, name: string) => clickInPage(page, 'link', name);
export const pageTitle = (page: Page) => webPage(page).getByRole('heading', { level: 1 });

/** The last message that the page received. */
export async function response(page: Page) {
  const text = await webPage(page).locator('output').innerText();
  return text.startsWith('{') ? JSON.parse(text) : undefined;
}

export const expectResponse = (page: Page, expected: object) => expect.poll(() => response(page)).toEqual(expected);

/** Presses every button of the foreign page, and waits until the app's window has received all their messages. */
export async function tryEveryRequest(page: Page) {
  await expect(pageTitle(page)).toHaveText('Partner site');
  const buttons = webPage(page).getByRole('button');
  await buttons.first().waitFor();
  const received = await page.evaluateHandle(() => {
    const origins: string[] = [];
    addEventListener('message', ({ origin }) => origins.push(origin));
    return origins;
  });
  for (const name of await buttons.allInnerTexts()) await press(page, name);
  await expect
    .poll(() => received.evaluate((origins) => origins.filter((origin) => origin.includes('localhost')).length))
    .toBe(await buttons.count());
}
