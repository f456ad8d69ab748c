import type { Page } from '@playwright/test';
import type { Fault } from '../demo-server/server/faults';
import { choose, sizeField } from './b2b/steps';
import { settle } from './page';
import {
  bodiesOf,
  button,
  dismissAlert,
  expect,
  field,
  goBack,
  heading,
  openTile,
  type Phone,
  radio,
  systemBack,
  tab,
  test,
} from './phone';
import { payCash, refund, returnMark, selectTill, startReturn } from './pos/steps';
import { scanCodes } from './scanning';
import { quantity } from './wms/itemWork';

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

/** What the day changes, in the shop, the warehouse and at the till. */
const writes = [
  'AddToCartItemFromWebB2B',
  'InsertCartItemsPO',
  'update_voucher_status',
  'remove_promo_code_from_pos_cart',
  'insert_pos_cart_item',
  'insertposorder',
  'insertposreturn',
];

const lines: Record<string, Fault[]> = {
  'a good line': [],
  // What is read overtakes what is written.
  'a slow line': [
    ...writes.map((operation): Fault => ({ kind: 'delay', operation, ms: 1000 })),
    { kind: 'delay', ms: 100 },
  ],
  'a line that loses the first response to each change': writes.map((operation) => ({
    kind: 'lost',
    operation,
    times: 1,
  })),
};

for (const [line, faults] of Object.entries(lines)) {
  const losesResponses = faults.some(({ kind }) => kind === 'lost');

  // One manager of one tenant copy, who changes modules in the drawer.
  test.describe(`on ${line}`, () => {
    test.beforeEach(async ({ phone }) => {
      test.slow();
      await phone.start();
      for (const fault of faults) await phone.fault(fault);
    });

    test("a distributor's order reaches the warehouse, and its approval the distributor", async ({ phone, page }) => {
      const raised = bodiesOf(page, 'InsertCartItemsPO');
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
      if (losesResponses) {
        await expect(page.getByText('This may have been saved')).toBeVisible();
        await button(page, 'Close').click();
      }
      await button(page, 'GO TO CART').click();
      await expect(button(page, 'Qty: 7 of DV1001-BLUE-M')).toBeVisible();
      await button(page, 'CHECK OUT').click();
      await choose(page, 'Ship To', 'Deccan Apparel Distributors, Pune');
      const total = await page.getByText('GRAND TOTAL').locator('xpath=following-sibling::*[1]').innerText();
      await button(page, 'RAISE PO').click();
      if (losesResponses) await dismissAlert(page, 'This order has been raised');
      else await button(page, 'Continue Shopping').click();
      await tab(page, 'Home').click();

      await switchTo(phone, 'warehouse');
      await button(page, 'Purchase Order').first().click();
      await expect(heading(page, 'PO(46)')).toBeVisible();
      await order.click();
      await expect(page.getByText(`Order Amount : ${total}`)).toBeVisible();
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
      expect(raised).toHaveLength(1);
    });

    test("a sale lowers the store's stock and raises its sales, and a return gives both back", async ({
      phone,
      page,
    }) => {
      const shirt = { code: 'DV1001-BLUE-M', name: 'Oxford shirt, Blue, M' };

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

      /** Without a response the app looks for the document itself, and names it. */
      const confirmation = (found: string) =>
        losesResponses ? dismissAlert(page, found) : expect(heading(page, 'Payment success!!')).toBeVisible();

      const sales = bodiesOf(page, 'insertposorder');
      const returns = bodiesOf(page, 'insertposreturn');
      const before = await figures();

      await switchTo(phone, 'till');
      await selectTill(phone);
      await button(page, 'Billing').click();
      await scanCodes(page, shirt.code, shirt.code);
      if (losesResponses) await expect(page.getByText('This may have been saved').first()).toBeVisible();
      await button(page, 'Cart').click();
      await expect(heading(page, 'Cart (1 items 2 qty)')).toBeVisible();
      await button(page, 'Go to payment').click();
      await payCash(page, 3998);
      await button(page, 'Place Order').click();
      await confirmation('The order was placed');
      await backToHome(page);
      await switchTo(phone, 'store');
      expect(await figures()).toEqual({ sales: before.sales + 3998, stock: before.stock - 2 });

      await switchTo(phone, 'till');
      await startReturn(phone, 'INV-1057');
      await returnMark(page, shirt.name).click();
      await button(page, 'Return Selected Items').click();
      await refund(page);
      await confirmation('The return was saved');
      await backToHome(page);
      await switchTo(phone, 'store');
      expect(await figures()).toEqual(before);
      expect([sales, returns]).toMatchObject([[{}], [{}]]);
    });
  });
}
