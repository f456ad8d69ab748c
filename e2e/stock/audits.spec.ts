import { button, expect, heading, radio, tab, test } from '../phone';

test('audits are found by status, period and number, also after a failed load', async ({ phone, page }) => {
  const audits = page.getByRole('button', { name: /SA-\d+/ });
  const total = (count: number) => heading(page, `Stock Audit(${count})`);
  await phone.start();
  await tab(page, 'Manage').click();
  await button(page, 'Stock Audit').click();
  await expect(tab(page, 'Pending')).toHaveAttribute('aria-selected', 'true');
  await expect(total(3)).toBeVisible();
  await expect(audits).toHaveText([/SA-1036.*Status :\s*Pending/, /SA-1034/, /SA-1029/]);

  await tab(page, 'All').click();
  await expect(total(30)).toBeVisible();
  await button(page, 'Filter').click();
  await radio(page, 'Last 7 days').click();
  await button(page, 'APPLY').click();
  await expect(total(7)).toBeVisible();

  // Older than the chosen period, which a search drops.
  await page.getByPlaceholder('Search...').fill('SA-1020');
  await expect(audits).toHaveText([/SA-1020.*Expired/]);
  await tab(page, 'Completed').click();
  await expect(page.getByText('No data found !!')).toBeVisible();

  await phone.fault({ kind: 'refuse', operation: 'voucher_list_data', messages: ['Audits are locked'], times: 1 });
  await tab(page, 'Expired').click();
  await expect(page.getByText('Audits are locked')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(total(1)).toBeVisible();
});
