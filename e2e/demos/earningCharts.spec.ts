import { button, chart, expect, radio, test } from '../phone';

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
