import { button, expect, tab, test, webPage } from '../phone';
import { scanCodes } from '../scanning';
import { press } from './steps';

test.beforeEach(async ({ phone }) => {
  await phone.start();
  await phone.open('MainHome');
});

test('a linked page gets each code as text, also after it has reloaded', async ({ page }) => {
  await tab(page, 'AdminSwiper, new').click();
  await tab(page, 'Admin').click();
  for (const [target, code] of [
    ['item', 'first'],
    ['shelf', '<b>"A\\1"</b>'],
    ['item', 'second'],
  ] as const) {
    await press(page, `Scan the ${target}`);
    await scanCodes(page, code);
    await button(page, 'OK').click();
  }
  await press(page, 'Scan the item');
  await expect(page.getByPlaceholder('Enter barcode')).toHaveValue('second');
  await button(page, 'Back').last().click();
  await expect(webPage(page).locator('output')).toHaveText(['second', '<b>"A\\1"</b>']);

  await press(page, 'Scan several');
  await expect(page.getByText('selected element id :item')).toBeVisible();
  await button(page, 'OK').click();
  await expect(webPage(page).getByRole('heading')).toHaveText('Images');
});

test('the search box is empty again after the scanner', async ({ page }) => {
  await button(page, 'Search products').click();
  await page.getByRole('searchbox').fill('jumper');
  await button(page, 'Scan a code').click();
  await scanCodes(page, 'DV1001');
  await expect(page.getByRole('dialog').or(page.getByRole('alertdialog'))).toContainText('DV1001');
  await button(page, 'OK').click();
  await button(page, 'Back').click();
  await expect(page.getByRole('searchbox')).toHaveValue('');
});
