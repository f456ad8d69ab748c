import { settle } from '../page';
import { bodiesOf, button, expect, goBack, radio, test } from '../phone';

const position = { latitude: 12.97, longitude: 77.59 };

test.use({ app: 'fieldsales', geolocation: position, permissions: ['geolocation'] });

test.beforeEach(async ({ phone }) => {
  await phone.start('staff');
  await phone.open('FieldSalesDashboard');
});

test('a user checks in after a refusal, sees the timer run, and checks out', async ({ phone, page }) => {
  const operation = 'insert_update_user_attendance_field_visit';
  await phone.fault({ kind: 'refuse', operation, times: 1 });
  await button(page, 'CheckIn').click();
  await expect(page.getByText('Failed!')).toBeVisible();

  // The block has been loaded again since, so it is known that nothing was saved.
  await phone.fault({ kind: 'garbage', operation, times: 1 });
  await button(page, 'CheckIn').click();
  await expect(page.getByText('This may have been saved')).toBeVisible();
  await settle(page);

  // Neither a double tap nor a failed reload lets a second check-in out.
  const bodies = bodiesOf(page, operation);
  await phone.fault({ kind: 'garbage', operation: 'bring_current_field_visit_attendance_of_user' });
  await button(page, 'CheckIn').dblclick();
  await expect(page.getByText("The attendance can't be loaded right now.")).toBeVisible();
  await expect(button(page, 'CheckIn')).toBeDisabled();
  await phone.fault({ kind: 'none' });
  await button(page, 'Try again').click();
  await expect(page.getByText(/^In Time: \d\d:\d\d:\d\d [AP]M$/)).toBeVisible();
  await expect(page.getByRole('timer')).toHaveText(/^0:0:[1-9]\d?$/);

  // The check-out is saved although its response is lost, and the block follows the backend.
  await phone.fault({ kind: 'lost', operation, times: 1 });
  await button(page, 'CheckOut').click();
  await expect(button(page, /^Check(In|Out)$/)).toHaveCount(0);

  // Nor does a dashboard that opens without a connection.
  await phone.fault({ kind: 'garbage', operation: 'bring_current_field_visit_attendance_of_user' });
  await phone.open('FieldSalesDashboard');
  await expect(button(page, 'CheckIn')).toBeDisabled();

  const time = expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d [AP]M$/);
  const common = {
    signin_type: 502,
    signin_location_type: 1,
    facility_type: 1,
    field_user_row_id: expect.any(Number),
    facility_row_id: expect.any(Number),
    device_type: 1,
  };
  expect(bodies).toEqual([
    { ...common, ...position, from_date: time, status_id: 1 },
    {
      ...common,
      guid_id: expect.stringMatching(/./),
      end_date: time,
      office_checkout_latitude: 12.97,
      office_checkout_longitude: 77.59,
    },
  ]);
});

test('the chosen dealer stays, and the period goes back to today on return', async ({ page }) => {
  await button(page, 'Select Dealer').click();
  await button(page, 'CU508(Lotus Boutique)').click();
  await button(page, 'Period, Today').click();
  await radio(page, 'Last Month').click();
  await expect(page.getByText('Last Month Sales')).toBeVisible();

  await button(page, 'Attendance').click();
  await goBack(page);
  await expect(page.getByText('Today Sales')).toBeVisible();
  await expect(button(page, 'Lotus Boutique')).toBeVisible();
});
