import { readFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import dayjs from 'dayjs';
import { documentParams } from '@/testing/documents';
import { button, downloadBy, expect, heading, radio, tab, test } from '../phone';
import { scan, startScanning } from './itemWork';

test.use({ app: 'wms' });
test.beforeEach(({ phone }) => phone.start());

const statusRow = (page: Page) => button(page, /^Update status to/);

/** The body that an action sends to an operation, as text, so that the order of its keys counts. */
async function bodySent(page: Page, operation: string, action: () => Promise<unknown>) {
  const [request] = await Promise.all([
    page.waitForRequest((sent) => sent.method() === 'POST' && sent.url().endsWith(operation)),
    action(),
  ]);
  return request.postData();
}

const listBody = (voucher_status: number, daysBack: number, format: string) =>
  JSON.stringify({
    search_text: '',
    page_number: 1,
    page_limit: 20,
    voucher_type: 1,
    master_type: 1,
    voucher_status,
    start_date: dayjs().subtract(daysBack, 'day').format(format),
    end_date: dayjs().format(format),
    facility_tags_guids: '',
    to_facility_guids: '',
    partner_tags_guids: '',
    secondary_partners_guids: '',
  });

test('a purchase order is found by paging, filter and search', async ({ page }) => {
  const afterTap = (name: string) => bodySent(page, 'voucher_list_data', () => button(page, name).first().click());

  expect(await afterTap('Purchase Order')).toBe(listBody(1, 29, 'YYYY-MM-DD'));
  await expect(heading(page, 'PO(45)')).toBeVisible();
  await expect(async () => {
    await page.mouse.move(200, 600);
    await page.mouse.wheel(0, 2000);
    await expect(button(page, /^PO-1008/)).toBeVisible({ timeout: 300 });
  }).toPass();

  await button(page, 'Filter').click();
  await page.getByRole('radio', { name: 'Last 7 days' }).click();
  await page.getByRole('tab', { name: 'Status' }).click();
  await radio(page, 'Approved').click();
  expect(await afterTap('APPLY')).toBe(listBody(2, 6, 'YYYY/MM/DD'));
  await expect(heading(page, 'PO(1)')).toBeVisible();
  await expect(button(page, /^PO-1001.*Approved/)).toBeVisible();

  expect(await afterTap('Remove filter Approved')).toBe(listBody(1, 6, 'YYYY/MM/DD'));

  await button(page, 'Filter').click();
  await button(page, 'CLEAR ALL').click();
  expect(await afterTap('APPLY')).toBe(listBody(0, 29, 'YYYY/MM/DD'));
  await expect(heading(page, 'PO(52)')).toBeVisible();

  await page.getByRole('searchbox').fill('po-1003');
  await expect(heading(page, 'PO(1)')).toBeVisible();
  await expect(button(page, /^PO-1003.*Completed/)).toBeVisible();
});

test('a document that fails to load keeps the number of its row, and shows no amount before it is known', async ({
  page,
  phone,
}) => {
  await button(page, 'Purchase Order').first().click();
  await button(page, /^PO-1052/).waitFor();
  await phone.fault({ kind: 'refuse' });
  await button(page, /^PO-1052/).click();
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(heading(page, 'PO-1052')).toBeVisible();
  await expect(page.getByText('Order Amount : –')).toBeVisible();
  await expect(page.getByText(/₹\s0$/)).toHaveCount(0);

  await phone.fault({ kind: 'none' });
  await button(page, 'Try again').click();
  await expect(page.getByText(/Order Amount : ₹\s[1-9]/)).toBeVisible();
});

test('a status move shows in the details and the list, and the invoice downloads', async ({ page, phone }) => {
  const { guid_id } = documentParams(phone.data, 'PO-1052').voucherDataFromList;
  await button(page, 'Purchase Order').first().click();
  await button(page, /^PO-1052/).click();
  await expect(heading(page, 'PO-1052')).toBeVisible();
  await expect(button(page, 'Edit')).toBeVisible();

  await statusRow(page).click();
  expect(await bodySent(page, 'update_voucher_status', () => button(page, 'Approved').click())).toBe(
    `{"voucher_type":1,"voucher_guid":"${guid_id}","voucher_status":2,"voucher_reference_type":1,"FacilityId":0}`,
  );
  await expect(page.getByText('Status: Approved')).toBeVisible();
  await expect(statusRow(page)).toContainText('Approved');
  await expect(button(page, 'Edit')).toBeHidden();

  const download = await downloadBy(button(page, 'Invoice'));
  expect(download.suggestedFilename()).toBe(`Order-${guid_id}.pdf`);
  expect(await readFile(await download.path(), 'latin1')).toMatch(/^%PDF.*Invoice PO-1052/s);

  await button(page, 'Back').click();
  await expect(heading(page, 'PO(44)')).toBeVisible();
});

test('an opening chip names its status by key, and the filter by name', async ({ page, phone }) => {
  await phone.open('WMSVoucherList', { voucherType: 14, masterType: 1, statusId: 25 });
  await expect(button(page, 'Remove filter SendForApproval')).toBeVisible();
  await button(page, 'Filter').click();
  await button(page, 'APPLY').click();
  await expect(button(page, 'Remove filter Pending Approval')).toBeVisible();
});

test('a line added on the item screen is counted in the details and the list', async ({ page, phone }) => {
  const count = documentParams(phone.data, 'PO-1050').voucherDataFromList.total_items;
  await button(page, 'Purchase Order').first().click();
  await button(page, /^PO-1050/).click();
  await button(page, `Items, ${count}`).click();
  await startScanning(page);
  await scan(page, 'DV1001-PINK-XL');
  await expect(heading(page, `PO-1050(${count + 1} items)`)).toBeVisible();

  await button(page, 'Back').click();
  await expect(button(page, `Items, ${count + 1}`)).toBeVisible();

  await button(page, 'Back').click();
  await page.getByRole('searchbox').fill('PO-1050');
  await expect(heading(page, 'PO(1)')).toBeVisible();
  await button(page, new RegExp(`^${count + 1} Item`)).click();
  await expect(heading(page, `PO-1050(${count + 1} items)`)).toBeVisible();
});

test('"Add" opens an empty editor of the type', async ({ page }) => {
  await button(page, 'Sale Order').first().click();
  await button(page, 'Add').click();
  await expect(page.getByText('SO-1002')).toBeVisible();
});

test('the details show what the editor saved', async ({ page, phone }) => {
  await phone.open('WMSVoucherDetails', documentParams(phone.data, 'PO-1051'));
  await button(page, 'Edit').click();
  await page.getByRole('textbox', { name: 'Shipping Charges' }).fill('77.5');
  await button(page, 'SUBMIT').click();
  await expect(page.getByText('update successfully!')).toBeVisible();
  await button(page, 'Back').click();
  await expect(page.getByText('₹ 77.50', { exact: true })).toBeVisible();
});

test('failures on the details are reported, and the status shown is always the real one', async ({ page, phone }) => {
  const refuse = (operation: string, reason: string) =>
    phone.fault({ kind: 'refuse', operation, messages: [reason], times: 1 });

  await refuse('voucher_details_get_by_id', 'The ledger is busy');
  await phone.open('WMSVoucherDetails', documentParams(phone.data, 'PO-1052'));
  await expect(page.getByText('The ledger is busy')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(page.getByText('Status: Pending')).toBeVisible();

  await refuse('order_item_dynamic_pdf_by_id', 'No invoice template');
  await button(page, 'Invoice').click();
  await expect(page.getByText('No invoice template')).toBeVisible();

  await refuse('update_voucher_status', 'Credit limit exceeded');
  await statusRow(page).click();
  await button(page, 'Approved').click();
  await expect(page.getByText('Credit limit exceeded')).toBeVisible();
  await expect(statusRow(page)).toContainText('Pending');
  await expect(page.getByText('Status: Pending')).toBeVisible();

  await phone.fault({ kind: 'lost', operation: 'update_voucher_status', times: 1 });
  await statusRow(page).click();
  await button(page, 'Cancelled').click();
  await expect(page.getByText('No confirmation received')).toBeVisible();
  await expect(page.getByText('Status: Cancelled')).toBeVisible();

  await statusRow(page).click();
  await expect(page.getByText('No data found !! / Something went wrong !!')).toBeVisible();
});

test('the Fulfillment tab counts by view and period', async ({ phone, page }) => {
  const insightsAfter = (action: () => Promise<unknown>) => bodySent(page, 'bring_mobile_brand_insights', action);
  const choosePeriod = async (name: string) => {
    await button(page, /^Period, /).click();
    await page.getByRole('radio', { name }).click();
  };

  expect(await insightsAfter(() => tab(page, 'Fulfillment').click())).toBe('{"search_text":"MTD,LMTD"}');
  await expect(heading(page, 'Insights')).toBeVisible();
  expect(await insightsAfter(() => choosePeriod('Last Month'))).toBe('{"search_text":""}');

  await choosePeriod('Today');
  await expect(button(page, 'Open to fulfill 1')).toBeVisible();
  await expect(button(page, 'Cancelled 0')).toBeVisible();
  await tab(page, 'Payments').click();
  await expect(button(page, 'Pending 2')).toBeVisible();
  await expect(heading(page, 'Insights')).toBeVisible();

  await phone.fault({ kind: 'garbage', operation: 'bring_mobile_brand_insights', times: 1 });
  await tab(page, 'Purchase').click();
  await expect(button(page, 'Try again')).toBeVisible();
  await tab(page, 'Payments').click();
  await expect(button(page, 'Try again')).toBeHidden();
});

test('a Fulfillment tile lists its orders, and the Insights tab keeps its period', async ({ page }) => {
  await tab(page, 'Insights').click();
  await expect(button(page, /^Rejected tasks.*REJECTED-TASKS/)).toBeVisible();
  await button(page, 'Period, This Week').click();
  await radio(page, 'Today').click();
  await expect(page.getByText('Yesterday').first()).toBeVisible();

  await tab(page, 'Fulfillment').click();
  await button(page, 'Period, This Month').click();
  await radio(page, 'Today').click();
  await button(page, 'Open to fulfill 1').click();
  await expect(heading(page, 'PO(1)')).toBeVisible();
  await expect(button(page, /^PO-1002.*Created By:/)).toBeVisible();

  await button(page, 'Back').click();
  const body = await bodySent(page, 'bring_mobile_brand_insights', () => tab(page, 'Insights').click());
  expect(body).toBe('{"search_text":"DTD,LDTD"}');
});
