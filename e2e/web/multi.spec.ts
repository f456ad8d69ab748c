import { settle } from '../page';
import { button, chooseFromLibrary, expect, signInToPortal, tab, test, webPage } from '../phone';
import { scanCodes } from '../scanning';
import { expectResponse, follow, pageTitle, press, response, tryEveryRequest } from './steps';

test.use({ app: 'multi' });
test.beforeEach(({ phone }) => phone.start());

test('modules open in place, and a pop-up gives the token to the portal only', async ({ page }) => {
  const token = webPage(page).locator('#token');
  await expect(pageTitle(page)).toHaveText('Home');
  await tab(page, 'Products').click();
  await expect(pageTitle(page)).toHaveText('Products');
  await expect(token).toHaveText('');

  await tab(page, 'Help').click();
  await expect(token).toHaveText(await page.evaluate(() => localStorage.SessionToken));
  await follow(page, 'Partner site');
  await tryEveryRequest(page);
  await settle(page);
  await expect(token).toHaveText('');
  expect(await response(page)).toBeUndefined();

  await button(page, 'Home').click();
  await expect(tab(page, 'Home')).toHaveAttribute('aria-selected', 'true');
  await expect(pageTitle(page)).toHaveText('Home');
});

test('every way out of a capture responds to its element', async ({ page }) => {
  const code = { element_type: 'barcode', element_id: 'code' };
  const picture = { element_type: 'image_url', element_id: 'picture' };
  const addPicture = async () => {
    await press(page, 'Add a picture');
    await chooseFromLibrary(page);
  };

  await press(page, 'Scan a bar code');
  await button(page, 'Back').click();
  await expectResponse(page, { ...code, value: { isSuccess: false } });

  await press(page, 'Scan a bar code');
  await scanCodes(page, 'DV1001');
  const sizes = { size: 0, height: 0, width: 0, isVertical: 0, originalRotation: 0 };
  const fileData = { fileName: '', fileType: 'barcode', url: 'DV1001', ...sizes };
  await expectResponse(page, { ...code, value: { isSuccess: true, fileData } });

  await addPicture();
  await expect
    .poll(() => response(page))
    .toMatchObject({ ...picture, value: { fileData: { fileName: 'window-winter.jpg' } } });

  await page.route('**/guid/**', (route) => route.abort());
  await addPicture();
  await expectResponse(page, { ...picture, value: { isSuccess: false } });
  await expect(button(page, 'Back')).toHaveCount(0);

  // Another module's page must not get the code.
  await press(page, 'Scan a bar code');
  await expect(button(page, 'Back')).toBeVisible();
  await tab(page, 'Products').click();
  await expect(button(page, 'Back')).toHaveCount(0);
});

test("the page's log-out ends on the sign-in, and the next person has their own session", async ({ page }) => {
  await press(page, 'Sign out');
  await expect(pageTitle(page)).toHaveText('Sign in');
  expect(await page.context().cookies()).toEqual([]);
  expect(await page.evaluate(() => localStorage.SessionToken)).toBe('');

  await signInToPortal(page, 'staff');
  await expect(tab(page, 'Products')).toBeVisible();
  await expect(webPage(page).getByText('Signed in as')).not.toContainText('Priya Raman');
});
