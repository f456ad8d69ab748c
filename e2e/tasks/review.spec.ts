import type { Page } from '@playwright/test';
import { button, counter, expect, goBack, heading, type Phone, sayYes, tab, test } from '../phone';

/** The answers, as the backend renders them. */
const answers = (page: Page) => page.frameLocator('iframe[title="Web page"]');

async function openTask(page: Page, status: string, name: string) {
  await tab(page, 'Tasks').click();
  await counter(page, status).click();
  await page.getByRole('searchbox').fill(name);
  await expect(page.getByRole('button', { name: 'Opening checklist' })).toHaveCount(0);
  await page.getByRole('button', { name }).first().click();
}

async function signOut(phone: Phone) {
  await tab(phone.page, 'Dashboard').click();
  await phone.signOut();
}

test.beforeEach(({ phone }) => phone.bind());

test('a task is submitted, reviewed and approved, and the member sees the result', async ({ phone }) => {
  const { page } = phone;
  await phone.signIn('staff');
  await openTask(page, 'Pending', 'Stock room walk');
  await sayYes(page);
  await page.getByRole('radio', { name: 'No' }).first().click();
  await page.getByPlaceholder('Comments').fill('<b>Boxes</b> in aisle two');
  await button(page, 'SUBMIT').click();
  await expect(page.getByText('Submitted success!')).toBeVisible();
  await goBack(page);
  await signOut(phone);

  await phone.signIn('manager');
  await openTask(page, 'Submitted', 'Stock room walk');
  await expect(answers(page).getByText('<b>Boxes</b> in aisle two')).toBeVisible();
  await button(page, 'Review').click();
  await expect(button(page, 'Submit')).toHaveCount(0);
  await button(page, 'Update Status: Submitted').click();
  await button(page, 'Approved').click();
  await page.getByRole('radio', { name: '4 stars' }).click();
  await page.getByPlaceholder('Comments..').fill('Thank you, now clear the aisle');

  const ratings: unknown[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith('insert_transaction_feedback')) ratings.push(request.postDataJSON().rating_value);
  });
  await phone.fault({ kind: 'refuse', operation: 'bring_process_status_approval', times: 1 });
  await button(page, 'Submit').click();
  await expect(page.getByText('Status change failed!')).toBeVisible();
  await button(page, 'Review').click();
  await expect(page.getByRole('radio', { name: '4 stars' })).toBeChecked();
  await button(page, 'Submit').click();
  await expect(page.getByText('Status Changed successfully!')).toBeVisible();
  expect(ratings).toEqual([4]);
  await goBack(page);
  await signOut(phone);

  await phone.signIn('staff');
  await openTask(page, 'Approved', 'Stock room walk');
  await expect(answers(page).getByText('Thank you, now clear the aisle')).toBeVisible();
  await expect(button(page, 'Review')).toHaveCount(0);
  await button(page, 'Task history').click();
  await expect(page.getByText('Status Changed By : Priya Raman')).toBeVisible();
  await expect(page.getByText('Comments : Thank you, now clear the aisle')).toBeVisible();
});

test('a member may comment, but not change the status, also after a failed status look-up', async ({ phone }) => {
  const { page } = phone;
  await phone.signIn('staff');
  await phone.fault({ kind: 'garbage', operation: 'BringStatusByCurrentStatusId', times: 1 });
  await openTask(page, 'Submitted', 'Fire safety audit');
  await expect(page.getByText('The review could not be loaded')).toBeVisible();
  await button(page, 'Try again').click();
  await button(page, 'Review').click();
  await page.getByPlaceholder('Comments..').fill('The second exit is free again');
  await expect(button(page, /^Update Status/)).toHaveCount(0);
  await goBack(page);
  await expect(page.getByText('Leave this form?')).toBeVisible();
  await button(page, 'No').click();
  await button(page, 'Submit').click();
  await expect(page.getByText('Commented successfully!')).toBeVisible();
  await expect(heading(page, /^Tasks/)).toBeVisible();
});

test('photos are voted on one by one: a refused vote comes again, a lost response does not', async ({ phone }) => {
  const { page } = phone;
  const vote = async (name: string, position: number) => {
    await expect(page.getByText(`Photo ${position} of`)).toBeVisible();
    await button(page, name).click();
  };
  await phone.signIn('manager');
  await tab(page, 'Tasks').click();
  await counter(page, 'Submitted').click();
  await page.getByRole('searchbox').fill('Window display');
  await phone.fault({ kind: 'refuse', operation: 'get_transaction_details_by_processtaskid', times: 1 });
  await button(page, 'Tinder review').first().click();
  await button(page, 'Try again').click();

  await vote('Like', 1);
  await phone.fault({ kind: 'refuse', operation: 'InsertReviewForActivity', times: 1 });
  await vote('Dislike', 2);
  await expect(page.getByText('Vote failed! You will see this photo again.')).toBeVisible();
  await phone.fault({ kind: 'lost', operation: 'InsertReviewForActivity', times: 1 });
  await vote('Like', 3);
  await expect(page.getByText('This may have been saved.')).toBeVisible();
  await vote('Dislike', 4);
  await button(page, 'OK').click();
  await expect(button(page, 'Like')).toHaveCount(0);

  await goBack(page);
  await button(page, 'Gallery review').first().click();
  for (const photo of ['Photo 1, liked', 'Photo 2, disliked', 'Photo 3, liked']) {
    await expect(button(page, photo)).toBeVisible();
  }
});
