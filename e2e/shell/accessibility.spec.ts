import type { Page } from '@playwright/test';
import { accessibilityViolations } from '../accessibility';
import { button, expect, test } from '../phone';

async function expectAccessible(page: Page) {
  await expect(page.getByText(/\b(null|undefined|NaN)\b/)).toHaveCount(0);
  // Retried, because colours are measured wrongly while a sheet or the drawer is moving.
  await expect(async () => {
    const violations = await accessibilityViolations(page);
    expect(violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`))).toEqual([]);
  }).toPass({ timeout: 20_000 });
  for (const input of await page.locator('input:visible:not([type=checkbox])').all()) {
    expect((await input.boundingBox())?.height).toBeGreaterThanOrEqual(44);
  }
}

test('configuration, sign-in, drawer and profile are accessible, with a backend that sends nulls', async ({
  phone,
}) => {
  test.slow();
  const { page } = phone;
  await phone.fault({ kind: 'nulls' });
  await page.goto('/');
  await expect(button(page, 'APPLY')).toBeVisible();
  await expectAccessible(page);

  await phone.bind();
  await expect(button(page, 'SignIn')).toBeVisible();
  await expectAccessible(page);

  await phone.signIn();
  await phone.openDrawer();
  await expectAccessible(page);

  await button(page, 'Profile of Priya Raman').click();
  await expect(button(page, 'Change picture')).toBeInViewport();
  await expectAccessible(page);

  await button(page, 'Change Password').click();
  await page.getByLabel('Passwaod', { exact: true }).fill('blue door');
  await expectAccessible(page);
});
