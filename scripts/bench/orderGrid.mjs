import { framesDuring, reportFrames, signIn, slowDown } from './steps.mjs';

const numbers = (count) => Array.from({ length: count }, (_, index) => index + 1);

/** Larger than any product of the demo's catalogue. */
const matrix = {
  api_status_id: 200,
  ProductSKU: 'DV1001',
  Color: numbers(10).map((colour) => ({
    Name: `Colour ${colour}`,
    Size: numbers(12).map((size) => ({
      Name: String(26 + size),
      SKU: `DV1001-${colour}-${26 + size}`,
      Price: 1230.88,
      Avlqty: 500,
      Quantity: 0,
      allow_back_orders: false,
    })),
  })),
};

/** Types a quantity into each of 10 colours by 12 sizes. The frames include the changes of colour. */
export async function typeInOrderGrid({ open }) {
  const page = await open('app');
  await page.route('**/BringVariantsForParentChildById', (route) => route.fulfill({ json: matrix }));
  await signIn(page, { app: 'b2b' });
  await page.getByRole('tab', { name: 'Shop' }).click();
  for (const name of [/^Bag/, 'Add by scan', 'Enter Barcode']) await page.getByRole('button', { name }).click();
  await page.getByPlaceholder('Enter barcode').fill('DV1001-BLUE-M');
  await page.keyboard.press('Enter');

  // Locators search the page on its own thread, so the measured part taps by position.
  const firstField = page.getByLabel('Quantity of size 27');
  await firstField.click();
  const field = await middleOf(firstField);
  const tabs = await Promise.all(matrix.Color.map(({ Name }) => middleOf(page.getByLabel(Name, { exact: true }))));

  await slowDown(page);
  const frames = await framesDuring(page, async () => {
    for (const tab of tabs) {
      for (const place of [tab, field]) {
        await page.touchscreen.tap(...place);
        await page.waitForTimeout(300);
      }
      await page.keyboard.type('24\n'.repeat(12), { delay: 80 });
    }
  });
  for (const { Name } of matrix.Color) await page.getByLabel(`${Name}, ${12 * 24}`).waitFor({ timeout: 5000 });
  reportFrames('Typing an order of 10 colours by 12 sizes', frames);
}

async function middleOf(locator) {
  const { x, y, width, height } = await locator.boundingBox();
  return [x + width / 2, y + height / 2];
}
