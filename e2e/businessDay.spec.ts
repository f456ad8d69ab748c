import type { Page } from '@playwright/test';
import { choose, raiseOrder, sizeField } from './b2b/steps';
import { settle } from './page';
import { button, expect, field, goBack, heading, openTile, type Phone, radio, systemBack, tab, test } from './phone';
import { payCashAndPlace, refund, returnMark, ringUp, selectTill, startReturn } from './pos/steps';
import { quantity } from './wms/itemWork';

// One manager of one tenant copy, who changes modules in the drawer.
test.beforeEach(({ phone }) => phone.start());

const modules = { store: 'Astrello', shop: 'Distributor', warehouse: 'WMS', till: 'Tallex' };

async function switchTo({ page, openDrawer }: Phone, module: keyof typeof modules) {
  await openDrawer();
  const row = await button(page, modules[module]).elementHandle();
  await row?.click();
  // The old home leaves with its drawer.
  await expect.poll(() => row?.evaluate((element) => element.isConnected)).toBe(false);
  await settle(page);
}

async function backToHome(page: Page) {
  while (!(await button(page, 'Open menu').isVisible())) {
    await systemBack(page);
    await settle(page);
  }
}

const numberIn = (text: string) => Number(text.replace(/\D/g, ''));

test("a distributor's order reaches the warehouse, and its approval the distributor", async ({ phone, page }) => {
  test.slow();
  const order = button(page, /^PO-1053/);
  await switchTo(phone, 'shop');
  await tab(page, 'Shop').click();
  await button(page, /Oxford and linen/).click();
  await button(page, /^Oxford shirt/)
    .first()
    .click();
  await button(page, 'ADD BY VARIANTS').click();
  await tab(page, 'Blue').click();
  await sizeField(page, 'M').fill('7');
  await button(page, 'ADD TO CART').click();
  await button(page, 'GO TO CART').click();
  await button(page, 'CHECK OUT').click();
  await choose(page, 'Ship To', 'Deccan Apparel Distributors, Pune');
  await raiseOrder(page);
  await button(page, 'Continue Shopping').click();
  await tab(page, 'Home').click();

  await switchTo(phone, 'warehouse');
  await button(page, 'Purchase Order').first().click();
  await order.click();
  await button(page, 'Items, 1').click();
  await expect(quantity(page, 'DV1001-BLUE-M')).toHaveText('7');
  await goBack(page);
  await button(page, /^Update status to/).click();
  await button(page, 'Approved').click();
  await expect(page.getByText('Status: Approved')).toBeVisible();
  await backToHome(page);

  await switchTo(phone, 'shop');
  await button(page, 'Purchase Orders').click();
  await expect(heading(page, 'PO(45)')).toBeVisible();
  await button(page, 'Filter').click();
  await page.getByRole('tab', { name: 'Status' }).click();
  await radio(page, 'Approved').click();
  await button(page, 'APPLY').click();
  await expect(order).toContainText('Approved');
});

test("a sale lowers the store's stock and raises its sales, and a return gives both back", async ({ phone, page }) => {
  test.slow();
  const shirt = { code: 'DV1001-BLUE-M', name: 'Oxford shirt, Blue, M', price: 1999 };

  /** From the store's dashboard and its product look-up. */
  async function figures() {
    const gauge = page.getByText('Today Sales').locator('xpath=preceding-sibling::*[1]');
    const sales = numberIn(await gauge.innerText());
    await openTile(page, 'Product Info');
    await field(page, 'SKU/EAN Code').fill(shirt.code);
    await button(page, 'Search').click();
    await button(page, 'Omni Inventory').click();
    const row = page.getByText('Dunvale Indiranagar', { exact: true }).filter({ visible: true }).last();
    const stock = numberIn(await row.locator('xpath=../../../following-sibling::*[1]').innerText());
    await backToHome(page);
    return { sales, stock };
  }

  const before = await figures();

  await switchTo(phone, 'till');
  await selectTill(phone);
  await ringUp(phone, [shirt.code, shirt.code]);
  await payCashAndPlace(page, 2 * shirt.price);
  await backToHome(page);
  await switchTo(phone, 'store');
  expect(await figures()).toEqual({ sales: before.sales + 2 * shirt.price, stock: before.stock - 2 });

  await switchTo(phone, 'till');
  await startReturn(phone, 'INV-1057');
  await returnMark(page, shirt.name).click();
  await button(page, 'Return Selected Items').click();
  await refund(page);
  await expect(heading(page, 'Payment success!!')).toBeVisible();
  await backToHome(page);
  await switchTo(phone, 'store');
  expect(await figures()).toEqual(before);
});
