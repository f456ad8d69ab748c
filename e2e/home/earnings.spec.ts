/*
 * Checks that choosing another period replaces the earnings on screen, and that the cash-out popup
 * closes by its button, its title, a tap near the dialog's corner or Escape.
 */
import { button, expect, heading, tab, test } from '../phone';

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
    // A trial click waits until the title could be clicked but does not click it, so the popup is
    // ready before it is closed.
    await title.click({ trial: true });
    await close();
    await expect(title).toBeHidden();
  }
});
