import { bodiesOf, button, choose, expect, field, heading, openTile, tab, test } from '../phone';

test('a message survives a refusal and reaches its receiver', async ({ phone, otherPhone, page }) => {
  const sent = bodiesOf(page, 'insert_user_alert_messages');
  await phone.start();
  await openTile(page, 'Notify');
  await button(page, 'Add a New Alert').click();
  await field(page, 'Subject').fill('Keys');
  await button(page, 'Submit').click();
  await expect(page.getByText('Please, fill mandatory fields!!')).toBeVisible();
  await button(page, 'OK').click();

  await field(page, 'Content').fill('Please lock up tonight.');
  await choose(page, 'User', 'Daniel D’Souza');
  await phone.fault({ kind: 'refuse', operation: 'insert_user_alert_messages', times: 1 });
  await button(page, 'Submit').click();
  await expect(page.getByText('Failed to notify!')).toBeVisible();
  await choose(page, 'Message Type', 'Email');
  await button(page, 'Submit').click();
  await expect(heading(page, 'Alerts(20)')).toBeVisible();
  const start = '{"subject":"Keys","content":"Please lock up tonight.","is_read":false,"user_row_id":2';
  expect(sent.map((body) => JSON.stringify(body))).toEqual([0, 2].map((type) => `${start},"message_type":${type}}`));

  await otherPhone.start('staff');
  await button(otherPhone.page, 'Notifications, 7').click();
  await expect(otherPhone.page.getByText('Please lock up tonight.')).toBeVisible();
});

test('an alert of the Insights tab opens its items, which can be searched', async ({ phone, page }) => {
  const tasksOf = (name: string) => page.getByText(new RegExp(`, ${name}$`));
  await phone.start();
  await tab(page, 'Insights').click();
  await button(page, /^Expired tasks/).click();
  await expect(heading(page, 'Alert')).toBeVisible();
  await expect(tasksOf('Priya Raman').first()).toBeVisible();

  await page.getByRole('searchbox').fill('daniel');
  await page.keyboard.press('Enter');
  await expect(tasksOf('Daniel D’Souza').first()).toBeVisible();
  await expect(tasksOf('Priya Raman')).toHaveCount(0);
});

test('a new alert appears on the Insights tab, without items', async ({ phone, page }) => {
  await phone.start();
  await phone.open('BPMAlert');
  await field(page, 'Alert Name').fill('Large returns');
  await field(page, 'Alert Code').fill('RET');
  await choose(page, 'Result Type', 'Bills');
  await page.getByRole('switch', { name: 'Is Active' }).click();
  await button(page, 'Submit').click();
  await expect(page.getByText('Alert Raised Successfully!')).toBeVisible();

  await tab(page, 'Insights').click();
  await button(page, /^Large returns/).click();
  await expect(page.getByText('No data found !!')).toBeVisible();
});
