import type { Page } from '@playwright/test';
import { button, expect, tab, test } from '../phone';

test.use({
  app: 'wms',
  launchOptions: { executablePath: process.env.CHROMIUM, args: ['--use-fake-device-for-media-stream'] },
});

async function snap(page: Page) {
  await button(page, 'Add photo').click();
  await expect(page.locator('video')).toHaveJSProperty('readyState', 4);
  await button(page, 'SNAP').click();
}

test('an editor takes photos with the camera and keeps those that were uploaded', async ({ phone, context }) => {
  const { page } = phone;
  await phone.start();
  await phone.open('WMSGRNConfig', { voucherType: 2, masterType: 1 });
  await tab(page, 'ADDITIONAL').click();

  await context.grantPermissions([]);
  await button(page, 'Add photo').click();
  await expect(button(page, 'Allow the camera')).toBeVisible();
  await expect(button(page, 'SNAP')).toBeDisabled();
  await page.getByRole('dialog').getByRole('button', { name: 'Back' }).click();

  await context.grantPermissions(['camera']);
  await page.route(/VMImages/, (route) => route.fulfill({ status: 403 }), { times: 1 });
  await snap(page);
  const upload = page.waitForRequest(/VMImages%2F\d{14}[AP]M-\w+\.jpg/);
  await button(page, 'Try again').click();
  await upload;
  await tab(page, 'PRIMARY').click();
  await tab(page, 'ADDITIONAL').click();
  await expect(button(page, /^Photo \d/)).toHaveCount(1);
  await button(page, 'Photo 1').click();
  await button(page, 'Remove').click();
  await expect(button(page, 'Photo 1')).toHaveCount(0);
});
