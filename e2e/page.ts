// The code of the `phone` fixture that runs inside the page.
import { randomUUID } from 'node:crypto';
import type { Page } from '@playwright/test';
import type { Preset } from '@/testing/preset';

declare global {
  interface Window {
    pendingRequests: number;
    openScreen(name: string, params?: object): void;
    applyPreset(preset: Preset): Promise<void>;
    goBack(): void;
    tapNotification(data: Record<string, string>): void;
  }
}

/** Returns a list that collects uncaught errors, caught render errors and operations missing in the demo server. */
export async function watchPage(page: Page) {
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(`Page error: ${error.message}`));
  page.on('console', (message) => {
    if (/^(Render error|Missing operation)/.test(message.text())) errors.push(message.text());
  });
  await page.addInitScript(() => {
    const { fetch } = window;
    window.pendingRequests = 0;
    window.fetch = (...request) => {
      const response = fetch(...request);
      window.pendingRequests += 1;
      response
        .then(async (arrived) => {
          const text = await arrived.clone().text();
          if (text.includes('has no operation')) console.log(`Missing operation: ${arrived.url}`);
        })
        .catch(() => {})
        .finally(() => {
          window.pendingRequests -= 1;
        });
      return response;
    };
  });
  return errors;
}

/**
 * Waits until no request or font is pending and no spinner shows, for several frames: one response may start the next
 * request.
 */
export async function settle(page: Page) {
  const hasSettled = await page.evaluate(async () => {
    const deadline = Date.now() + 15_000;
    for (let quietFrames = 0; quietFrames < 5; ) {
      if (Date.now() > deadline) return false;
      await new Promise(requestAnimationFrame);
      const spinners = [...document.querySelectorAll('[role=progressbar]:has(svg circle):not([aria-valuenow])')];
      const isSpinning = spinners.some((spinner) => spinner.checkVisibility({ visibilityProperty: true }));
      const isLoading = window.pendingRequests > 0 || document.fonts.status === 'loading';
      quietFrames = isSpinning || isLoading ? 0 : quietFrames + 1;
    }
    return true;
  });
  if (!hasSettled) throw new Error('The screen never finishes loading');
}

export const applyPreset = (page: Page, preset: Preset) =>
  page.evaluate((values) => window.applyPreset(values), preset);

/** Functions can't be sent to the page, so each one is exposed under a name and looked up there. */
export async function openScreen(page: Page, name: string, params?: object) {
  const exposed: Promise<unknown>[] = [];
  const json = JSON.stringify({ params }, (_key, value) => {
    if (typeof value !== 'function') return value;
    const exposedAs = `callback-${randomUUID()}`;
    exposed.push(page.exposeFunction(exposedAs, value));
    return { exposedAs };
  });
  await Promise.all(exposed);
  await page.evaluate(
    ({ name, json }) => {
      const { params } = JSON.parse(json, (_key, value) =>
        value?.exposedAs ? Reflect.get(window, value.exposedAs) : value,
      );
      for (const dialog of document.querySelectorAll('dialog')) dialog.close();
      window.openScreen(name, params);
    },
    { name, json },
  );
  await settle(page);
}
