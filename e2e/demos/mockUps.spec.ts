import type { Locator } from '@playwright/test';
import { button, expect, formRow, goBack, heading, radio, test } from '../phone';

test.beforeEach(({ phone }) => phone.start());

test('the language goes back in its own script, once it is confirmed', async ({ phone, page }) => {
  const received: string[] = [];
  const open = () => phone.open('LanguageSet', { languageBack: (language) => received.push(language) });

  await open();
  await radio(page, 'Urdu').click();
  await goBack(page);
  await open();
  await button(page, 'Hello welcome to our APP').click();
  await open();
  await radio(page, 'Hindi').click();
  await button(page, 'नमस्कार हमारे APP में आपका स्वागत है').click();

  await expect.poll(() => received).toEqual(['English', 'हिंदी']);
  await expect(heading(page, 'Language Selection')).toBeHidden();
});

/** Drags a finger sideways from the middle of an element. */
async function swipe(element: Locator, distance: number) {
  await element.click({ trial: true });
  const box = await element.boundingBox();
  if (!box) throw new Error('Nothing to swipe');
  const device = await element.page().context().newCDPSession(element.page());
  const at = (share: number) => [{ x: box.x + box.width / 2 + distance * share, y: box.y + box.height / 2 }];
  await device.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(0) });
  for (const share of [0.2, 0.4, 0.6, 0.8, 1]) {
    await device.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: at(share) });
  }
  await device.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test('a swiped message reveals actions, which close it again', async ({ phone, page }) => {
  await phone.open('SwipeRND');
  const row = button(page, /^Asha Verma 3:11 PM/);
  const offset = () => expect.poll(async () => Math.round((await row.boundingBox())?.x ?? Number.NaN));

  await swipe(row, -180);
  await offset().toBe(-192);
  await button(page, 'Flag').first().click();
  await expect(page.getByRole('dialog')).toContainText('Flag');
  await button(page, 'OK').click();
  await offset().toBe(0);

  await swipe(row, 180);
  await offset().toBe(412);
  // By mouse: a touch right after a fling sometimes gives no click in the browser.
  await page.mouse.click(350, 40);
  await offset().toBe(0);
  await expect(button(page, 'OK')).toBeHidden();
});

test('the start row takes a date and a time, and always opens at tomorrow 09:00', async ({ phone, page }) => {
  await page.clock.install({ time: new Date(2031, 2, 5, 13, 5) });
  await phone.open('DateTimePickerOriginalAllAtOnePlace');
  const [date, time] = [page.locator('input[type=date]'), page.locator('input[type=time]')];

  await formRow(page, 'Start').click();
  await date.fill('2019-03-10');
  await button(page, 'Select').click();
  await time.fill('19:45');
  await button(page, 'Select').click();

  await button(page, 'Start: 10/03/2019 - 07:45 PM').click();
  await expect(date).toHaveValue('2031-03-06');
  await button(page, 'Select').click();
  await expect(time).toHaveValue('09:00');
  await button(page, 'Cancel').click();
  await expect(button(page, 'Start: 10/03/2019 - 07:45 PM')).toBeVisible();
});

test('a cash payment ends on a receipt with the time it opened', async ({ phone, page }) => {
  await page.clock.install({ time: new Date(2031, 2, 5, 13, 5) });
  await phone.open('PaymentMethod');
  await button(page, 'Pay by Cash').click();
  await button(page, 'COLLECT CASH').click();
  await expect(page.getByText('05-Mar-2031 01:05')).toBeVisible();
});
