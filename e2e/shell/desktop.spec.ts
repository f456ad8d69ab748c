import { expect, test } from '../phone';

test.use({ viewport: { width: 1280, height: 800 }, isMobile: false, hasTouch: false });

test('a wide window shows the app at phone size, beside the app keys and users', async ({
  phone: { page, appKey },
}) => {
  await page.goto('/');
  await expect(page.getByText('manager@demo.test')).toBeVisible();
  await expect(page).toHaveURL('/');

  const app = page.frameLocator('iframe');
  await app.getByPlaceholder('Please enter app key here').fill(appKey);
  await app.getByRole('button', { name: 'APPLY' }).click();
  await expect(app.getByLabel('Email / User Id')).toBeVisible();
  expect(await app.locator('html').evaluate(() => [innerWidth, document.title])).toEqual([412, 'KORVANTIS']);
  await expect(page).toHaveTitle('KORVANTIS');
});
