// Run by `npm run screens`, which passes its arguments in SCREENS.
import { test } from '../phone';
import { openSample, screenGroups, startSession } from './groups';

const { names, ...options }: { names: string[]; nulls?: true; failing?: true; small?: true } = JSON.parse(
  process.env.SCREENS ?? '',
);
const suffix = Object.keys(options)
  .sort()
  .map((option) => `.${option}`)
  .join('');

const groups = screenGroups(
  (folder, { screen, title }) =>
    names.length === 0 ||
    names.some((name) => name === screen || name === title || `${folder}/`.startsWith(`${name}/`)),
);
if (groups.length === 0) throw new Error(`No screen or module is called ${names.join(' or ')}`);

if (options.small) test.use({ viewport: { width: 360, height: 640 } });

for (const group of groups) {
  test.describe(group.title, () => {
    test.use({ app: group.app });

    test('screenshots', async ({ phone, page }) => {
      test.setTimeout(30_000 + 10_000 * group.cases.length);
      if (options.nulls) await phone.fault({ kind: 'nulls' });
      await startSession(phone, group);

      for (const sample of group.cases) {
        const { title } = sample;
        const path = `screenshots/${group.folder}/${title}${suffix}.png`;
        // A broken screen is worth a picture too.
        await openSample(phone, sample, options.failing && { kind: 'refuse' }).catch((error) =>
          console.log(`${title}: ${error}`),
        );
        await page.waitForFunction(() =>
          [...document.images].every((image) => image.complete || image.loading === 'lazy'),
        );
        await Promise.all(page.frames().map((frame) => frame.waitForLoadState().catch(() => {})));
        // Charts and gauges grow for a second, in script, which `animations` doesn't stop.
        const hasGauge = (await page.locator('[role=progressbar] svg').count()) > 0;
        if (hasGauge || page.frames().length > 1) await page.waitForTimeout(1200);
        await page.screenshot({ path, animations: 'disabled' });
        console.log([path, ...phone.takeErrors()].join('\n  '));
      }
    });
  });
}
