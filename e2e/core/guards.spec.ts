import type { Page } from '@playwright/test';
import { openScreen } from '../page';
import { button, expect, home, tab, test } from '../phone';

const failure = (page: Page) => page.getByText('This screen could not be shown.');

test.beforeEach(({ phone }) => phone.start());

test('a screen that throws is logged, can be retried, and leaves the app usable', async ({ phone, page }) => {
  // Without its parameters, the task list throws while rendering.
  await openScreen(page, 'BPMTaskList');
  await expect(failure(page)).toBeVisible();
  expect(phone.takeErrors()).toEqual([expect.stringContaining('Render error in BPMTaskList')]);

  await button(page, 'Try again').click();
  await expect.poll(phone.takeErrors).toHaveLength(1);

  await button(page, 'Back').click();
  await expect(home(page)).toBeVisible();
  await tab(page, 'Manage').click();
  await expect(button(page, 'Appointments')).toBeVisible();
});

test('a double tap on APPLY opens no row of the list behind the filter', async ({ phone, page }) => {
  await phone.open('BPMTaskList', { flag: 'FromDashboard' });
  const title = page.getByRole('heading', { name: /^Tasks/ });
  await button(page, 'Filter').click();
  await button(page, 'APPLY').click({ trial: true });
  const box = await button(page, 'APPLY').boundingBox();
  if (!box) throw new Error('APPLY is not on the screen');
  const tap = () => page.touchscreen.tap(box.x + box.width / 2, box.y + box.height / 2);

  // The clock stands still, so the second tap is in time however busy the machine is.
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 60_000);
  await tap();
  await expect(title).toBeVisible();
  await tap();
  await page.clock.runFor(1000);
  await expect(title).toBeVisible();

  // There is a row at that spot: a later tap opens it.
  await tap();
  await expect(title).toBeHidden();
});
