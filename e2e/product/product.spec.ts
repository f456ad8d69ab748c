import type { Route } from '@playwright/test';
import { cardParams } from '@/product/page/sampleCard';
import { soldOutCode } from '../../demo-server/modules/catalogue/stock';
import { bodiesOf, button, downloadBy, expect, field, goBack, heading, panel, radio, tab, test } from '../phone';

const scanned = (barcode: string) => ({ params: { barcode, fromFlag: 'scan' as const } });

test.describe('in the store', () => {
  test.beforeEach(({ phone }) => phone.start());

  test('a size that is sold out is noted as a missed sale, and shows in the register', async ({ phone, page }) => {
    await phone.open('BPMProductDetails', scanned('DV1001-PINK-M'));
    await expect(button(page, 'Stock Request')).toBeVisible();
    await radio(page, 'XL').click();
    await expect(page.getByText(`SKU: ${soldOutCode}(`)).toBeVisible();
    await expect(page.getByText('Out of stock')).toBeVisible();
    await expect(button(page, 'Stock Request')).toBeHidden();

    await button(page, 'Missed Sale').click();
    await button(page, 'More..').click();
    await field(page, 'Comments').fill('Discarded');
    await goBack(page);
    await button(page, 'Yes').click();
    await button(page, 'Missed Sale').click();
    await expect(field(page, 'Comments')).toHaveValue('');
    await expect(field(page, 'Customer Name')).toHaveValue('Dunvale Indiranagar_customer');
    await field(page, 'Email').fill('pink@mail.test');
    await phone.fault({ kind: 'refuse', operation: 'store_los_insert', times: 1 });
    await button(page, 'Submit').click();
    await expect(page.getByText('Failed to mark as missed sale!')).toBeVisible();
    await button(page, 'Submit').click();
    await expect(page.getByText('Marked as missed sale!')).toBeVisible();
    await expect(panel(page, 'Missed Sale')).toBeHidden();

    await phone.open('BPMAdminLOSList');
    await button(page, /pink@mail\.test/).click();
    for (const value of ['Pink', 'XL', 'Missed sale price : 1,999']) {
      await expect(page.getByText(value, { exact: true }).first()).toBeVisible();
    }
  });

  test('stock is requested up to what is available, and never twice by accident', async ({ phone, page }) => {
    const operation = 'bring_stock_request_to_back_store_insert';
    const requests = bodiesOf(page, operation);
    await phone.open('BPMProductDetails', scanned(soldOutCode));
    await radio(page, 'L').click();
    await button(page, 'Stock Request').click();
    const quantity = page.getByRole('textbox', { name: /^Quantity\(Avail\. \d+\)$/ });
    await quantity.fill('999');
    await button(page, 'Submit').click();
    await expect(page.getByText(/^Avail qty is only \d+$/)).toBeVisible();
    await button(page, 'OK').click();

    await quantity.fill('2');
    await phone.fault({ kind: 'lost', operation, times: 1 });
    await button(page, 'Submit').click();
    await expect(page.getByText('This may have been saved')).toBeVisible();
    await button(page, 'Submit').click();
    await button(page, 'Cancel').click();

    await quantity.fill('3');
    await button(page, 'Submit').click();
    await button(page, 'Send again').click();
    await expect(page.getByText('Request Success!')).toBeVisible();
    await expect(panel(page, 'Stock Request')).toBeHidden();
    expect(requests).toMatchObject([{ quantity: 2 }, { quantity: 3, sku: 'DV1001-PINK-L', size: 'L', color: 'Pink' }]);
  });

  test('a code is "not found" only when the backend says so', async ({ phone, page }) => {
    await phone.fault({ kind: 'lost', operation: 'bring_admin_product_details_guid', times: 1 });
    await phone.open('BPMProductDetails', scanned('NO-SUCH-CODE'));
    await expect(page.getByText('Poor network')).toBeVisible();
    await button(page, 'Try again').click();
    await expect(page.getByRole('status').filter({ hasText: /NO-SUCH-CODE\s*Not Found!\s*There is no/ })).toBeVisible();
    await button(page, 'Try different item').click();
    await expect(tab(page, 'Manage')).toBeVisible();
  });

  test('the picture is shared under its real type', async ({ phone, page, context }) => {
    await context.grantPermissions(['clipboard-read', 'clipboard-write']);
    await phone.open('BPMProductDetails', scanned(soldOutCode));
    const file = await downloadBy(button(page, 'Share'));
    expect(file.suggestedFilename()).toBe('file-1.svg');
    await expect(page.getByText('Copied')).toBeVisible();
    expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/^DV1001-PINK-XLhttp.*shirt-pink/);
  });

  test('the size chart opens, and a description shows without running its script', async ({ phone, page }) => {
    await page.route('**/bring_admin_product_details_guid', async (route) => {
      const product = await (await route.fetch()).json();
      const the_sku_description = '<script>document.write("Script ran")</script><p>Soft cotton</p>';
      await route.fulfill({ json: { ...product, the_sku_description } });
    });
    await phone.open('BPMProductDetails', scanned(soldOutCode));
    await button(page, 'SIZE CHART').click();
    await expect(panel(page, 'Size Chart').frameLocator('iframe').getByText('Chest')).toBeVisible();
    await goBack(page);
    await button(page, 'more, DESCRIPTION').click();
    const description = panel(page, 'DESCRIPTION').frameLocator('iframe');
    await expect(description.getByText('Soft cotton')).toBeVisible();
    await expect(description.getByText('Script ran')).toBeHidden();
  });
});

