// npm run bench -- [NAME ...]: measures the app, where it helps against a blank one with the same navigators.
// It prints figures beside their aims, and never fails on one.
import { buildForWeb } from './bench/builds.mjs';
import { findLeaks } from './bench/leaks.mjs';
import { typeInOrderGrid } from './bench/orderGrid.mjs';
import { scrollProductGrid } from './bench/productGrid.mjs';
import { answerQuestionnaire } from './bench/questionnaire.mjs';
import { scrollRows } from './bench/rows.mjs';
import { scanIntoDocument } from './bench/scan.mjs';
import { compareSizes } from './bench/size.mjs';
import { startHomes } from './bench/start.mjs';
import { ensureChromium, ensurePackages, main, startDemo } from './project.mjs';

const benches = {
  start: startHomes,
  size: compareSizes,
  questionnaire: answerQuestionnaire,
  scan: scanIntoDocument,
  order: typeInOrderGrid,
  grid: scrollProductGrid,
  rows: scrollRows,
  leaks: findLeaks,
};

/** Hermes only interprets, and most of a start's code runs once. */
const withoutCompilers = '--js-flags=--no-opt --no-sparkplug --no-maglev';

const phone = { viewport: { width: 412, height: 915 }, hasTouch: true, isMobile: true };

main(async () => {
  const names = process.argv.length > 2 ? process.argv.slice(2) : Object.keys(benches);
  const unknown = names.find((name) => !Object.hasOwn(benches, name));
  if (unknown) throw new Error(`There is no bench "${unknown}". Choose from ${Object.keys(benches).join(', ')}.`);

  await ensurePackages();
  const { chromium } = await import('@playwright/test');
  const executablePath = ensureChromium();
  const sites = {};

  /** A new phone for "app" or an entry file in `bench/`, which is built and served on first use. */
  async function open(browser, name) {
    sites[name] ??= await startDemo({ port: 0, webRoot: await buildForWeb(name), quiet: true });
    const context = await browser.newContext({ ...phone, baseURL: sites[name].url });
    return context.newPage();
  }

  try {
    for (const name of names) {
      const args = ['--use-fake-device-for-media-stream', ...(name === 'start' ? [withoutCompilers] : [])];
      const browser = await chromium.launch({ executablePath, args });
      // A throttled page keeps a core busy, which would slow the next bench.
      await benches[name]({ open: (site) => open(browser, site) }).finally(() => browser.close());
    }
  } finally {
    for (const site of Object.values(sites)) site.stop();
  }
});
