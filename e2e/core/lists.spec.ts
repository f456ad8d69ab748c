import { button, expect, goBack, heading, test } from '../phone';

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
