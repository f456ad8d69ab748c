import type { Request } from '@playwright/test';
import { button, counter, expect, home, test } from '../phone';

test.beforeEach(async ({ phone }) => {
  await phone.bind();
});

test('an expired session is reported once, however many requests were in flight', async ({ phone }) => {
  const { page } = phone;
  await phone.signIn();
  await expect(counter(page, 'Tasks')).toBeVisible();
  let refusals = 0;
  page.on('response', (response) => {
    if (response.url().includes(`/t/${phone.appKey}/`)) refusals++;
  });
  await page.getByRole('button', { name: /^Period/ }).click();
  const month = page.getByRole('radio', { name: 'This Month' });
  await month.click({ trial: true });
  // Any request that the home still sends ends the session, too.
  await phone.fault({ kind: 'delay', ms: 500 });
  await phone.fault({ kind: 'revoke' });
  await month.click();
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

test('a user starts in their own first module, and the drawer marks it', async ({ phone }) => {
  const { page } = phone;
  await phone.signIn('regional');
  await expect(page.getByText('Warehouse Management')).toBeVisible();
  await phone.openDrawer();
  await expect(page.locator('[aria-current=true]')).toHaveAccessibleName('WMS');
});

test('the next user of a phone gets neither the name nor the module of the last one', async ({ phone }) => {
  const { page } = phone;
  await phone.signIn('regional');
  await phone.openDrawer();
  await button(page, 'WMS').click();
  await expect(page.getByText('Warehouse Management')).toBeVisible();
  await phone.signOut();

  await phone.signIn('manager');
  await expect(home(page)).toBeVisible();
  await expect(page.getByText('Nisha Thomas')).toHaveCount(0);
  await page.reload();
  await expect(home(page)).toBeVisible();
});

for (const app of ['pos', 'single']) {
  test(`nothing of the first tenant is sent or stored after binding to a ${app} tenant`, async ({ phone }) => {
    const { page } = phone;
    const stored = () => page.evaluate(() => ({ ...localStorage }));
    await phone.signIn();
    await expect(home(page)).toBeVisible();
    const traces = [(await stored()).SessionToken, phone.appKey, 'Priya Raman', 'manager@demo.test', 'first-tenant'];

    // A binding without a sign-in page is incomplete: the next launch opens the configuration, with the token still live.
    await page.evaluate(() => {
      localStorage.LogInUrlEncode = '';
      for (const key of ['UserData', 'HeaderData', 'MultiAppData', 'UserGreetings'])
        localStorage[key] = '"first-tenant"';
    });
    await page.context().addCookies([{ name: 'session', value: 'first-tenant', url: page.url() }]);
    await page.reload();
    await expect(page.getByLabel('APP KEY')).toHaveValue(phone.appKey);

    const requests: Promise<unknown>[] = [];
    const record = (request: Request) => {
      if (request.url().includes('/t/'))
        requests.push(request.allHeaders().then((headers) => [request.url(), request.postData(), headers]));
    };
    page.on('request', record);
    await page.getByLabel('APP KEY').fill(`demo-${app}-${Math.random().toString(36).slice(2, 8)}`);
    await page.getByRole('button', { name: 'APPLY' }).click();
    if (app === 'pos') await phone.signIn('staff');
    await expect(page.getByRole('button', { name: 'APPLY' })).toHaveCount(0);
    await expect(page.getByRole('button', { name: 'SignIn' })).toHaveCount(0);
    await expect.poll(() => requests.length).toBeGreaterThan(0);

    // The headers of a later request would still be pending when the test ends.
    page.off('request', record);
    const seen = JSON.stringify([await Promise.all(requests), await stored(), await page.context().cookies()]);
    for (const trace of traces) expect(seen).not.toContain(trace);
  });
}

test('a sign-in whose store look-up is lost is tried again at the form', async ({ phone }) => {
  const { page } = phone;
  await phone.fault({ kind: 'lost', operation: 'bring_facilities_by_hierarchy_search', times: 1 });
  await phone.signIn();
  await expect(page.getByText('Poor network... please try again!!')).toHaveCount(1);
  await button(page, 'SignIn').click();
  await expect(home(page)).toBeVisible();
  expect(await page.evaluate(() => JSON.parse(localStorage.ASYUserData).StoreId)).toBeGreaterThan(0);
});

for (const [what, operation] of [
  ['the password', 'UserdedicatedLogin'],
  ['the permissions', 'get_mobile_brand_dashboard'],
] as const) {
  test(`a sign-in that the user left while it requested ${what} doesn’t pull them back`, async ({ phone }) => {
    const { page } = phone;
    await phone.fault({ kind: 'delay', operation, ms: 1000 });
    const sent = page.waitForRequest((request) => request.method() !== 'OPTIONS' && request.url().includes(operation));
    await phone.signIn();
    const response = (await sent).response();
    await page.getByRole('link', { name: 'Configuration' }).click();
    await (await response)?.finished();
    // There is nothing to wait for: the late response changes nothing.
    await page.waitForTimeout(500);
    await expect(page.getByRole('button', { name: 'APPLY' })).toBeVisible();
    await expect(page.getByRole('button', { name: 'Open menu' })).toHaveCount(0);
    await page.reload();
    await expect(page.getByRole('button', { name: 'SignIn' })).toBeVisible();
  });
}
