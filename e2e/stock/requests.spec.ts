import type { Page } from '@playwright/test';
import { bodiesOf, button, expect, field, heading, openTile, precede, radio, tapNotification, test } from '../phone';

const number = 'SR-1007';

async function move(page: Page, action: string, comment: string) {
  await button(page, action).click();
  await field(page, 'Comments').fill(comment);
  await button(page, 'Submit').click();
}

const pushData = (request: string) => ({
  type: 'back_store_sr',
  voucher_params: JSON.stringify({ orderDetailsFromList: { number: request } }),
});

test('stock is requested, accepted, dispatched and received by two users', async ({ phone, otherPhone, page }) => {
  const backStore = otherPhone.page;
  await Promise.all([phone.start('staff'), otherPhone.start('manager')]);
  await phone.open('BPMProductDetails', { params: { barcode: 'DV1003-NAVY-32', fromFlag: 'scan' } });
  await button(page, 'Stock Request').click();
  await button(page, 'Submit').click();
  await expect(page.getByText('Request Success!')).toBeVisible();

  await tapNotification(backStore, 'back_store_sr', { orderDetailsFromList: { number } });
  await expect(heading(backStore, 'Stock Request(1)')).toBeVisible();
  await expect(backStore.getByText('Style: Slim chinos DV1003-NAVY-32')).toBeVisible();
  await otherPhone.fault({ kind: 'refuse', operation: 'bring_stock_request_status_change', messages: [], times: 1 });
  await move(backStore, 'Accept', 'Rack 2');
  await expect(backStore.getByText('Failed to change status!!', { exact: true })).toBeVisible();
  await button(backStore, 'Submit').click();
  await expect(backStore.getByText('Apt Comments: Rack 2')).toBeVisible();

  await tapNotification(page, 'back_store_sr', { orderDetailsFromList: { number } });
  await expect(page.getByText('Accepted by: Priya Raman')).toBeVisible();
  await expect(button(page, /^(Dispatch|Received)$/)).toBeHidden();
  await precede(backStore, 'bring_stock_request_status_change');
  await move(backStore, 'Dispatch', 'On the trolley');
  await expect(backStore.getByText(/^The request is Dispatched/)).toBeVisible();
  await button(backStore, 'Close').first().click();
  await expect(backStore.getByText('Dispatched', { exact: true })).toBeVisible();

  // The list is open already.
  await tapNotification(page, 'back_store_sr', { orderDetailsFromList: { number } });
  await move(page, 'Received', '');
  await expect(button(page, 'Cancel')).toBeHidden();
  await button(page, 'History').click();
  await expect(page.getByRole('dialog', { name: 'History' })).toContainText(
    /Pending.*By: Daniel.*Accepted.*By: Priya.*Rack 2.*Dispatched.*On the trolley.*Received.*By: Daniel/,
  );
});

test('a notification tapped while the app starts opens its request once the home is up', async ({ phone, page }) => {
  await phone.start();
  await page.addInitScript((data) => {
    Object.defineProperty(window, 'tapNotification', { set: (tap) => tap(data) });
  }, pushData('SR-1006'));
  await page.reload();
  await expect(page.getByText('No:SR-1006')).toBeVisible();
  await expect(heading(page, 'Stock Request(1)')).toBeVisible();
});

test('the list opens on all of today, and follows its filter', async ({ phone, page }) => {
  await phone.start();
  const lists = bodiesOf(page, 'voucher_list_data');
  await openTile(page, 'Stock Request');
  await expect(heading(page, 'Stock Request(3)')).toBeVisible();

  await button(page, 'Filter').click();
  await button(page, 'CLEAR ALL').click();
  await button(page, 'APPLY').click();
  await expect(heading(page, 'Stock Request(6)')).toBeVisible();

  await button(page, 'Filter').click();
  await page.getByText('Status', { exact: true }).click();
  await radio(page, 'Rejected').click();
  await button(page, 'APPLY').click();
  await expect(page.getByText('No:SR-1003')).toBeVisible();
  await expect(heading(page, 'Stock Request(1)')).toBeVisible();
  expect(lists.map(({ voucher_status }) => voucher_status)).toEqual([0, 0, 4]);
  expect(JSON.stringify(lists[0])).toMatch(
    /^{"search_text":"","page_number":1,"page_limit":20,"user_id":1,"voucher_status":0,"start_date":("[\d-]{10}"),"end_date":\1,"voucher_type":519,"master_type":2}$/,
  );
});
