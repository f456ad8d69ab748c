import type { Page } from '@playwright/test';
import { openTillPreset, sampleTill } from '@/pos/sampleTill';
import { button, expect, field, heading, type Phone, tab } from '../phone';
import { enterCode } from '../scanning';

/** Signs in with the sample till selected, without going through the pickers. */
export async function startAtTill(phone: Phone) {
  await phone.start();
  await phone.preset(openTillPreset(phone.data));
  return sampleTill(phone.data);
}

/** On the till's home: selects the sample till as a cashier does. Ends on the home with "Billing". */
export async function selectTill(phone: Phone) {
  const { page } = phone;
  const till = sampleTill(phone.data);
  await tab(page, 'Chat').click();
  await button(page, 'Select Store').click();
  await chooseInSheet(page, till.store);
  await button(page, 'Select Terminal').click();
  await chooseInSheet(page, till.terminal);
  await button(page, 'Select Sales Person').click();
  await pickPerson(page, till.salesPerson.name);
  await button(page, 'Select Customer').click();
  await pickPerson(page, till.customer.name);
  return till;
}

export async function openTill(phone: Phone) {
  await phone.start();
  return selectTill(phone);
}

export const chooseInSheet = (page: Page, { code, name }: { code: string; name: string }) =>
  page.getByRole('button', { name: `${code}(${name})` }).click();

/** In the open picker list. */
export async function pickPerson(page: Page, name: string) {
  const search = page.getByRole('searchbox', { name: 'Search..' });
  await search.fill(name);
  await page.getByRole('button', { name }).click();
  await search.waitFor({ state: 'detached' });
}

/** On the scan screen: adds one unit, and waits until it is in the cart. */
export async function addByCode(page: Page, code: string) {
  await Promise.all([page.waitForResponse(/insert_pos_cart_item$/), enterCode(page, code)]);
  await expect(page.getByText(/Counted!/).last()).toBeVisible();
}

/** On the product list: adds one unit of a SKU of the first page, by its name. */
export async function addFromList(page: Page, name: string) {
  await Promise.all([
    page.waitForResponse(/insert_pos_cart_item$/),
    page.getByRole('button', { name: `Add ${name} to cart` }).click(),
  ]);
  await expect(button(page, `Add ${name} to cart, in cart`)).toBeVisible();
}

export const returnMark = (page: Page, name: string) => page.getByRole('checkbox', { name: `Return ${name}` });

export async function ringUp({ page, open }: Phone, codes: string[]) {
  await open('POSProductScan');
  for (const code of codes) await addByCode(page, code);
  await button(page, 'Cart').click();
  await button(page, 'Go to payment').click();
}

export async function payCash(page: Page, amount: number) {
  await button(page, /^PAY BY CASH/).click();
  await field(page, 'Customer Paid').fill(String(amount));
  await button(page, 'Pay').click();
}

export async function payCashAndPlace(page: Page, amount: number) {
  await payCash(page, amount);
  await button(page, 'Place Order').click();
  await expect(heading(page, 'Payment success!!')).toBeVisible();
}

export async function startReturn({ page, open }: Phone, invoice: string) {
  await open('POSOrderList', { flag: 'order' });
  await page.getByPlaceholder('Search...').fill(invoice);
  await expect(heading(page, 'Orders(1/1)')).toBeVisible();
  await button(page, 'Return').click();
}

/** From the return checkout. */
export async function refund(page: Page) {
  await button(page, 'Return').click();
  await expect(heading(page, 'Return')).toBeVisible();
  await button(page, 'Return').click();
  await button(page, 'YES').click();
}
