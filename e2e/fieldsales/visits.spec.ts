import type { Page } from '@playwright/test';
import { first } from '@/testing/samples';
import { fieldRecordsOf } from '../../demo-server/modules/fieldsales/data';
import { choose as chooseInCheckout, raiseOrder, sizeField } from '../b2b/steps';
import {
  bodiesOf,
  button,
  choose,
  expect,
  field,
  formRow,
  goBack,
  heading,
  holdBack,
  radio,
  sayYes,
  tab,
  test,
  webPage,
} from '../phone';

const save = 'insert_update_user_attendance_field_visit';

test.use({ app: 'fieldsales' });

const group = (page: Page, name: string) => page.getByRole('group', { name, exact: true });

async function addTask(page: Page, name: string) {
  await button(page, 'Add Task').click();
  await page.getByRole('dialog').getByRole('button', { name, exact: true }).click();
}

/** From the shop's home to a bag with two blazers. */
async function fillBag(page: Page) {
  await button(page, 'The winter edit').click();
  await button(page, /^Wool blazer/)
    .first()
    .click();
  await button(page, 'ADD BY VARIANTS').click();
  await sizeField(page, 'S').fill('2');
  await button(page, 'ADD TO CART').click();
  await button(page, 'GO TO CART').click();
}

test('a visit is planned, found and opened, and an order from the shop is linked to it', async ({ phone, page }) => {
  test.slow();
  const saves = bodiesOf(page, save);
  await phone.start();
  await button(page, 'Visits').click();
  await button(page, /Add a New Visit$/).click();

  await formRow(page, 'Location').click();
  await expect(page.getByText('Select Client!!')).toBeVisible();
  await button(page, 'OK').click();
  await page.getByRole('switch', { name: 'Purpose' }).click();
  await field(page, 'purpose...').fill('Spring range');
  await formRow(page, 'Client').click();
  await page.getByPlaceholder('Search..').last().fill('deccan');
  await button(page, 'DS505(Deccan Apparel Distributors)').click();
  await choose(page, 'Location', 'DS505-2(Deccan Apparel Distributors, Pune)');
  await formRow(page, 'Date').click();
  await page.getByLabel('Choose a date').locator('input[type=date]').fill('2031-02-05');
  await button(page, 'Select').click();
  await page.locator('input[type=time]').fill('14:30');
  await button(page, 'Select').click();

  await phone.fault({ kind: 'refuse', operation: save, times: 1 });
  await button(page, 'Submit').click();
  await expect(page.getByText('Failed to add Visit')).toBeVisible();
  await button(page, 'Submit').click();
  await expect(button(page, /Please Select$/)).toHaveCount(3);
  const minuteInUtc = new Date(2031, 1, 5, 14, 30).toISOString().slice(0, 16);
  expect(saves[1]).toMatchObject({ partner_row_id: 505, from_date: expect.stringContaining(minuteInUtc) });

  // Another visit is opened and left. Its response arrives last, and must not take over the order.
  await goBack(page);
  const other = first(fieldRecordsOf(phone.data), ({ voucher_number }) => voucher_number === 'VIS-1028');
  const release = await holdBack(page, other.guid_id);
  await button(page, /VIS-1028/).click();
  await goBack(page);
  await page.getByPlaceholder('Search...').fill('spring');
  await expect(heading(page, 'Visit(1)')).toBeVisible();
  await button(page, /Purpose: Spring range.*Client: Deccan/).click();
  await addTask(page, 'Orders');
  release();
  await fillBag(page);
  const releaseDistributors = await holdBack(page, 'GetCustomerPrimaryPartners');
  await button(page, 'CHECK OUT').click();
  await expect(button(page, 'Ship To')).toBeDisabled();
  releaseDistributors();
  await chooseInCheckout(page, 'Ship To', 'Deccan Apparel Distributors, Pune');
  await raiseOrder(page);
  await button(page, 'Continue Shopping').click();

  await button(page, 'Visits').click();
  await button(page, /Purpose: Spring range/).click();
  const order = group(page, 'Orders').getByRole('button');
  await expect(order).toContainText('Order qty: 2');
  await order.click();
  await expect(heading(page, /^PO-\d+$/)).toBeVisible();
});

