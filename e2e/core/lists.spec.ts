import dayjs from 'dayjs';
import { button, counter, expect, goBack, heading, sayYes, tab, test } from '../phone';

test('a list that fails to renew keeps its rows, says so, and is tried again', async ({ phone, page }) => {
  await phone.start();
  await phone.open('BPMTicketList');
  const title = heading(page, /^Ticket\(\d+\)$/);
  const rows = button(page, /TKT-\d+/);
  await expect(title).toBeVisible();
  const [count, shown] = [await title.textContent(), await rows.count()];
  await rows.first().click();
  await expect(button(page, 'History')).toBeVisible();

  await page.context().setOffline(true);
  await goBack(page);
  const error = page.getByText('Poor network... please try again!!');
  await expect(error).toBeVisible();
  await expect(rows).toHaveCount(shown);
  await expect(title).toHaveText(String(count));

  await button(page, 'Reload').click();
  await expect(rows).toHaveCount(shown);
  await expect(error).toBeVisible();

  await page.getByRole('searchbox').fill('1');
  await expect(error).toBeVisible();
  await expect(rows).toHaveCount(0);

  await page.context().setOffline(false);
  await button(page, 'Try again').click();
  await expect(error).toBeHidden();
  await expect(rows).not.toHaveCount(0);
});

test('a user who answers a task far down comes back to the same place', async ({ phone, page }) => {
  await phone.start('staff');
  await tab(page, 'Tasks').click();
  await counter(page, 'Pending').click();
  await expect(heading(page, 'Tasks(36)')).toBeVisible();

  const createdOn = (daysAgo: number) => page.getByText(dayjs().subtract(daysAgo, 'day').format('DD/MM/YYYY'));
  const [taskAbove, task] = [createdOn(21), createdOn(22)];
  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 200);
    await expect(task).toBeInViewport({ timeout: 200 });
  }).toPass();
  const place = await taskAbove.boundingBox();
  await task.click();
  await sayYes(page);
  await button(page, 'SUBMIT').click();

  await expect(heading(page, 'Tasks(35)')).toBeVisible();
  await expect(task).toHaveCount(0);
  expect(await taskAbove.boundingBox()).toEqual(place);
});
