// npm run bench: the app against a blank one with the same navigators, built and measured side by side. Prints, never fails.
// npm run bench -- NAME: only that one of `appBenches`, which need no other build.
import { mkdirSync, readdirSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { typeInOrderGrid } from './bench/orderGrid.mjs';
import { scrollProductGrid } from './bench/productGrid.mjs';
import { framesDuring, median, reportFrames, signIn, slowDown } from './bench/steps.mjs';
import { ensureChromium, ensurePackages, main, root, run, startDemo, webBuild } from './project.mjs';

const starts = 9;
const scans = 9;
const phone = { viewport: { width: 412, height: 915 }, hasTouch: true, isMobile: true };
const appBenches = { scan, order: typeInOrderGrid, grid: scrollProductGrid };

main(async () => {
  await ensurePackages();
  const { chromium } = await import('@playwright/test');
  const only = process.argv.find((name) => Object.hasOwn(appBenches, name));
  const folders = {
    app: await webBuild(),
    ...(!only && { blank: await built('blank'), rows: await built('rows') }),
  };
  const android = !only && { app: await bytecode('index.ts'), blank: await bytecode('bench/blank.tsx') };
  const sites = {};
  for (const [name, webRoot] of Object.entries(folders))
    sites[name] = await startDemo({ port: 0, webRoot, quiet: true });

  const browser = await chromium.launch({ executablePath: ensureChromium(), args: ['--js-flags=--expose-gc'] });
  const newPage = async () => (await browser.newContext(phone)).newPage();
  try {
    for (const bench of only ? [appBenches[only]] : Object.values(appBenches)) {
      const page = await newPage();
      await bench(page, sites.app.url);
      // A throttled page keeps a core busy, which would slow the next bench.
      await page.context().close();
    }
    if (only) return;

    const app = await newPage();
    await signIn(app, sites.app.url);
    const blank = await newPage();
    await blank.goto(sites.blank.url);

    const times = { app: [], blank: [] };
    for (let start = 0; start < starts; start++) {
      times.blank.push(await timeTo(blank, 'Blank'));
      times.app.push(await timeTo(app, 'My Activities'));
    }
    compare('Signed-in dashboard shown, ms', median(times.app), median(times.blank));
    compare('Memory of the page, MB', await memory(app), await memory(blank));
    compare('First script in the browser, KB', largestScript(folders.app), largestScript(folders.blank));
    compare('Android bytecode, KB', android.app, android.blank);
    await answer(await newPage(), sites.app.url);
    await scroll(await newPage(), sites.rows.url);
  } finally {
    await browser.close();
    for (const site of Object.values(sites)) site.stop();
  }
});

function compare(what, app, blank) {
  console.log(
    `${what.padEnd(34)} ${String(Math.round(app)).padStart(7)}  blank app ${String(Math.round(blank)).padStart(6)}  ${(app / blank).toFixed(2)} times`,
  );
}

async function built(name) {
  const folder = join(root, 'dist', `bench-${name}`);
  mkdirSync(folder, { recursive: true });
  await bundle('web', `bench/${name}.tsx`, join(folder, 'app.js'), ['--assets-dest', folder]);
  const style = 'html,body,#root{height:100%;margin:0}#root{display:flex;flex-direction:column}';
  writeFileSync(
    join(folder, 'index.html'),
    `<!doctype html><meta name="viewport" content="width=device-width"><style>${style}</style><div id="root"></div><script src="/app.js"></script>`,
  );
  return folder;
}

async function bytecode(entry) {
  const file = join(root, 'dist', 'bench.hbc');
  await bundle('android', entry, file, ['--bytecode', 'true']);
  const size = statSync(file).size / 1024;
  rmSync(file);
  return size;
}

function bundle(platform, entry, output, more) {
  const options = { platform, 'entry-file': entry, 'bundle-output': output, dev: false, minify: true };
  const args = Object.entries(options).flatMap(([name, value]) => [`--${name}`, String(value)]);
  return run('expo', ['export:embed', ...args, ...more], { env: { CI: '1' }, stdio: 'ignore' });
}

function largestScript(folder) {
  const sizes = readdirSync(folder, { recursive: true })
    .filter((name) => name.endsWith('.js'))
    .map((name) => statSync(join(folder, name)).size / 1024);
  return Math.max(...sizes);
}

/** From the reload until the text is rendered, measured by the page itself. */
async function timeTo(page, text) {
  await page.reload({ waitUntil: 'commit' });
  return page.evaluate(
    (wanted) =>
      new Promise((resolve) => {
        const look = () =>
          document.body?.textContent.includes(wanted) ? resolve(performance.now()) : requestAnimationFrame(look);
        look();
      }),
    text,
  );
}

async function memory(page) {
  await page.evaluate(() => globalThis.gc?.());
  return page.evaluate(() => performance.memory.usedJSHeapSize / 1024 / 1024);
}

/** Answers some of sixty questions, with taps and by typing. */
async function answer(page, url) {
  await signIn(page, url, { member: 'staff' });
  await page.getByRole('tab', { name: 'Tasks' }).click();
  await page.getByRole('button', { name: /^Pending, \d+/ }).click();
  await page.getByRole('button', { name: 'Monthly store audit' }).first().click();
  const field = page.getByRole('group', { name: 'What did you see?' }).first().getByRole('textbox');
  await field.waitFor();
  const places = await page.evaluate(() =>
    [...document.querySelectorAll('[role=radio][aria-label=Yes]')]
      .map((choice) => choice.getBoundingClientRect())
      .filter(({ top, bottom }) => top > 150 && bottom < 800)
      .map(({ x, y }) => [x + 20, y + 20]),
  );
  await slowDown(page);
  const taps = await framesDuring(page, async () => {
    for (const [x, y] of places) {
      await page.touchscreen.tap(x, y);
      await page.waitForTimeout(300);
    }
  });
  await field.focus();
  const keys = await framesDuring(page, () => field.pressSequentially('The floor was wet at the door', { delay: 80 }));
  reportFrames('Tapping answers of 60 questions', taps);
  reportFrames('Typing one of them', keys);
}

/** Scans into a document of 500 lines. The count follows the confirmation, because the lines are loaded again. */
async function scan(page, url) {
  await signIn(page, url, { app: 'wms' });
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
  for (const what of ['confirmation', 'new count']) {
    const own = times.map((time) => time[what]);
    console.log(
      `Scan response to ${what} in 500 lines, CPU at a quarter: median ${median(own).toFixed(0)} ms, longest ${Math.max(...own).toFixed(0)} ms`,
    );
  }
}

/** Runs in the page: the times from the scan's last response byte to the frames that show its result. */
function watchScan(countLabel) {
  performance.clearResourceTimings();
  const painted = (selector) =>
    new Promise((resolve) => {
      // A task posted from an animation frame runs after that frame has been rendered.
      const look = () =>
        document.querySelector(selector) ? setTimeout(() => resolve(performance.now())) : requestAnimationFrame(look);
      requestAnimationFrame(look);
    });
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

async function scroll(page, url) {
  await page.goto(url);
  await page.getByText('Opening checklist 1', { exact: true }).waitFor();
  await slowDown(page);
  const frames = await page.evaluate(async () => {
    const list = [...document.querySelectorAll('div')].find(
      (element) => element.scrollHeight > 50_000 && getComputedStyle(element).overflowY !== 'visible',
    );
    const lengths = [];
    let last = performance.now();
    while (list.scrollTop + list.clientHeight < list.scrollHeight - 10 && lengths.length < 3000) {
      // As far as a fast fling goes in a frame.
      list.scrollTop += 100;
      await new Promise(requestAnimationFrame);
      const now = performance.now();
      lengths.push(now - last);
      last = now;
    }
    return lengths;
  });
  reportFrames('Scrolling 5,000 rows', frames);
}