test.describe('in the shop', () => {
  test.use({ app: 'b2b' });
  test.beforeEach(({ phone }) => phone.start());

  test("pictures and order grid follow the colour, and a return restores the card's", async ({ phone, page }) => {
    const picture = page.getByRole('img', { name: 'Picture 1 of 2' }).last();
    await phone.open('B2BProductDetails', cardParams(phone.data, 'Oxford shirt', 'Pink'));
    await expect(picture).toHaveAttribute('src', /shirt-pink/);
    await expect(page.getByText('Purchase Price')).toBeHidden();

    await radio(page, 'White').click();
    await expect(picture).toHaveAttribute('src', /shirt-white/);
    await button(page, 'ADD BY VARIANTS').click();
    await expect(tab(page, 'White')).toHaveAttribute('aria-selected', 'true');
    await button(page, 'Close').click();

    await button(page, 'Rate Product').click();
    const reload = new Promise<Route>((hold) => page.route('**/bring_admin_product_details_guid', hold));
    await goBack(page);
    await expect(radio(page, 'Pink')).toBeChecked();
    await expect(picture).toHaveAttribute('src', /shirt-pink/);

    // A size that is chosen during the reload survives it. Not a click: right after a scroll, Chromium still routes
    // it to the iframe that was in that place.
    await radio(page, 'L').press('Enter');
    const route = await reload;
    await route.fulfill({ json: { ...(await (await route.fetch()).json()), brand: 'Reloaded' } });
    await expect(page.getByText('Brand: Reloaded')).toBeVisible();
    await expect(page.getByText('SKU: DV1001-PINK-L')).toBeVisible();
  });

  test('a bundle goes straight into the bag', async ({ phone, page }) => {
    await phone.open('B2BProductDetails', cardParams(phone.data, 'Winter gift set'));
    await phone.fault({ kind: 'refuse', operation: 'AddToCartItemFromWebB2B', times: 1 });
    await button(page, 'ADD TO CART').click();
    await expect(page.getByText('Adding to cart failed!')).toBeVisible();
    await button(page, 'ADD TO CART').click();
    await expect(page.getByText('Added to cart successfully!')).toBeVisible();
    await button(page, 'GO TO CART').click();
    await expect(heading(page, /^Bag\(1 /)).toBeVisible();
  });
});
