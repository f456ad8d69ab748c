/*
 * Opens screens from the controls of the home tabs and checks that they load with the right
 * parameters. A table lists, per tab, the control, the heading it leads to and, where parameters
 * matter, the request to inspect. One test is generated per tab, and it walks through its rows in
 * order, returning to the tab after each. A last test compares ticket counts between the Tasks
 * tab, the status boxes and the lists.
 */
import type { Page } from '@playwright/test';
import { periodDates } from '@/core/values/periods';
import { settle } from '../page';
import { bodiesOf, button, countBehind, counter, expect, heading, systemBack, tab, test } from '../phone';

/** A control, the heading of the screen that it opens, and a request that shows how its parameters were read. */
type Target = [control: string | RegExp, heading: string | RegExp, operation?: string, body?: Record<string, unknown>];

/**
 * Matches a title with any number after it, such as "Stores(12)" or "Stores(0)". The title goes
 * into the pattern unescaped, so it must not contain characters with a meaning in regular
 * expressions.
 */
const counted = (title: string) => new RegExp(`^${title}\\(\\d+\\)$`);
/**
 * Taken from the app's own period function, so the expected dates follow the current week instead
 * of being fixed.
 */
const { fromDate: start_date, toDate: end_date } = periodDates('This Week');
const week = { start_date, end_date };

/**
 * An undefined value in a body is an expectation too: the field must not carry a value. Support
 * and Job Work share heading and operation, so los_filter_type, undefined or 483, is what tells
 * them apart.
 */
const targets: Record<string, Target[]> = {
  Dashboard: [
    [/^Visits, \d+$/, 'Visit Route'],
    ['Task calendar', 'Tasks', 'bring_vantric_useractivities_by_searchdata', { Visitor_Type: 0, StatusId: 0 }],
  ],
  Manage: [
    ['Product Info', 'Product Details'],
    ['Stock Audit', counted('Stock Audit')],
    ['Shipments', counted('Shipments')],
    ['Mark As Damaged', 'Damage Inventory Update'],
    ['Maintenance', 'Maintenance Ticket'],
    ['Stationary', 'Stationary Ticket'],
    ['SOP Task', 'Task Add'],
    ['Stores', counted('Stores')],
    ['Team', counted('Team')],
    ['Customers', counted('Customer')],
    ['Feedback', 'Feedback'],
    ['Job Work', 'Job Card'],
    ['Missed Sale', 'LOS Form'],
    ['My Shifts', counted('Shift'), 'voucher_list_data', { voucher_type: 64, status_message: undefined }],
    ['Appointments', counted('Appointment')],
    ['Notify', counted('Alerts')],
    ['QC Tasks', 'Actions'],
    ['Bins', counted('Bins')],
    ['BTB Transfer', 'BTB Transfer'],
    ['Bin Orders', counted('Bin Order')],
    ['Stock Request', counted('Stock Request'), 'voucher_list_data', { voucher_status: 0, voucher_type: 519 }],
  ],
  Insights: [
    [/^Expired tasks/, 'Alert'],
    [/^Sales/, 'Sales Insights', 'bring_store_sales_and_target_data', week],
    [/^Tasks/, 'Task Insights', 'bring_user_task_status_wise_data', week],
    [/^Support/, 'Ticket Insights', 'bring_ticket_department_wise_data', { ...week, los_filter_type: undefined }],
    [/^Job Work/, 'Ticket Insights', 'bring_ticket_department_wise_data', { ...week, los_filter_type: 483 }],
    [/^Missed Sales/, 'LOS Insights', 'bring_los_category_wise_data', week],
    [/^Attendance/, 'User Login Insights', 'bring_user_wise_login_data', week],
    [/^Online Sales/, 'Online Sales', 'bring_store_online_sales_data', { ...week, los_filter_type: undefined }],
    [/^Online Returns/, 'Online Returns', 'bring_store_online_sales_data', { ...week, los_filter_type: 1 }],
  ],
};

async function visit(page: Page, [control, title, operation = '', body = {}]: Target) {
  // Recording starts before the click, because the screen may send its request as soon as it
  // opens.
  const bodies = bodiesOf(page, operation);
  await button(page, control).click();
  await expect(heading(page, title)).toBeVisible();
  await settle(page);
  // Checked after settling, since a screen that is still loading shows no retry either.
  await expect(button(page, 'Try again')).toBeHidden();
  // Compares the first request field by field and strictly, so 0 does not pass for "0". The second
  // argument of expect names the field in a failure.
  for (const [key, value] of Object.entries(body)) expect(bodies[0]?.[key], key).toBe(value);
  // The next row looks for its control on the same tab, so each visit has to end where it began.
  await systemBack(page);
}

for (const [name, rows] of Object.entries(targets)) {
  test(`each control of the ${name} tab opens its screen, which loads`, async ({ phone }) => {
    // Triples the timeout, as one test goes through all rows of its tab, 21 of them for Manage.
    test.slow();
    await phone.start();
    await tab(phone.page, name).click();
    for (const row of rows) await test.step(String(row[0]), () => visit(phone.page, row));
  });
}

test('the Tasks tab and the status boxes count the tickets that their lists show', async ({ phone }) => {
  const { page } = phone;
  await phone.start();
  await tab(page, 'Tasks').click();
  await tab(page, 'Mine').click();
  await tab(page, 'Stationary').click();
  await countBehind(counter(page, 'Pending'), 'Stationary Ticket');
  await tab(page, 'Support').click();
  // Kept to be compared with the second Pending box on the other screen; nth counts from zero.
  const pending = await countBehind(counter(page, 'Pending'), 'Ticket');

  await phone.open('BoxDashboard');
  await button(page, 'OK').click();
  // The boxes of tasks come first, those of visits last.
  expect(await countBehind(counter(page, 'Pending').nth(1), 'Ticket')).toBe(pending);
});
