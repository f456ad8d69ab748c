import { bodiesOf, button, expect, field, openTile, radio, test } from '../phone';

test('feedback is checked, rated and listed; a refusal and a lost response keep the form', async ({ phone, page }) => {
  const inserts = bodiesOf(page, 'quick_feedback_insert');
  await phone.start();
  await openTile(page, 'Feedback');
  await button(page, 'Submit').click();
  await expect(page.getByRole('alert')).toHaveText([
    "Can't be empty",
    'Must be 10 digit',
    'Invalid age',
    'Choose gender',
    'Please rate us!!',
  ]);

  await field(page, 'Customer Name').fill('Omar Lal');
  await field(page, 'MobileNo').fill('9700012345');
  await field(page, 'Age').fill('41');
  await radio(page, 'Male').click();
  await radio(page, 'Very good').click();
  await expect(page.getByRole('alert')).toHaveCount(0);
  expect(inserts).toEqual([]);

  await phone.fault({ kind: 'refuse', operation: 'quick_feedback_insert', times: 1 });
  await button(page, 'Submit').click();
  await expect(page.getByText('Submission Failed!')).toBeVisible();
  await phone.fault({ kind: 'lost', operation: 'quick_feedback_insert', times: 1 });
  await button(page, 'Submit').click();
  await expect(page.getByText('This may have been saved')).toBeVisible();

  await field(page, 'Customer Name').fill('Nadia Lal');
  await button(page, 'Submit').click();
  await button(page, 'Send again').click();
  await expect(page.getByText('Thanks for feedback!!')).toBeVisible();
  expect(inserts.at(-1)).toMatchObject({ the_gender: 1, feedback_rate: 4 });
  await button(page, 'OK').click();

  await button(page, 'Feedback').click();
  await button(page, 'List').click();
  await expect(page.getByText(/^Name : \w+ Lal$/)).toHaveText(['Name : Nadia Lal', 'Name : Omar Lal']);
});
