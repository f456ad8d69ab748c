import AxeBuilder from '@axe-core/playwright';
import type { Page } from '@playwright/test';
import { accessibilityViolations } from '../accessibility';
import { expect, test } from '../phone';
import { openSample, screenGroups, startSession } from './groups';

for (const group of screenGroups()) {
  test.describe(group.title, () => {
    test.use({ app: group.app });

    for (const withNulls of [false, true]) {
      test(withNulls ? 'every screen opens with nulls' : 'every screen opens', async ({ phone, page }) => {
        test.setTimeout(30_000 + 10_000 * group.cases.length);
        if (withNulls) await phone.fault({ kind: 'nulls' });
        await startSession(phone, group);

        const problems = phone.takeErrors().map((error) => `At the start: ${error}`);
        for (const sample of group.cases) {
          const { title, main, blank } = sample;
          await test.step(title, async () => {
            await openSample(phone, sample).catch((error) => problems.push(`${title}: ${error}`));
            const shown = await page.locator('body').ariaSnapshot();
            const found = [
              ...phone.takeErrors(),
              ...(shown || blank ? leakedValues(shown) : ['Nothing is on screen']),
              ...(main && !withNulls ? await accessibilityProblems(page) : []),
            ];
            problems.push(...found.map((problem) => `${title}: ${problem}`));
          });
        }
        expect(problems).toEqual([]);
      });
    }
  });
}

/** Texts, field values and accessible names that show a missing value. */
function leakedValues(snapshot: string) {
  return snapshot
    .split('\n')
    .filter((line) => /\b(null|undefined|NaN|Invalid Date)\b|\[object Object]/.test(line))
    .map((line) => line.trim());
}

async function accessibilityProblems(page: Page) {
  // Legacy mode runs in the page itself, which is much faster. Frames hold the backend's pages, not ours.
  const axe = new AxeBuilder({ page }).setLegacyMode().options({ iframes: false });
  const violations = await accessibilityViolations(page, axe);
  return violations.map(({ id, nodes }) => {
    const example = nodes[0]?.html.replace(/ (class|style)="[^"]*"/g, '').slice(0, 200);
    return `${id} (${nodes.length}x) ${example} ${nodes[0]?.any[0]?.message ?? ''}`;
  });
}
