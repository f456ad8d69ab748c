// What the benches share: signing in, measuring, and printing.

/** The native homes by app type, each with a text that shows once it has rendered. */
export const homeTexts = {
  bpm: 'My Activities',
  wms: 'Stock Audit',
  pos: 'Point of sale',
  b2b: 'Distributor Management',
  fieldsales: 'FieldSales Management',
  production: 'Machine Session',
};

export async function signIn(page, { member = 'manager', app = 'bpm' } = {}) {
  await page.goto('/');
  await page.getByPlaceholder('Please enter app key here').fill(`demo-${app}-bench`);
  await page.getByRole('button', { name: 'APPLY' }).click();
  await page.getByLabel('Email / User Id').fill(`${member}@demo.test`);
  await page.getByLabel('Password', { exact: true }).fill('demo');
  await page.getByRole('button', { name: 'SignIn' }).click();
  await page.getByText(homeTexts[app]).first().waitFor();
}

export async function slowDown(page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
}

/**
 * Gives each of the page's documents `whenShown(isThere)`, which resolves with the time of the first frame after
 * `isThere` has become true. It looks only when the document changes, and so adds next to nothing to what is measured.
 */
export function watchFrames(page) {
  const define = () => {
    globalThis.whenShown = (isThere) =>
      new Promise((resolve) => {
        const look = () => {
          if (!isThere()) return;
          changes.disconnect();
          // A task posted from an animation frame runs after that frame has been rendered; an urgent one, before what
          // the app does next.
          const done = () => resolve(performance.now());
          requestAnimationFrame(() => globalThis.scheduler.postTask(done, { priority: 'user-blocking' }));
        };
        const changes = new MutationObserver(look);
        changes.observe(document, { subtree: true, childList: true, characterData: true, attributes: true });
        look();
      });
  };
  return page.addInitScript(define);
}

export async function framesDuring(page, work) {
  await page.evaluate(() => {
    const lengths = [];
    globalThis.frameLengths = lengths;
    let last = performance.now();
    const next = (now) => {
      lengths.push(now - last);
      last = now;
      if (globalThis.frameLengths === lengths) requestAnimationFrame(next);
    };
    requestAnimationFrame(next);
  });
  await work();
  return page.evaluate(() => {
    const lengths = globalThis.frameLengths;
    globalThis.frameLengths = undefined;
    return lengths;
  });
}

export function reportFrames(what, frames) {
  // Three screen refreshes take exactly 50 ms, which the page's coarse clock reads as 49.9 to 50.1.
  const long = frames.filter((length) => Math.round(length) > 50).length;
  console.log(
    `${what}, CPU at a quarter: longest frame ${Math.max(...frames).toFixed(0)} ms, over 50 ms ${long} of ${frames.length}, median ${median(frames).toFixed(0)} ms`,
  );
}

/** The page's JavaScript heap after garbage collection, in MB. */
export async function heapSize(page) {
  const session = await page.context().newCDPSession(page);
  // The inspector keeps whatever was logged.
  await session.send('Runtime.discardConsoleEntries');
  // What a DOM node holds is freed only by the collection after the node's own.
  for (let pass = 0; pass < 3; pass++) await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  await session.detach();
  return usedSize / 1024 / 1024;
}

export function reportAgainstBlank(what, app, blank, { digits = 0, aim = '' } = {}) {
  const [own, other] = [app, blank].map((value) => value.toFixed(digits).padStart(6));
  console.log(
    `${what.padEnd(36)} ${own}  blank app ${other}  ${(app / blank).toFixed(2)} times${aim && `, aim ${aim}`}`,
  );
}

export const median = (numbers) => [...numbers].sort((a, b) => a - b)[Math.floor(numbers.length / 2)];
