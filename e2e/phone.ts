import { test as base, expect, type Locator, type Page } from '@playwright/test';
import type { Fault } from '../demo-server/server/faults';

export { expect };

type Member = 'manager' | 'staff';

/** A phone bound to a tenant copy that only this walk knows. */
export type Phone = {
  page: Page;
  appKey: string;
  /** Binds the phone by its app key, through the screens. */
  bind(): Promise<void>;
  signIn(member?: Member, password?: string): Promise<void>;
  /** The drawer is found on the screens of a home's tabs. */
  openDrawer(): Promise<void>;
  signOut(): Promise<void>;
  /** Makes the tenant fail; `demo-server/server/faults.ts` has the ways. */
  fault(fault: Fault): Promise<void>;
};

/** `test.use({ app: 'wms' })` chooses the tenant's app type. */
export const test = base.extend<{ app: string; phone: Phone }>({
  app: ['bpm', { option: true }],
  phone: async ({ page, app, request }, use) => {
    const appKey = `demo-${app}-${Math.random().toString(36).slice(2, 8)}`;
    await use({
      page,
      appKey,
      async bind() {
        await page.goto('/');
        await page.getByPlaceholder('Please enter app key here').fill(appKey);
        await page.getByRole('button', { name: 'APPLY' }).click();
      },
      async signIn(member = 'manager', password = 'demo') {
        await page.getByLabel('Email / User Id').fill(`${member}@demo.test`);
        await page.getByLabel('Password', { exact: true }).fill(password);
        await page.getByRole('button', { name: 'SignIn' }).click();
      },
      async openDrawer() {
        await page.getByRole('button', { name: 'Open menu' }).click();
        await expect(page.getByRole('button', { name: 'Log out' })).toBeInViewport();
      },
      async signOut() {
        await this.openDrawer();
        await page.getByRole('button', { name: 'Log out' }).click();
      },
      async fault(fault) {
        const answer = await request.post(`/t/${appKey}/_fault`, { data: fault });
        expect(answer.ok()).toBe(true);
      },
    });
  },
});

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
export const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

/** What a signed-in user of store operations sees first. */
export const home = (page: Page) => page.getByText(/^Dashboard/).first();

/** A count with its name, such as "Pending, 45". */
export const counter = (page: Page, name: string) => button(page, new RegExp(`^${name}, \\d+$`));

export async function countOf(shown: Locator) {
  const name = await shown.getAttribute('aria-label');
  return Number(name?.split(', ')[1]);
}

/** Follows a count to its tasks, finds as many there, and comes back. */
export async function countBehind(shown: Locator) {
  const page = shown.page();
  const count = await countOf(shown);
  await shown.click();
  await expect(page.getByRole('heading', { name: `Tasks(${count})` })).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  return count;
}

/** Answers "Yes" wherever a questionnaire offers it. */
export async function sayYes(page: Page) {
  const choices = page.getByRole('radio', { name: 'Yes' });
  await choices.first().waitFor();
  for (const choice of await choices.all()) await choice.click();
}
