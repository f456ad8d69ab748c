import { button, expect, test } from '../phone';

test.beforeEach(async ({ phone }) => {
  await phone.bind();
  await phone.signIn();
});

test('a module switch lands on its home, without signing in again', async ({ phone }) => {
  const { page } = phone;
  const module = (name: string) => button(page, name);
  await phone.openDrawer();
  await expect(module('Astrello')).toHaveAttribute('aria-current', 'true');
  await module('WMS').click();

  await phone.openDrawer();
  await expect(module('WMS')).toHaveAttribute('aria-current', 'true');
  await expect(module('Astrello')).toHaveAttribute('aria-current', 'false');
  await page.reload();
  await phone.openDrawer();
  await expect(module('WMS')).toHaveAttribute('aria-current', 'true');
});

test('the scanner switch outlives a restart', async ({ phone }) => {
  const { page } = phone;
  await phone.openDrawer();
  const scanner = page.getByRole('switch', { name: 'HHSD' });
  await expect(scanner).not.toBeChecked();
  await scanner.click();
  await expect(scanner).toBeChecked();

  await page.reload();
  await phone.openDrawer();
  await expect(scanner).toBeChecked();
});

test('signing out ends the session', async ({ phone }) => {
  const { page } = phone;
  await phone.signOut();
  await expect(page.getByRole('button', { name: 'SignIn' })).toBeVisible();

  await page.reload();
  await expect(page.getByRole('button', { name: 'SignIn' })).toBeVisible();
});

test('the closed drawer takes no Tab stops', async ({ phone: { page } }) => {
  await expect(page.getByRole('button', { name: 'Open menu' })).toBeVisible();
  for (let presses = 0; presses < 10; presses++) {
    await page.keyboard.press('Tab');
    await expect(page.locator(':focus').filter({ hasText: /Astrello|Log out|Check for updates/ })).toHaveCount(0);
  }
});
