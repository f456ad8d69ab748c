import { settle } from '../page';
import { button, chooseFile, expect, signInToPortal, test, webPage } from '../phone';
import { scanCodes } from '../scanning';
import { expectResponse, follow, pageTitle, press, response, tryEveryRequest } from './steps';

test.use({
  app: 'single',
  geolocation: { latitude: 12.97, longitude: 77.59 },
  permissions: ['geolocation', 'clipboard-read', 'clipboard-write'],
});

test.beforeEach(async ({ phone, page }) => {
  await phone.start();
  await signInToPortal(page);
});

const uploaded = expect.stringContaining('/v0/b/');

test('the page gets a code, a picture, a PDF, a signature and the device data', async ({ page, phone, request }) => {
  await press(page, 'Scan a bar code');
  await scanCodes(page, '2000000020013');
  await expectResponse(page, { elementtype: 'barcode', field: 'code', value: '2000000020013', doc_type: 'barcode' });

  await chooseFile(page, 'window-winter.jpg', () => press(page, 'Choose a picture'));
  const picture = { value: uploaded, doc_file_name: 'window-winter.jpg', doc_type: 'image/jpeg' };
  await expectResponse(page, { elementtype: 'filegallary', filetype: 'image', field: 'picture', ...picture });

  await chooseFile(page, 'fire-safety.pdf', () => press(page, 'Choose a PDF'));
  const pdf = { value: uploaded, doc_file_name: 'fire-safety.pdf', doc_type: 'application/pdf' };
  await expectResponse(page, { elementtype: 'filegallary', filetype: 'pdf', field: 'document', ...pdf });
  const stored = await request.get((await response(page)).value);
  expect(stored.headers()['content-type']).toBe('application/pdf');

  await press(page, 'Sign');
  await page.getByRole('img', { name: 'Signature' }).click();
  await button(page, 'Save').click();
  const signature = { value: uploaded, doc_file_name: 'Signature', doc_type: 'image/jpg' };
  await expectResponse(page, { elementtype: 'signature', field: 'signature', ...signature });

  await press(page, 'Device and position');
  await expect
    .poll(() => response(page))
    .toMatchObject({
      elementtype: 'apptestdata',
      brand_name: 'Dunvale Stores',
      web_url: expect.stringContaining(`${phone.appKey}/web/sign-in`),
      tracking_status: 'Off',
      battery_percentage: expect.any(Number),
      latitude: 12.97,
      longitude: 77.59,
    });

  const [download] = await Promise.all([page.waitForEvent('download'), press(page, 'Share a product')]);
  expect(download.suggestedFilename()).toMatch(/\.png$/);
});

test('a failed upload can be tried again, and going back sends nothing', async ({ page }) => {
  await page.route('**/guid/**', (route) => route.abort());
  await press(page, 'Sign');
  await page.getByRole('img', { name: 'Signature' }).click();
  await button(page, 'Save').click();
  await expect(page.getByText('Signature upload failed!')).toBeVisible();
  await expect(button(page, 'Save')).toBeEnabled();
  await button(page, 'Back').click();

  await chooseFile(page, 'window-winter.jpg', () => press(page, 'Choose a picture'));
  await expect(page.getByText("The file couldn't be uploaded")).toBeVisible();
  await expect(page.locator('iframe').contentFrame().locator('output')).toHaveText('None yet');
  await page.unroute('**/guid/**');
  await chooseFile(page, 'window-spring.jpg', () => button(page, 'Try again').click());
  await expect.poll(() => response(page)).toMatchObject({ doc_file_name: 'window-spring.jpg' });
});

test("a foreign page gets nothing, not even a portal page's late response, and can't reset the binding", async ({
  page,
}) => {
  await press(page, 'Scan a bar code');
  const hidden = page.locator('iframe').contentFrame();
  await hidden.locator('#partner').dispatchEvent('click');
  await expect(hidden.locator('h1')).toHaveText('Partner site');
  await hidden.locator('button').first().waitFor({ state: 'attached' });
  await scanCodes(page, 'SECRET');

  await tryEveryRequest(page);
  await settle(page);
  expect(await response(page)).toBeUndefined();
  expect(await page.evaluate(() => localStorage.InterfaceType)).toBe('RNW');

  await follow(page, 'Back to the portal');
  await expect(pageTitle(page)).toHaveText('Home');
  await press(page, 'Change company');
  await expect(page.getByLabel('APP KEY')).toBeVisible();
});

test('the portal session survives a restart, but not "Log out"', async ({ page }) => {
  await page.reload();
  await expect(webPage(page).getByText('Signed in as Priya Raman')).toBeVisible();

  // Only a swipe opens this home's drawer, and the browser's drawer has no gestures.
  await page.getByText('Log out').dispatchEvent('click');
  await expect(pageTitle(page)).toHaveText('Sign in');
  await signInToPortal(page, 'staff');
  await expect(webPage(page).getByText('Priya Raman')).toHaveCount(0);
});

test('an unreachable portal shows the error panel', async ({ page }) => {
  await page.route('**/t/*/web/**', (route) => route.abort());
  await page.reload();
  await expect(button(page, 'GO TO CONFIGURATION')).toBeVisible();
  await page.unroute('**/t/*/web/**');
  await button(page, 'Try again').click();
  await expect(pageTitle(page)).toHaveText('Home');
});
