import { median, signIn, slowDown, watchFrames } from './steps.mjs';

const scans = 9;

/** Scans into a document of 500 lines. The count follows the confirmation, because the lines are loaded again. */
export async function scanIntoDocument({ open }) {
  const page = await open('app');
  await watchFrames(page);
  await signIn(page, { app: 'wms' });
  await page.getByRole('button', { name: 'GRN', exact: true }).first().click();
  await page
    .getByRole('button', { name: /^GRN-1002/ })
    .first()
    .click();
  await page
    .getByRole('button', { name: /^Items\b/ })
    .last()
    .click();
  await page.getByRole('heading', { name: 'GRN-1002(500 items)' }).waitFor();
  const label = await page
    .getByRole('button', { name: /^Quantity of/ })
    .first()
    .getAttribute('aria-label');
  const sku = /^Quantity of (.+),/.exec(label)[1];
  await page.getByRole('button', { name: 'Switch to scan' }).click();
  await slowDown(page);

  const times = [];
  for (let count = 1; count <= scans; count++) {
    await page.locator('.toasts > div').waitFor({ state: 'detached' });
    await page.getByPlaceholder('Scan by SKU/EAN..').fill(sku);
    const watch = await page.evaluateHandle(watchScan, `Quantity of ${sku}, ${count}`);
    await page.keyboard.press('Enter');
    times.push(await watch.evaluate(({ result }) => result));
  }
  for (const [what, aim] of [
    ['confirmation', ', aim 100 ms'],
    ['new count', ''],
  ]) {
    const own = times.map((time) => time[what]);
    console.log(
      `Scan response to ${what} in 500 lines, CPU at a quarter: median ${median(own).toFixed(0)} ms${aim}, longest ${Math.max(...own).toFixed(0)} ms`,
    );
  }
}

/** Runs in the page: the times from the scan's last response byte to the frames that show its result. */
function watchScan(countLabel) {
  performance.clearResourceTimings();
  const painted = (selector) => globalThis.whenShown(() => document.querySelector(selector));
  const result = Promise.all([painted('.toasts > div'), painted(`[aria-label="${countLabel}"]`)]).then(
    ([confirmed, counted]) => {
      const { responseEnd } = performance
        .getEntriesByType('resource')
        .find(({ name }) => name.endsWith('voucher_item_insert__update'));
      return { confirmation: confirmed - responseEnd, 'new count': counted - responseEnd };
    },
  );
  return { result };
}
