import { heapSize, homeTexts, median, reportAgainstBlank, signIn, slowDown, watchFrames } from './steps.mjs';

const starts = 11;
/** The first starts still fill the browser's cache of compiled code, which a phone brings along. */
const uncounted = 2;

/**
 * Restarts each home while signed in, with the CPU at a quarter, taking turns with the blank app so that both meet the
 * same machine load.
 */
export async function startHomes({ open }) {
  for (const [app, text] of Object.entries(homeTexts)) {
    const blank = await open('blank');
    await blank.goto('/');
    const home = await open('app');
    await signIn(home, { app });
    for (const page of [home, blank]) {
      await watchFrames(page);
      await slowDown(page);
    }

    const times = { home: [], blank: [] };
    for (let start = 0; start < starts; start++) {
      times.blank.push(await restart(blank, 'Blank'));
      times.home.push(await restart(home, text));
    }
    reportAgainstBlank(
      `Home of demo-${app} shown, ms`,
      median(times.home.slice(uncounted)),
      median(times.blank.slice(uncounted)),
      { aim: '1.4' },
    );
    reportAgainstBlank('  its memory, MB', await heapSize(home), await heapSize(blank), { digits: 1 });
    for (const page of [home, blank]) await page.context().close();
  }
}

/** The time from a reload to the first frame with the text. */
async function restart(page, text) {
  await page.reload({ waitUntil: 'commit' });
  const time = await page.evaluate(
    (wanted) => globalThis.whenShown(() => document.body?.textContent.includes(wanted)),
    text,
  );
  // What the page still loads must not count against the next start.
  await page.waitForLoadState('networkidle');
  return time;
}
