import { counter, expect, home, test } from '../phone';

test.beforeEach(async ({ phone }) => {
  await phone.bind();
});

test('a session that ended is told once, however many requests were under way', async ({ phone }) => {
  const { page } = phone;
  await phone.signIn();
  await expect(counter(page, 'Tasks')).toBeVisible();
  await phone.fault({ kind: 'delay', ms: 500 });
  await phone.fault({ kind: 'revoke' });

  let refusals = 0;
  page.on('response', (response) => {
    if (response.url().includes(`/t/${phone.appKey}/`)) refusals++;
  });
  await page.getByRole('button', { name: /^Period/ }).click();
  await page.getByRole('radio', { name: 'This Month' }).click();
  await expect.poll(() => refusals).toBeGreaterThan(2);
  await expect(page.getByRole('button', { name: 'SignIn' })).toBeVisible();
  await expect(page.getByText('Session has been expired')).toHaveCount(1);

  await phone.fault({ kind: 'none' });
  await phone.signIn();
  await expect(home(page)).toBeVisible();
});

test('a module that the app doesn’t know is named, and the user can leave', async ({ phone }) => {
  const { page } = phone;
  await page.route('**/UserdedicatedLogin', async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, json: { ...(await response.json()), user_default_module: 'Cinema' } });
  });
  await phone.signIn();
  await expect(page.getByText('check its modules ("cinema")')).toBeVisible();
  await page.getByRole('button', { name: 'Log out' }).last().click();
  await expect(page.getByRole('button', { name: 'SignIn' })).toBeVisible();
});

test('the next user of a phone finds nothing of the last one', async ({ phone }) => {
  const { page } = phone;
  await phone.signIn('manager');
  await phone.openDrawer();
  await page.getByRole('button', { name: 'WMS', exact: true }).click();
  await expect(page.getByText('Warehouse Management')).toBeVisible();
  await phone.signOut();

  await phone.signIn('staff');
  await expect(home(page)).toBeVisible();
  await page.reload();
  await expect(home(page)).toBeVisible();
  await expect(page.getByText('Priya Raman')).toHaveCount(0);
});

test('a phone bound to another company forgets its last user', async ({ phone }) => {
  const { page } = phone;
  await phone.signIn('manager');
  await phone.signOut();
  await page.getByRole('link', { name: 'Configuration' }).click();
  await page.getByLabel('APP KEY').fill(phone.appKey.replace('bpm', 'single'));
  await page.getByRole('button', { name: 'APPLY' }).click();
  await expect(page.getByRole('button', { name: 'Privacy policy' })).toBeAttached();
  await expect(page.getByRole('button', { name: 'Astrello' })).toHaveCount(0);
  await expect(page.getByText('Priya Raman')).toHaveCount(0);
});

for (const [what, operation] of [
  ['the password', 'UserdedicatedLogin'],
  ['the permissions', 'get_mobile_brand_dashboard'],
] as const) {
  test(`a sign-in that the user left while it asked for ${what} doesn’t pull them back`, async ({ phone }) => {
    const { page } = phone;
    await phone.fault({ kind: 'delay', operation, ms: 1000 });
    const asked = page.waitForRequest((request) => request.method() !== 'OPTIONS' && request.url().includes(operation));
    await phone.signIn();
    const answer = (await asked).response();
    await page.getByRole('link', { name: 'Configuration' }).click();
    await (await answer)?.finished();
    // There is nothing to wait for: the late answer changes nothing.
    await page.waitForTimeout(500);
    await expect(page.getByRole('button', { name: 'APPLY' })).toBeVisible();
    await expect(page.getByRole('button', { name: 'Open menu' })).toHaveCount(0);
    await page.reload();
    await expect(page.getByRole('button', { name: 'SignIn' })).toBeVisible();
  });
}
