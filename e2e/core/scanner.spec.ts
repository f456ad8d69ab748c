import type { Page } from '@playwright/test';
import { documentParams } from '@/testing/documents';
import { first } from '@/testing/samples';
import { camera, filmLabel, label } from '../camera';
import { bodiesOf, button, expect, field, goBack, holdBack, type Phone, test } from '../phone';
import { openEntry, scanByHand, typeAtOnce } from '../scanning';
import { openItems, quantity } from '../wms/itemWork';

// A hand scanner types into whatever has the focus, beside a camera that sees a label all the time.
test.beforeAll(filmLabel);
test.use({ app: 'wms', ...camera });
test.beforeEach(({ phone }) => phone.start());

const operation = 'voucher_item_insert__update';
const [shirt, trousers] = ['DV1001-BLUE-M', 'DV1001-PINK-XL'];

/** Opens a document's scanner. Returns the codes that it sends, in order. */
async function openScanner(phone: Phone, number: string) {
  const bodies = bodiesOf(phone.page, operation);
  await phone.open('WMSScan', { ...documentParams(phone.data, number), showTab: 'items' });
  return () => bodies.map(({ search_text }) => search_text);
}

const ends: [end: string, scan: (page: Page, code: string) => Promise<unknown>][] = [
  ['Enter', (page, code) => page.keyboard.type(`${code}\n`)],
  ['Tab', (page, code) => typeAtOnce(page, code, 'Tab')],
  ['a tab in the text', (page, code) => page.keyboard.insertText(`${code}\t`)],
];

for (const [end, scan] of ends) {
  test(`codes that end with ${end} are counted once each, while a response is late and the camera sees another`, async ({
    phone,
    page,
  }) => {
    const sent = await openScanner(phone, 'IND-1001');
    await expect.poll(sent).toContain(label);
    await openEntry(page);
    const release = await holdBack(page, operation);
    for (const code of [shirt, trousers, shirt]) await scan(page, code);
    await expect(page.getByText(/^Sending \d/)).toBeVisible();
    release();
    await expect(page.getByText(/^Sending \d/)).toBeHidden();
    await expect(page.getByRole('alert')).toHaveCount(0);
    await expect(page.getByText('The camera waits until the entry box is closed.')).toBeVisible();

    await button(page, 'Cancel').click();
    await expect.poll(() => sent().slice(sent().indexOf(shirt))).toEqual([shirt, trousers, shirt, label]);
  });
}

test('a code that fails after its screen has closed is named without taking the focus from the next', async ({
  phone,
  page,
}) => {
  const bodies = bodiesOf(page, operation);
  await openItems(phone, 'IND-1001');
  await button(page, 'Open scanner').click();
  await openEntry(page);
  const release = await holdBack(page, operation);
  await page.keyboard.type('NOTHING\n');
  await goBack(page);
  await button(page, 'Open scanner').click();
  await openEntry(page);
  await page.keyboard.type(shirt.slice(0, 5));
  release();
  const band = page.getByRole('region', { name: 'Please check these codes' });
  await expect(band).toContainText('NOTHING');
  await page.keyboard.type(`${shirt.slice(5)}\n${trousers}\n`);
  await expect.poll(() => bodies.slice(-2)).toMatchObject([{ search_text: shirt }, { search_text: trousers }]);
  await expect(band).toBeVisible();
  await button(page, 'Dismiss failed scans').first().click();
  await expect(band).toBeHidden();
});

test('a code that lands in a quantity is not counted, says so, and leaves the quantity', async ({ phone, page }) => {
  const { sku } = first(await openItems(phone, 'IND-1001'));
  await quantity(page, sku.code).click();
  const former = await field(page, 'Quantity').inputValue();
  await scanByHand(page, sku.ean);
  await expect(page.getByText('Scanned code not counted!')).toBeVisible();
  await expect(field(page, 'Quantity')).toHaveValue(former);
});
