import { readFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import { documentParams } from '@/testing/documents';
import { first } from '@/testing/samples';
import { findDocument } from '../../demo-server/modules/warehouse/data';
import { bodiesOf, button, downloadBy, expect, field, goBack, heading, holdBack, radio, tab, test } from '../phone';
import { openEntry, scanByHand } from '../scanning';
import { quantity } from '../wms/itemWork';

test.use({ app: 'b2b' });
test.beforeEach(({ phone }) => phone.start());

/** The order that has a sale order, a pick, a pack and shipments. */
const order = 'PO-1044';

const hold = (page: Page, sku: string) => page.getByText(`SKU: ${sku}`, { exact: true }).click({ delay: 700 });

async function chooseStatus(page: Page, name: string) {
  await button(page, /^Update status to/).click();
  await radio(page, name).click();
}

test('an order is found, tracked through its stages, and its lines are changed', async ({ page, phone }) => {
  const { lines } = findDocument(phone.data, order);
  const [changed, removed] = [first(lines), first(lines.slice(1))];
  const total = lines.reduce((sum, { ordered }) => sum + ordered, 0);
  const { created_date } = documentParams(phone.data, 'PACK-1001').voucherDataFromList;
  const lookups = bodiesOf(page, 'voucher_list_data');

  await button(page, 'Payments').click();
  await page.getByRole('searchbox').fill(order);
  await expect(heading(page, 'PO(1)')).toBeVisible();
  await button(page, new RegExp(`^${order}`)).click();
  await expect(button(page, `SO(${total})`)).toBeVisible();

  await button(page, 'RTV(0)').click();
  await expect(page.getByRole('dialog').getByText('No data found !!')).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: 'Back' }).click();

  await button(page, `Packed(${total / 2})`).click();
  await expect(heading(page, 'Packed History')).toBeVisible();
  await button(page, /^PACK-1001/).click();
  await expect(heading(page, 'PACK-1001')).toBeVisible();
  expect(JSON.stringify(lookups.at(-1))).toBe(
    '{"search_text":"PACK-1001","page_number":1,"page_limit":1,"voucher_type":9,"master_type":1,"PType":"Customer",' +
      `"payment":1,"start_date":"${created_date}","end_date":"${created_date}","voucher_status":1}`,
  );

  await button(page, /^Shipped\(/).click();
  await button(page, /^SHIP-1001/).click();
  await expect(heading(page, 'SHIP-1001')).toBeVisible();
  expect(Object.keys(lookups.at(-1) ?? {})).toEqual(expect.not.arrayContaining(['PType']));
  await goBack(page);
  await expect(heading(page, 'PACK-1001')).toBeVisible();
  await goBack(page);

  await button(page, 'Items, 4').click();
  await quantity(page, changed.sku.code).click();
  await field(page, 'Quantity').fill('0');
  await expect(button(page, 'Done')).toBeDisabled();
  await field(page, 'Quantity').fill('99');
  await button(page, 'Increase').click();
  await button(page, 'Done').click();
  await expect(quantity(page, changed.sku.code)).toHaveText('100');

  await hold(page, removed.sku.code);
  await button(page, `Remove ${removed.sku.code}`).click();
  await button(page, 'YES').click();
  await expect(heading(page, `${order}(3 items)`)).toBeVisible();

  await goBack(page);
  await expect(button(page, 'Items, 3')).toBeVisible();
  await expect(page.getByText(`Quantity${total - changed.ordered - removed.ordered + 100}`)).toBeVisible();
});

test('a status is sent only once picked, and then locks the lines; the PDF downloads', async ({ page, phone }) => {
  const params = documentParams(phone.data, order);
  const bundle = first(findDocument(phone.data, order).lines, ({ sku }) => sku.contents.length > 0).sku;
  await phone.open('B2BVoucherDetails', params);
  await expect(page.getByText('Status: Pending')).toBeVisible();
  await expect(button(page, 'UPDATE STATUS')).toBeHidden();

  await phone.fault({ kind: 'refuse', operation: 'update_voucher_status', messages: ['Over the limit'], times: 1 });
  await chooseStatus(page, 'Approved');
  await button(page, 'UPDATE STATUS').click();
  await expect(page.getByText('Over the limit')).toBeVisible();
  await phone.fault({ kind: 'lost', operation: 'update_voucher_status', times: 1 });
  await button(page, 'UPDATE STATUS').click();
  await expect(page.getByText('Status: Approved')).toBeVisible();
  await expect(button(page, 'UPDATE STATUS')).toBeHidden();

  await chooseStatus(page, 'Completed');
  await button(page, 'UPDATE STATUS').click();
  await expect(page.getByText('Status: Completed')).toBeVisible();

  const download = await downloadBy(button(page, 'PDF'));
  expect(download.suggestedFilename()).toBe(`Order-${params.voucherDataFromList.guid_id}.pdf`);
  expect(await readFile(await download.path(), 'latin1')).toMatch(/^%PDF.*PO-1044/s);

  await button(page, 'Items, 4').click();
  await button(page, `Items of ${bundle.code}`).click();
  await expect(page.getByRole('dialog').getByText(first(bundle.contents).sku.code)).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(quantity(page, bundle.code)).toBeDisabled();
});

