// What the benches share: signing in, and timing frames.

const homeTexts = { bpm: 'My Activities', wms: 'Stock Audit', b2b: 'Distributor Management' };

export async function signIn(page, url, { member = 'manager', app = 'bpm' } = {}) {
  await page.goto(url);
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

export const median = (numbers) => [...numbers].sort((a, b) => a - b)[Math.floor(numbers.length / 2)];
