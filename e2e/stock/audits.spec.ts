import { first } from '@/testing/samples';
import { auditsOf } from '../../demo-server/modules/stock/audits';
import {
  bodiesOf,
  button,
  dismissAlert,
  expect,
  field,
  goBack,
  heading,
  holdBack,
  openTile,
  type Phone,
  radio,
  tab,
  test,
} from '../phone';
import { scanCodes, submitCode } from '../scanning';

function auditIn(phone: Phone, wanted: string) {
  const audit = first(auditsOf(phone.data), ({ status }) => status === wanted);
  const { sku } = first(audit.lines);
  return { ...audit, sku, style: button(phone.page, new RegExp(`^${sku.product.code} `)) };
}

test('audits are found by status, period and number, also after a failed load', async ({ phone, page }) => {
  const audits = page.getByRole('button', { name: /SA-\d+/ });
  const total = (count: number) => heading(page, `Stock Audit(${count})`);
  await phone.start();
  await tab(page, 'Manage').click();
  await button(page, 'Stock Audit').click();
  await expect(tab(page, 'Pending')).toHaveAttribute('aria-selected', 'true');
  await expect(total(3)).toBeVisible();
  await expect(audits).toHaveText([/Pending.*SA-1036/, /SA-1034/, /SA-1029/]);

  await tab(page, 'All').click();
  await expect(total(30)).toBeVisible();
  await button(page, 'Filter').click();
  await radio(page, 'Last 7 days').click();
  await button(page, 'APPLY').click();
  await expect(total(7)).toBeVisible();

  // Older than the chosen period, which a search drops.
  await page.getByPlaceholder('Search...').fill('SA-1020');
  await expect(audits).toHaveText([/Expired.*SA-1020/]);
  await tab(page, 'Completed').click();
  await expect(page.getByText('No data found !!')).toBeVisible();

  await phone.fault({ kind: 'refuse', operation: 'voucher_list_data', messages: ['Audits are locked'], times: 1 });
  await tab(page, 'Expired').click();
  await expect(page.getByText('Audits are locked')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(total(1)).toBeVisible();
});

test('an audit is counted, completed and written to the stock', async ({ phone, page }) => {
  const { number, sku, style } = auditIn(phone, 'Pending');
  const updates = bodiesOf(page, 'update_physical_stock_with_counted_qty');
  await phone.start();
  await openTile(page, 'Stock Audit');
  await page.getByRole('button', { name: number }).click();
  await button(page, 'Scan').click();
  // The scanner closes while both scans are still on their way.
  const release = await holdBack(page, 'insert_cycle_count_item');
  await scanCodes(page, sku.ean, sku.ean);
  await goBack(page);
  await expect(style.getByText('0', { exact: true })).toBeVisible();
  release();
  await expect(style).toHaveAccessibleName(/: \d+ 2\W*$/);
  await expect(button(page, 'Variances Report')).toBeHidden();

  await button(page, 'Reverse Scan').click();
  await button(page, 'OK').click();
  await submitCode(page, sku.ean);
  await goBack(page);
  await expect(style).toHaveAccessibleName(/: \d+ 1\W*$/);

  await button(page, 'Complete Audit').click();
  await expect(page.getByRole('dialog', { name: 'Are you sure?' })).toContainText(`(${number})`);
  await button(page, 'Cancel').click();
  await button(page, 'Complete Audit').click();
  await button(page, 'OK').click();
  await expect(heading(page, 'Variances Report')).toBeVisible();
  await expect(page.getByLabel('Scanned 1', { exact: true })).toHaveCount(1);
  await button(page, 'Send Mail').click();
  await button(page, 'OK').click();
  await expect(page.getByText('Mail sent successfully!')).toBeVisible();
  await expect(button(page, 'Send Mail')).toBeDisabled();
  await button(page, 'Update Stock').click();
  await button(page, 'Cancel').click();
  await expect(button(page, 'Update Stock')).toBeEnabled();
  expect(updates).toEqual([]);
  await button(page, 'Update Stock').click();
  await button(page, 'OK').click();
  await expect(button(page, 'Update Stock')).toBeHidden();
  await expect(button(page, 'Send Mail')).toBeEnabled();
  await goBack(page);

  await expect(button(page, 'Scan')).toBeHidden();
  await style.click();
  await expect(page.getByText('System Quantity : 1', { exact: true })).toHaveCount(1);
  await button(page, `Product details of ${sku.code}`).click();
  await button(page, 'Stock Request').click();
  await expect(field(page, 'Quantity(Avail. 1)')).toBeVisible();
});

test('an audit is completed with all its codes, however slowly they are sent', async ({ phone, page }) => {
  const operation = 'insert_cycle_count_item';
  const { guid_id, sku } = auditIn(phone, 'Pending');
  await phone.start();
  await phone.open('BPMStockAudit', { flag: 'Styles', guid_id });
  await phone.fault({ kind: 'lost', operation, times: 1 });
  await phone.fault({ kind: 'delay', operation, ms: 250 });
  await button(page, 'Scan').click();
  await scanCodes(page, ...Array(20).fill(sku.ean), '404');
  await goBack(page);
  await expect(button(page, /^Sending codes: \d+$/)).toBeDisabled();
  await expect(button(page, 'Complete Audit')).toBeHidden();

  const band = page.getByRole('region', { name: 'Please check these codes' });
  await expect(band).toContainText('Not Counted! and There is no such product');
  await button(page, 'Complete Audit').click();
  await button(page, 'OK').click();
  await expect(page.getByLabel('Scanned 20', { exact: true })).toHaveCount(1);
});

test('refused and unconfirmed scans stay in view, and a refused completion stays locked', async ({ phone, page }) => {
  const { guid_id, sku, style } = auditIn(phone, 'Pending');
  await phone.start();
  await phone.fault({ kind: 'refuse', operation: 'GetDynamicCycleCountByGuid', times: 1 });
  await phone.open('BPMStockAudit', { flag: 'Styles', guid_id });
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(button(page, /Scan|Complete Audit/)).toHaveCount(0);
  await button(page, 'Try again').click();

  await button(page, 'Scan').click();
  await phone.fault({ kind: 'lost', operation: 'insert_cycle_count_item', times: 1 });
  await scanCodes(page, sku.ean, '404', sku.ean);
  await expect(page.getByRole('alert')).toHaveText([/Not Counted! and There is no such product/, /No confirmation/]);
  await page.getByPlaceholder('Enter barcode').fill('405');
  await button(page, 'Submit').click();
  await dismissAlert(page, 'Not Counted! and There is no such product');
  await goBack(page);
  await expect(page.getByRole('alert')).toHaveText([/^405/, /^404/, /No confirmation/]);
  await expect(style).toHaveAccessibleName(/: \d+ 2\W*$/);

  await phone.fault({ kind: 'refuse', operation: 'mark_cycle_count_as_completed' });
  await button(page, 'Complete Audit').click();
  await button(page, 'OK').click();
  await expect(page.getByText('Failed to complete audit!')).toBeVisible();
  await expect(button(page, 'Complete Audit')).toBeDisabled();
});

test('an audit is created once a store is chosen', async ({ phone, page }) => {
  const bodies = bodiesOf(page, 'InsertUpdateDynamicCycleCount');
  await phone.start();
  await phone.open('BPMAddStockAudit');
  await button(page, 'Create Audit').click();
  await dismissAlert(page, 'Please, fill mandatory fields!!');
  await button(page, /^Store/).click();
  await button(page, 'Dunvale Koramangala').click();
  await button(page, 'Create Audit').click();
  await expect(page.getByText('Audit created Successfully!')).toBeVisible();
  expect(bodies).toEqual([{ company_code: 'DUNVALE', facility_row_id: 2 }]);
  await openTile(page, 'Stock Audit');
  await expect(page.getByText('All products, Dunvale Koramangala')).toBeVisible();
});
