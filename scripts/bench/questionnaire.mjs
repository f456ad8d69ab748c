import { framesDuring, reportFrames, signIn, slowDown } from './steps.mjs';

/** Answers some of sixty questions, with taps and by typing. The same taps on five bare buttons are the control. */
export async function answerQuestionnaire({ open }) {
  const control = await open('choices');
  await control.goto('/');
  await control.touchscreen.tap(20, 20);
  reportFrames('Tapping five bare buttons', await tapChoices(control));
  await control.context().close();

  const page = await open('app');
  await signIn(page, { member: 'staff' });
  await page.getByRole('tab', { name: 'Tasks' }).tap();
  await page.getByRole('button', { name: /^Pending, \d+/ }).tap();
  await page.getByRole('button', { name: 'Monthly store audit' }).first().tap();
  reportFrames('Tapping answers of 60 questions', await tapChoices(page));

  const field = page.getByRole('group', { name: 'What did you see?' }).first().getByRole('textbox');
  await field.focus();
  const keys = await framesDuring(page, () => page.keyboard.type('The floor was wet at the door', { delay: 80 }));
  reportFrames('Typing one of them', keys);
}

/** Taps each "Yes" in view. Locators search the page on its own thread, so the measured part taps by position. */
async function tapChoices(page) {
  const choices = page.locator('[role=radio][aria-label=Yes]');
  // Waits until the screen takes taps.
  await choices.first().tap({ trial: true });
  const places = await choices.evaluateAll((all) =>
    all
      .map((choice) => choice.getBoundingClientRect())
      .filter(({ top, bottom }) => top > 150 && bottom < 800)
      .map(({ x, y }) => [x + 20, y + 20]),
  );
  await slowDown(page);
  const frames = await framesDuring(page, async () => {
    for (const place of places) {
      await page.touchscreen.tap(...place);
      await page.waitForTimeout(300);
    }
  });
  const chosen = await page.locator('[role=radio][aria-checked=true]').count();
  if (chosen === 0 || chosen !== places.length) throw new Error(`${chosen} of ${places.length} taps chose an answer`);
  return frames;
}