test('an order from the shop tab belongs to the visit that was opened last, loaded or not', async ({ phone, page }) => {
  const visit = first(fieldRecordsOf(phone.data), ({ voucher_number }) => voucher_number === 'VIS-1028');
  await phone.start();
  await button(page, 'Visits').click();
  await phone.fault({ kind: 'refuse', operation: 'get_user_attendance_field_visit_by_guid', times: 1 });
  await button(page, /VIS-1028/).click();
  await expect(button(page, 'Add Task')).toBeDisabled();
  await goBack(page);
  await goBack(page);
  await tab(page, 'Shop').click();
  await fillBag(page);
  await button(page, 'CHECK OUT').click();
  await chooseInCheckout(page, 'Ship To', 'Deccan Apparel Distributors, Pune');
  expect(await raiseOrder(page)).toMatchObject({ visit_guid_id: visit.guid_id });
});

test('a visit gets a new status, a task and a next visit', async ({ phone, page }) => {
  const title = 'VIS-1028';
  const { row_id } = first(fieldRecordsOf(phone.data), ({ voucher_number }) => voucher_number === title);
  const saves = bodiesOf(page, save);
  await phone.start();
  await button(page, 'Visits').click();
  await phone.fault({ kind: 'refuse', operation: 'bpm_process_list_by_type', times: 1 });
  await button(page, new RegExp(title)).click();

  await phone.fault({ kind: 'refuse', operation: 'bring_user_field_vist_task_insert', messages: ['No'], times: 1 });
  await addTask(page, 'Payment collection');
  await expect(page.getByText('No', { exact: true })).toBeVisible();
  await phone.fault({ kind: 'lost', operation: 'bring_user_field_vist_task_insert', times: 1 });
  await addTask(page, 'Shelf check');
  await expect(group(page, 'Shelf check')).toBeVisible();
  await addTask(page, 'Payment collection');
  await sayYes(page);
  await field(page, 'Amount collected').fill('2500');
  await button(page, 'SUBMIT').click();

  await addTask(page, 'Next Visit');
  await expect(button(page, /Please Select$/)).toHaveCount(1);
  await button(page, 'Submit').click();
  await expect(button(page, /Please Select$/)).toHaveCount(3);
  expect(saves).toMatchObject([{ field_visit_id: row_id, partner_type: 1, facility_type: 1 }]);
  await goBack(page);

  await button(page, 'Change').click();
  await button(page, 'signed_in').click();
  await expect(page.getByText(/^Status:signed_in/)).toBeVisible();

  await button(page, /Payment: ₹ ?2,?500/).click();
  await expect(heading(page, 'Payment collection')).toBeVisible();
  await expect(webPage(page).getByText('Amount collected')).toBeVisible();
  await goBack(page);
  await group(page, 'Next Visits').getByRole('button').click();
  await expect(heading(page, title)).toBeHidden();
  await goBack(page);
  await expect(heading(page, title)).toBeVisible();
});

test('a filter without a status is ignored, period included', async ({ phone, page }) => {
  await phone.start();
  await button(page, 'Visits').click();
  await expect(heading(page, 'Visit(23)')).toBeVisible();
  const requests = bodiesOf(page, 'voucher_list_data');

  await button(page, 'Filter').click();
  await button(page, 'CLEAR ALL').click();
  await radio(page, 'Yesterday').click();
  await button(page, 'APPLY').click();
  await expect.poll(() => requests[0]).toMatchObject({ voucher_status: 1, start_date: expect.stringContaining('-') });

  await button(page, 'Filter').click();
  await radio(page, 'Today').click();
  await button(page, 'APPLY').click();
  await expect
    .poll(() => requests.at(-1))
    .toMatchObject({ voucher_status: 1, start_date: expect.stringContaining('/') });
});
