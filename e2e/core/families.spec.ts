import { button, expect, tab, test } from '../phone';

test('a register is paged to its last customer, searched, and retried after a failure', async ({ phone }) => {
  const { page } = phone;
  await phone.bind();
  await phone.signIn();
  await tab(page, 'Manage').click();
  await page.getByRole('button', { name: 'Customers' }).click();
  await expect(page.getByRole('heading', { name: 'Customer(120)' })).toBeVisible();

  await page.getByText('Aisha Bhatt').hover();
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(page.getByText('Leela Saxena')).toBeInViewport({ timeout: 200 });
  }).toPass();

  await page.getByPlaceholder('Search...').fill('farhan');
  await page.getByPlaceholder('Search...').press('Enter');
  await expect(page.getByRole('heading', { name: 'Customer(10)' })).toBeVisible();

  await phone.fault({ kind: 'refuse', operation: 'voucher_list_data', messages: ['The server rests'], times: 1 });
  await button(page, 'Search').click();
  await expect(page.getByText('The server rests')).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByText('Farhan Saxena')).toBeVisible();
});

test('a picker returns the chosen row to the form, and going back leaves it as it was', async ({ phone }) => {
  const { page } = phone;
  await phone.bind();
  await phone.signIn();
  await tab(page, 'Manage').click();
  await page.getByRole('button', { name: 'SOP Task' }).click();
  const process = page.getByRole('button', { name: /^Process/ });
  await process.click();
  await page.getByRole('button', { name: 'Window display' }).click();
  await expect(process).toContainText('Window display');

  await process.click();
  await expect(page.getByPlaceholder('Search..')).toBeVisible();
  await button(page, 'Back').last().click();
  await expect(process).toContainText('Window display');
});

test.describe('warehouse', () => {
  test.use({ app: 'wms' });

  test('the home names company and user, and its tiles and tabs lead on and back', async ({ phone }) => {
    const { page } = phone;
    await phone.bind();
    await phone.signIn();
    await expect(page.getByRole('heading', { name: 'Dunvale Stores' })).toBeVisible();
    await expect(page.getByText('Store manager @ Dunvale Indiranagar(DV101)')).toBeVisible();

    const tile = page.getByRole('button', { name: 'Stock Audit' }).first();
    await tile.click();
    await expect(tile).toBeHidden();
    await button(page, 'Back').click();
    await expect(tile).toBeVisible();

    await tab(page, 'Insights').click();
    await expect(tile).toBeHidden();
    await page.getByRole('tab', { name: 'Home' }).click();
    await expect(tile).toBeVisible();
  });
});
