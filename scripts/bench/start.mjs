import { heapSize, homeTexts, median, reportAgainstBlank, signIn } from './steps.mjs';

const starts = 9;

/** Restarts each home while signed in, taking turns with the blank app so that both meet the same machine load. */
export async function startHomes({ open }) {
  for (const [app, text] of Object.entries(homeTexts)) {
    const blank = await open('blank');
    await blank.goto('/');
    const home = await open('app');
    await signIn(home, { app });

    const times = { home: [], blank: [] };
    for (let start = 0; start < starts; start++) {
      times.blank.push(await restart(blank, 'Blank'));
      times.home.push(await restart(home, text));
    }
    reportAgainstBlank(`Home of demo-${app} shown, ms`, median(times.home), median(times.blank));
    reportAgainstBlank('  its memory, MB', await heapSize(home), await heapSize(blank), 1);
    for (const page of [home, blank]) await page.context().close();
  }
}

/** The time from a reload to the first frame with the text, measured by the page itself. */
async function restart(page, text) {
  await page.reload({ waitUntil: 'commit' });
  const time = await page.evaluate(
    (wanted) =>
      new Promise((resolve) => {
        const look = () =>
          document.body?.textContent.includes(wanted) ? resolve(performance.now()) : requestAnimationFrame(look);
        look();
      }),
    text,
  );
  // What the page still loads must not count against the next start.
  await page.waitForLoadState('networkidle');
  return time;
}
