import { test as base, expect, type Page } from '@playwright/test';

export { expect };

type Member = 'manager' | 'staff';

/** A phone bound to a tenant copy that only this walk knows. */
export type Phone = {
  page: Page;
  appKey: string;
  /** Binds the phone by its app key, through the screens. */
  bind(): Promise<void>;
  signIn(member?: Member, password?: string): Promise<void>;
  /** Address of the tenant's backend, for faults on request. */
  fault(fault: { kind: string; operation?: string; ms?: number; messages?: string[]; times?: number }): Promise<void>;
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
      async fault(fault) {
        const answer = await request.post(`/t/${appKey}/_fault`, { data: fault });
        expect(answer.ok()).toBe(true);
      },
    });
  },
});
