import { first } from '@/testing/samples';
import { missedSalesOf } from '../../demo-server/modules/records/missedSales';
import { button, expect, field, heading, openTile, radio, test } from '../phone';
import { choose } from './forms';

test.beforeEach(({ phone }) => phone.start());

test('a missed sale is recorded, listed and corrected', async ({ phone, page }) => {
  await openTile(page, 'Missed Sale');
  await field(page, 'Customer Name').fill('Mira Sne');
  await button(page, 'More..').click();
  await radio(page, 'Female').click();
  await field(page, 'Email').fill('mira@mail.test');
  await button(page, 'Less..').click();
  await choose(page, 'LOS Reason', 'Price too high');
  await choose(page, 'Occasion', 'Festive');
  await field(page, 'Price').fill('1299.5');

  await phone.fault({ kind: 'refuse', operation: 'store_los_insert', times: 1 });
  await button(page, 'Submit').click();
  await expect(page.getByText('Submission Failed!')).toBeVisible();
  await button(page, 'Submit').click();
  await expect(page.getByText('Submitted Successfully!')).toBeVisible();

  await button(page, 'Missed Sale').click();
  await expect(field(page, 'Customer Name')).toHaveValue('');
  await button(page, 'List').click();
  await button(page, /mira@mail\.test.*Price too high/).click();

  await field(page, 'Customer Name').fill('Mira Sen');
  await phone.fault({ kind: 'refuse', operation: 'store_los_update', times: 1 });
  await button(page, 'Update').click();
  await expect(page.getByText('Failed to update!')).toBeVisible();
  await expect(page.getByText('Mira Sne')).toBeVisible();
  await button(page, 'Update').click();
  for (const value of ['Mira Sen', 'Female', 'Festive', 'Missed sale price : 1,299.50']) {
    await expect(page.getByText(value, { exact: true })).toBeVisible();
  }
});

test('a sale on a form without fields whose response is lost is not recorded twice', async ({ phone, page }) => {
  await page.route('**/get_los_dynamic_form_data_by_id/*', (route) => route.fulfill({ json: null }));
  await phone.open('BPMAdminLOSForm');
  await button(page, 'More..').click();
  await field(page, 'Email').fill('once@mail.test');
  await phone.fault({ kind: 'lost', operation: 'store_los_insert', times: 1 });
  await button(page, 'Submit').click();
  await expect(page.getByText('This may have been saved')).toBeVisible();
  await button(page, 'Submit').click();
  await button(page, 'Cancel').click();

  await button(page, 'List').click();
  await page.getByRole('searchbox').fill('once@');
  await expect(heading(page, 'LOS(1)')).toBeVisible();
});

test('after a lost response the details show what was saved, and the form what was typed', async ({ phone, page }) => {
  await phone.open('BPMAdminLOSDetails', { guid_id: first(missedSalesOf(phone.data)).guid_id });
  await field(page, 'Customer Name').fill('Mira Sen');
  await phone.fault({ kind: 'lost', operation: 'store_los_update', times: 1 });
  await phone.fault({ kind: 'garbage', operation: 'get_store_los_by_id', times: 1 });
  await button(page, 'Update').click();
  await expect(page.getByText('This may have been saved')).toBeVisible();
  // The form is below the fold, so the error stands in the button's place.
  await expect(button(page, 'Try again')).toBeInViewport();
  await button(page, 'Try again').click();
  await expect(page.getByText('Mira Sen')).toBeVisible();
  await expect(field(page, 'Customer Name')).toHaveValue('Mira Sen');
});

test('fields that failed to load can be retried, and a missing form is reported', async ({ phone, page }) => {
  await phone.fault({ kind: 'garbage', operation: 'get_los_dynamic_form_data_by_id' });
  await phone.open('BPMAdminLOSForm');
  await expect(page.getByText('Something went wrong !!')).toBeVisible();
  await expect(button(page, 'Submit')).toHaveCount(0);

  await page.route('**/get_default_form_los_id/', (route) =>
    route.fulfill({ json: { api_status_id: 200, row_id: 0 } }),
  );
  await button(page, 'Try again').click();
  await expect(page.getByText('No default los form')).toBeVisible();
  await button(page, 'OK').click();
  await expect(page.getByText('Please config default LOS form!')).toBeVisible();
  await expect(button(page, 'List')).toBeVisible();
});
