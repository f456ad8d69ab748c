import { button, chart, expect, heading, radio, tab, test } from '../phone';

test('the earnings page switches its period, and any tap or back closes a popup', async ({ phone, page }) => {
  await phone.start();
  await phone.open('DriverEarning');
  await expect(page.getByText('$14.77')).toBeInViewport();
  await tab(page, 'This Week').click();
  await expect(page.getByText('200', { exact: true })).toBeInViewport();
  await expect(page.getByText('$14.77')).not.toBeInViewport();

  const title = heading(page, 'Happy BirthDay');
  const ways = [
    () => button(page, 'Done').click(),
    () => title.click(),
    () => page.getByRole('dialog').click({ position: { x: 5, y: 5 } }),
    () => page.keyboard.press('Escape'),
  ];
  for (const close of ways) {
    await button(page, 'Cash out $140.94').click();
    await title.click({ trial: true });
    await close();
    await expect(title).toBeHidden();
  }
});

test('with charts, only its button closes a popup, and a search resets the filter', async ({ phone, page }) => {
  await phone.start();
  await phone.open('EarningCharts');
  await expect(chart(page).getByText('Daily Sales Vs Target').first()).toBeAttached();
  for (const [amount, close] of Object.entries({
    '1400.77': 'Done',
    '140.94': 'Collect Gift Coupons',
    '14.58': 'CONTINUE',
  })) {
    await button(page, `Cash out $${amount}`).click();
    await page.getByRole('dialog').click({ position: { x: 5, y: 5 } });
    await page.keyboard.press('Escape');
    await button(page, close).click();
    await expect(page.getByRole('dialog')).toBeHidden();
  }

  await button(page, 'Filter').click();
  await radio(page, 'Yesterday').click();
  await button(page, 'APPLY').click();
  await button(page, 'Filter').click();
  await expect(radio(page, 'Yesterday')).toBeChecked();
  await button(page, 'APPLY').click();
  await button(page, 'Search').click();
  await button(page, 'Filter').click();
  await expect(radio(page, 'Last 30 days')).toBeChecked();
});
