import type { Locator, Page } from '@playwright/test';
import { openScreen } from '../page';
import { button, expect, home, tab, test } from '../phone';

const failure = (page: Page) => page.getByText('This screen could not be shown.');

/** Returns a tap on the control's spot. The clock is paused, so a second tap is in time however busy the machine is. */
async function tapperAt(control: Locator) {
  const page = control.page();
  await control.click({ trial: true });
  const box = await control.boundingBox();
  if (!box) throw new Error('The control is not on the screen');
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 60_000);
  return () => page.touchscreen.tap(box.x + box.width / 2, box.y + box.height / 2);
}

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
  const tap = await tapperAt(button(page, 'APPLY'));
  await tap();
  await expect(title).toBeVisible();
  // The new filter clears the rows; the second tap needs one under it.
  await page.clock.runFor(50);
  await expect(page.getByText('Crtd On :').nth(7)).toBeVisible();
  await tap();
  await page.clock.runFor(1000);
  await expect(title).toBeVisible();

  // There is a row at that spot: a later tap opens it.
  await tap();
  await expect(title).toBeHidden();
});

test('a double tap that opens a sheet does not close it again', async ({ phone, page }) => {
  await phone.open('ProfileDashboard');
  const title = page.getByRole('heading', { name: 'Profile picture' });
  const tap = await tapperAt(button(page, 'Change picture'));
  await tap();
  await expect(title).toBeVisible();
  await tap();
  await page.clock.resume();

  await button(page, 'From Library').click({ trial: true });
  await tap();
  await expect(title).toBeHidden();
});
