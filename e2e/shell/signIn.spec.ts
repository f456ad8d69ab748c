import { expect, home, systemBack, test } from '../phone';

const poorNetwork = 'Poor network... please try again!!';

test('an app key and a sign-in open the home, also at the next start', async ({ phone }) => {
  const { page } = phone;
  await phone.bind();
  await expect(page.getByRole('heading', { name: 'Dunvale Stores' })).toBeVisible();
  await phone.signIn();
  await expect(home(page)).toBeVisible();

  await page.reload();
  await expect(home(page)).toBeVisible();
});

test('a key that nobody uses, and one sent without a network, stay for another try', async ({ phone }) => {
  const { page } = phone;
  const key = page.getByLabel('APP KEY');
  const apply = page.getByRole('button', { name: 'APPLY' });
  await page.goto('/');
  await apply.click();
  await expect(page.getByText('Please enter AppKey!')).toBeVisible();

  await key.fill('acme');
  await apply.click();
  await expect(page.getByText('No company uses the app key "acme"')).toBeVisible();
  await expect(key).toHaveValue('acme');

  await page.context().setOffline(true);
  await key.fill(phone.appKey);
  await apply.click();
  await expect(page.getByText(poorNetwork)).toBeVisible();
  await expect(key).toHaveValue(phone.appKey);

  await page.context().setOffline(false);
  await apply.click();
  await expect(page.getByLabel('Email / User Id')).toBeVisible();
});

test('a wrong password and a stopped backend say so and lose nothing typed', async ({ phone }) => {
  const { page } = phone;
  const signIn = page.getByRole('button', { name: 'SignIn' });
  await phone.bind();

  await phone.signIn('staff', 'wrong');
  await expect(page.getByRole('dialog', { name: 'InValid Credentials!' })).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByLabel('Email / User Id')).toHaveValue('staff@demo.test');
  await expect(page.getByLabel('Password', { exact: true })).toHaveValue('wrong');

  await phone.fault({ kind: 'garbage', operation: 'UserdedicatedLogin', times: 1 });
  await page.getByLabel('Password', { exact: true }).fill('demo');
  await signIn.click();
  await expect(page.getByText('Something went wrong!!')).toHaveCount(1);
  await expect(page.getByRole('dialog')).toBeHidden();

  await signIn.click();
  await expect(home(page)).toBeVisible();
});

test('a slow sign-in is sent once', async ({ phone }) => {
  const { page } = phone;
  let requests = 0;
  page.on('request', (request) => {
    if (request.method() === 'POST' && request.url().endsWith('UserdedicatedLogin')) requests++;
  });
  await phone.bind();
  await phone.fault({ kind: 'delay', operation: 'UserdedicatedLogin', ms: 1500 });
  await phone.signIn();
  await expect(page.getByRole('button', { name: 'SignIn' })).toBeDisabled();
  await page.getByLabel('Password', { exact: true }).press('Enter');

  await expect(home(page)).toBeVisible();
  expect(requests).toBe(1);
});

test('another app key takes the phone to another company', async ({ phone }) => {
  const { page } = phone;
  await phone.bind();
  await page.getByRole('link', { name: 'Configuration' }).click();
  await page.getByLabel('APP KEY').fill('a slip');
  await systemBack(page);
  await page.getByRole('link', { name: 'Configuration' }).click();
  await expect(page.getByLabel('APP KEY')).toHaveValue(phone.appKey);
  await page.getByLabel('APP KEY').fill(`demo-pos-${phone.appKey}`);
  await page.getByLabel('APP KEY').press('Enter');
  await page.getByLabel('APP KEY').waitFor({ state: 'hidden' });

  const signIn = page.waitForRequest((request) => request.postData()?.includes('manager@demo.test') ?? false);
  await phone.signIn();
  expect((await signIn).url()).toContain(`/demo-pos-${phone.appKey}/`);
});
