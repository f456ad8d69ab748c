import type { Page } from '@playwright/test';
import { button, choose, expect, field, goBack, heading, holdBack, openTile, test } from '../phone';

const operation = 'insert_user_alert_messages';
const question = (page: Page) => page.getByText('Leave this form?');
const notice = (page: Page) => page.getByText('Still being saved.');

async function writeMessage(page: Page) {
  await button(page, 'Add a New Alert').click();
  await field(page, 'Subject').fill('Keys');
  await choose(page, 'User', 'Daniel D’Souza');
}

test.beforeEach(async ({ phone, page }) => {
  await phone.start();
  await openTile(page, 'Notify');
});

test('only a form with unsaved entries asks before it is left', async ({ page }) => {
  await writeMessage(page);
  await goBack(page);
  await expect(question(page)).toBeVisible();
  await button(page, 'No').click();
  await button(page, 'Submit').click();
  await expect(heading(page, /^Alerts/)).toBeVisible();

  await button(page, 'Add a New Alert').click();
  await field(page, 'Subject').fill('Keys');
  await field(page, 'Subject').fill('');
  await goBack(page);
  await expect(heading(page, /^Alerts/)).toBeVisible();
});

test('a form that is being saved stays until it is, or until it is left again', async ({ phone, page }) => {
  let release = await holdBack(page, operation);
  await writeMessage(page);
  await button(page, 'Submit').click();
  await goBack(page);
  await expect(notice(page)).toBeVisible();
  release();
  await expect(heading(page, /^Alerts/)).toBeVisible();
  await expect(notice(page)).toBeHidden();

  release = await holdBack(page, operation);
  await phone.fault({ kind: 'refuse', operation });
  await writeMessage(page);
  await button(page, 'Submit').click();
  await goBack(page);
  await expect(notice(page)).toBeVisible();
  await page.waitForTimeout(500); // Sooner would be a double tap.
  await goBack(page);
  await expect(heading(page, /^Alerts/)).toBeVisible();
  release();
  await expect(page.getByText('Failed to notify!')).toBeVisible();
  await expect(question(page)).toBeHidden();
});
