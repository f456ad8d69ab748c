import type { Page } from '@playwright/test';
import { expect, test } from './walk';

const openDrawer = async (page: Page) => {
  await page.getByRole('button', { name: 'Open menu' }).click();
  await expect(page.getByRole('button', { name: 'Log out' })).toBeInViewport();
};

test.beforeEach(async ({ phone }) => {
  await phone.bind();
  await phone.signIn();
});

test('a module switch lands on its home, without signing in again', async ({ phone: { page } }) => {
  const module = (name: string) => page.getByRole('button', { name, exact: true });
  await openDrawer(page);
  await expect(module('Astrello')).toHaveAttribute('aria-selected', 'true');
  await module('WMS').click();

  await openDrawer(page);
  await expect(module('WMS')).toHaveAttribute('aria-selected', 'true');
  await expect(module('Astrello')).toHaveAttribute('aria-selected', 'false');
  await page.reload();
  await openDrawer(page);
  await expect(module('WMS')).toHaveAttribute('aria-selected', 'true');
});

test('the scanner switch outlives a restart', async ({ phone: { page } }) => {
  await openDrawer(page);
  const scanner = page.getByRole('switch', { name: 'HHSD' });
  await expect(scanner).not.toBeChecked();
  await scanner.click();
  await expect(scanner).toBeChecked();

  await page.reload();
  await openDrawer(page);
  await expect(scanner).toBeChecked();
});

test('signing out ends the session', async ({ phone: { page } }) => {
  await openDrawer(page);
  await page.getByRole('button', { name: 'Log out' }).click();
  await expect(page.getByRole('button', { name: 'SignIn' })).toBeVisible();

  await page.reload();
  await expect(page.getByRole('button', { name: 'SignIn' })).toBeVisible();
});
