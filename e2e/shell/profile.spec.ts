import { button, chooseFromLibrary, expect, test } from '../phone';

test.beforeEach(async ({ phone }) => {
  await phone.bind();
  await phone.signIn();
  await phone.openDrawer();
  await phone.page.getByRole('button', { name: 'Profile of Priya Raman' }).click();
  await expect(phone.page.getByRole('heading', { name: 'Profile' })).toBeVisible();
});

test('a new password is typed twice and holds from the next sign-in', async ({ phone }) => {
  const { page } = phone;
  const password = page.getByLabel('Passwaod', { exact: true });
  const repetition = page.getByLabel('Confirm Passwaod');
  const change = button(page, 'CHANGE PASSWORD');
  const openSheet = () => button(page, 'Change Password').click();

  await openSheet();
  await password.fill('blue door');
  await repetition.fill('blue doors');
  // Unlike a click, a tap on a phone leaves the focus in the field.
  await change.dispatchEvent('click');
  await expect(page.getByText('New password not matching with confirm password')).toBeVisible();
  await expect(repetition).toBeFocused();

  await page.getByRole('button', { name: 'Close' }).click();
  await openSheet();
  await expect(password).toHaveValue('');

  await password.fill('blue door');
  await repetition.fill('blue door');
  await phone.fault({ kind: 'refuse', operation: 'get_user_reset_password_by_guid', times: 1 });
  await change.click();
  await expect(page.getByText('Failed to update!!')).toBeVisible();
  await change.click();
  await expect(page.getByText('Password update success!!')).toBeVisible();
  await expect(password).toBeHidden();

  await page.getByRole('button', { name: 'Back' }).click();
  await phone.signOut();
  await phone.signIn('manager', 'demo');
  await page.getByRole('dialog').getByRole('button', { name: 'OK' }).click();
  await page.getByLabel('Password', { exact: true }).clear();
  await page.getByLabel('Password', { exact: true }).pressSequentially('blue door ');
  await page.getByRole('button', { name: 'SignIn' }).click();
  await expect(page.getByRole('button', { name: 'Open menu' })).toBeVisible();
});

test('a password change whose response is lost is not reported as failed', async ({ phone }) => {
  const { page } = phone;
  await phone.fault({ kind: 'lost', operation: 'user_reset_password_update' });
  await button(page, 'Change Password').click();
  await page.getByLabel('Passwaod', { exact: true }).fill('blue door');
  await page.getByLabel('Confirm Passwaod').fill('blue door');
  await button(page, 'CHANGE PASSWORD').click();
  await expect(page.getByText('This may have been saved.')).toBeVisible();
  await expect(page.getByText('Failed to update!!')).toHaveCount(0);
});

const photo = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
);

test('a new picture shows on the profile and in the drawer', async ({ phone }) => {
  const { page } = phone;
  const picture = page.getByRole('button', { name: 'Change picture' });
  await expect(picture.locator('img')).toHaveAttribute('src', /person-1\.png/);

  await picture.click();
  await chooseFromLibrary(page, { name: 'me.png', mimeType: 'image/png', buffer: photo });

  const uploaded = /0000.+\.jpg/;
  await expect(picture.locator('img')).toHaveAttribute('src', uploaded);
  await page.getByRole('button', { name: 'Back' }).click();
  await phone.openDrawer();
  await expect(page.getByRole('button', { name: /^Profile of/ }).locator('img')).toHaveAttribute('src', uploaded);
});

test('repeated taps on the brush open the panels of the support staff', async ({ phone: { page } }) => {
  const brush = page.getByRole('button', { name: 'Tools' });
  const version = page.getByRole('button', { name: 'App Version' });
  const rows = button(page, 'Row Get');

  await brush.click({ clickCount: 2 });
  await expect(version).toBeHidden();
  await brush.click();
  await version.click();
  await expect(page.getByRole('dialog', { name: /^\d+\.\d+/ })).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(rows).toBeHidden();

  await brush.click({ clickCount: 5 });
  await rows.click();
  await expect(page.getByText('Something went wrong!!')).toBeVisible();
  await page.getByRole('button', { name: 'Table Insert' }).click();
  const logged = page.waitForEvent('console', (message) => message.text().startsWith('Row Get {"rows":[]'));
  await rows.click();
  await logged;
});
