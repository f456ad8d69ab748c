import { readFile } from 'node:fs/promises';
import type { Locator, Page } from '@playwright/test';
import dayjs from 'dayjs';
import { sampleOrder } from '@/pos/orders/samples';
import { bodiesOf, button, expect, goBack, heading, radio, test } from '../phone';
import { enterCode } from '../scanning';
import { startAtTill } from './steps';

test.use({ app: 'pos' });

const period = (daysBack: number) => ({
  start_date: dayjs().subtract(daysBack, 'day').format('YYYY-MM-DD'),
  end_date: dayjs().format('YYYY-MM-DD'),
});

/** As text, so that the order of the keys counts. */
const lastOf = (bodies: object[]) => expect.poll(() => JSON.stringify(bodies.at(-1)));

/** In the browser, the PDF that is to be printed or shared is downloaded first. */
async function downloadedBy(page: Page, control: Locator) {
  const [download] = await Promise.all([
    page.waitForEvent('download', (file) => /^(INV|RET)-/.test(file.suggestedFilename())),
    control.click(),
  ]);
  return `${download.suggestedFilename()} ${await readFile(await download.path(), 'latin1')}`;
}

test('a bill is found by paging, filter and search, then shared and printed', async ({ page, phone }) => {
  const { store } = await startAtTill(phone);
  const bodies = bodiesOf(page, 'bring_pos_orders_list');
  const body = (searchtext: string, voucher_status: number, daysBack: number) =>
    JSON.stringify({
      facility_row_id: store.row_id,
      statusid: 1,
      order_type: 1,
      searchtext,
      manage_other_store_orders: false,
      pagenumber: 1,
      pagesize: 20,
      voucher_status,
      ...period(daysBack),
    });

  await phone.open('POSOrderList', { flag: 'order' });
  await expect(heading(page, 'Orders(20/26)')).toBeVisible();
  await lastOf(bodies).toBe(body('', 2, 29));
  await expect(async () => {
    await page.mouse.move(200, 600);
    await page.mouse.wheel(0, 2000);
    await expect(heading(page, 'Orders(26/26)')).toBeVisible({ timeout: 300 });
  }).toPass();

  await button(page, 'Filter').click();
  await radio(page, 'Last 7 days').click();
  await page.getByRole('tab', { name: 'Status' }).click();
  await expect(radio(page, 'Pending')).toBeChecked();
  await radio(page, 'Closed').click();
  await button(page, 'APPLY').click();
  await expect(heading(page, 'Orders(4/4)')).toBeVisible();
  await lastOf(bodies).toBe(body('', 4, 6));

  await button(page, 'Filter').click();
  await button(page, 'CLEAR ALL').click();
  await button(page, 'APPLY').click();
  await expect(button(page, 'Remove filter Pending')).toBeVisible();
  await page.getByPlaceholder('Search...').fill('1003');
  await expect(heading(page, 'Orders(1/1)')).toBeVisible();
  await lastOf(bodies).toBe(body('1003', 2, 29));

  await button(page, /^INV-1003/).click();
  await expect(button(page, 'Items(3)')).toBeVisible();
  const invoice = /^INV-1003\.pdf %PDF.*Invoice INV-1003.*Chitra Bhatt/s;
  expect(await downloadedBy(page, button(page, 'Share'))).toMatch(invoice);
  const viewer = page.waitForEvent('popup');
  expect(await downloadedBy(page, button(page, 'Print'))).toMatch(invoice);
  await viewer;

  await button(page, 'Items(3)').click();
  await expect(heading(page, 'INV-1003(3)')).toBeVisible();
  await expect(page.getByRole('checkbox')).toHaveCount(0);
});

test('the other kinds of document have their own requests, and a refusal opens nothing', async ({ page, phone }) => {
  await startAtTill(phone);
  const omniBodies = bodiesOf(page, 'bring_online_orders_by_search');
  await phone.open('POSOrderList', { flag: 'omniOrder' });
  await lastOf(omniBodies).toBe(
    JSON.stringify({
      search_text: '',
      page_number: 1,
      page_size: 20,
      order_status_id: 1,
      mode_of_delivery: [0, 2],
      voucher_status: 2,
      ...period(29),
    }),
  );
  await button(page, /^OM-5009.*Partially Allocated/).click();
  await button(page, 'Items(2)').click();
  await expect(heading(page, 'OM-5009(2)')).toBeVisible();

  await phone.open('POSOrderList', { flag: 'holdBill' });
  await expect(heading(page, 'Hold Bills(2/2)')).toBeVisible();
  await button(page, 'Print').first().click();
  await expect(page.getByText('A PDF is not available for this document')).toBeVisible();

  await phone.open('POSOrderList', { flag: 'return' });
  expect(await downloadedBy(page, button(page, 'Print').last())).toMatch(/^RET-2001\.pdf %PDF.*credit note CN-3001/s);

  await phone.open('POSOrderList', { flag: 'creditBill' });
  await expect(page.getByText('No data found !!')).toBeVisible();

  await phone.open('POSOrderList', { flag: 'order' });
  await phone.fault({ kind: 'refuse', operation: 'bring_posorder_data_for_return', messages: ['Too late to return'] });
  await button(page, 'Return').first().click();
  await expect(page.getByText('Too late to return')).toBeVisible();
  await expect(heading(page, 'Orders(20/26)')).toBeVisible();
  await button(page, 'Dismiss').click();
  await expect(page.getByText('Too late to return')).toBeHidden();
});

test('the local bill posts its empty template, and the settings offer nothing', async ({ page, phone }) => {
  await startAtTill(phone);
  await phone.open('POSScan');
  await enterCode(page, '123');
  await expect(page.getByPlaceholder('Enter barcode')).toBeHidden();
  await button(page, 'Scanned').click();
  await expect(heading(page, 'Bill Items(0)')).toBeVisible();
  await button(page, 'PAYMENT SUMMARY').click();
  const bodies = bodiesOf(page, 'store_list_data');
  await button(page, 'PLACE ORDER').click();
  await expect.poll(() => bodies.map((body) => Object.keys(body).length)).toEqual([55]);

  await phone.open('POSCart', { params: { flag: 'return', dataRow: sampleOrder(phone.data).orderDetailsFromList } });
  await expect(heading(page, 'Bill Items(3)')).toBeVisible();
  await page.getByRole('checkbox').first().check();

  await phone.open('POSSettings');
  await button(page, 'Print').click();
  await expect(page.getByPlaceholder('Print Search.. ')).toBeVisible();
  await goBack(page);

  await phone.open('POSSync');
  await button(page, 'Return sync').click();
  const animations = (name: string) =>
    button(page, name).evaluate((tile) => tile.getAnimations({ subtree: true }).length);
  await expect.poll(() => animations('Return sync')).toBe(1);
  expect(await animations('Order sync')).toBe(0);
});