test("a pack's lines are shown by box, and a refused quantity keeps its sheet open", async ({ page, phone }) => {
  const { sku } = first(findDocument(phone.data, 'PACK-1001').lines, ({ box }) => box?.box_code === 'BOX-002');
  await phone.open('B2BVoucherItemList', documentParams(phone.data, 'PACK-1001'));
  await tab(page, 'Items').click();
  await expect(page.getByText('Select box or location')).toBeVisible();
  await button(page, /^BOX-002/).click();
  await expect(heading(page, 'PACK-1001(2 items)')).toBeVisible();
  await tab(page, 'Items').click();

  await quantity(page, sku.code).click();
  await field(page, 'Quantity').fill('500');
  const release = await holdBack(page, 'voucher_item_insert__update');
  await button(page, 'Done').click();
  await field(page, 'Quantity').fill('50');
  release();
  await expect(page.getByText('Item failed to update!!')).toBeVisible();
  await expect(field(page, 'Quantity')).toHaveValue('500');
});

test('locations that did not arrive are not shown as none', async ({ page, phone }) => {
  await phone.fault({ kind: 'garbage', operation: 'pick_list_locations', times: 1 });
  await phone.open('B2BVoucherItemList', documentParams(phone.data, 'PICK-1001'));
  await button(page, 'Try again').click();
  await expect(button(page, /^Aisle A, rack 1/)).toBeVisible();
});

test('a failed reload keeps the insights on screen', async ({ page, phone }) => {
  await tab(page, 'Insights').click();
  await expect(button(page, /^Sales/)).toBeVisible();
  await tab(page, 'Home').click();
  await phone.fault({ kind: 'refuse', operation: 'bring_mobile_brand_insights', messages: ['Busy'] });
  await tab(page, 'Insights').click();
  await expect(page.getByText('Busy')).toBeVisible();
  await expect(button(page, /^Sales/)).toBeVisible();
});

test('a search of the offers drops their status for good', async ({ page, phone }) => {
  const bodies = bodiesOf(page, 'voucher_list_data');
  await phone.open('VoucherListMyOffers', { reference: { statusId: 0, voucherType: 105, masterType: 2 } });
  await expect(page.getByText(/^Margin Name: /)).toHaveCount(3);
  await page.getByRole('searchbox').fill('season');
  await page.keyboard.press('Enter');
  await expect(page.getByText(/^Margin Name: /)).toHaveText(['Margin Name: End of season 45%']);

  const rest = '"page_number":1,"page_limit":20,"master_type":2,"voucher_type":105}';
  const sent = bodies.filter(({ voucher_type }) => voucher_type === 105).map((body) => JSON.stringify(body));
  expect([...new Set(sent)]).toEqual([
    `{"voucher_status":0,"search_text":"",${rest}`,
    `{"search_text":"season",${rest}`,
  ]);
});

test('the task list follows its tabs and its filter, and a search returns to the opening filter', async ({
  page,
  phone,
}) => {
  const dates = { fromDate: '01/02/2020 09:30:00 AM', toDate: '01/02/2090 09:30:00 PM' };
  const bodies = bodiesOf(page, 'voucher_list_data');
  const expectLast = (status: number, search: string, { fromDate, toDate } = dates) =>
    expect
      .poll(() => JSON.stringify(bodies.at(-1)))
      .toBe(
        `{"master_type":1,"PType":"Customer","voucher_status":${status},"payment":0,"voucher_type":28,` +
          `"start_date":"${fromDate}","end_date":"${toDate}","page_number":1,"page_limit":20,` +
          `"search_text":"${search}"}`,
      );

  await phone.open('B2BListPages', { flag: 'tasks', type: 28, statusId: 1, ...dates });
  await tab(page, 'Expired').click();
  await expectLast(2, '');

  await button(page, 'Filter').click();
  await tab(page, 'Status chosen').click();
  await expect(radio(page, 'Expired')).toBeChecked();
  await radio(page, 'Completed').click();
  await button(page, 'APPLY').click();
  await expectLast(5, '', { fromDate: '2020-01-02', toDate: '2090-01-02' });
  await expect(tab(page, 'Completed')).toHaveAttribute('aria-selected', 'true');

  await page.getByRole('searchbox').fill('Pending');
  await page.keyboard.press('Enter');
  await expectLast(1, 'Pending');
  await expect(tab(page, 'Pending')).toHaveAttribute('aria-selected', 'true');
  await expect(button(page, /Crtd On :/).first()).toBeVisible();
});

test("a label scanned beside a document's lines, or their quantity, is reported", async ({ page, phone }) => {
  const { sku, ordered } = first(findDocument(phone.data, order).lines);
  const notCounted = page.getByText('Scanned code not counted!');
  await phone.open('B2BAddToCartByScan');
  await openEntry(page);
  await scanByHand(page, sku.ean);
  await button(page, 'Close').click();

  await phone.open('B2BVoucherItemList', documentParams(phone.data, order));
  await scanByHand(page, sku.ean);
  await expect(notCounted).toBeVisible();
  await expect(notCounted).toBeHidden();
  await quantity(page, sku.code).click();
  await scanByHand(page, sku.ean);
  await expect(notCounted).toBeVisible();
  await expect(field(page, 'Quantity')).toHaveValue(String(ordered));
});
