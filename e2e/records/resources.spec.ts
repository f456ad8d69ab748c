import type { Page } from '@playwright/test';
import { first } from '@/testing/samples';
import { resourcesOf } from '../../demo-server/modules/resources/data';
import { button, expect, test } from '../phone';

const preview = (page: Page) => page.getByRole('dialog', { name: 'Resource' });
const closePreview = (page: Page) => preview(page).getByRole('button', { name: 'Back' }).click();
const press = (page: Page, document: string, name: string) =>
  page.getByRole('group', { name: document }).getByRole('button', { name }).click();

test.beforeEach(async ({ phone }) => {
  const department = first(resourcesOf(phone.data).levels);
  await phone.start();
  await phone.open('BPMStoresCommonList', { type: 1201, name: department.name, dataRow: department });
  await button(phone.page, /^Safety/).click();
  await button(phone.page, /^First aid/).click();
});

test('from a department to its documents: a PDF and a picture are previewed, and one is saved', async ({ page }) => {
  await press(page, 'Fire safety manual', 'Preview');
  await expect(preview(page).getByTitle('Document')).toHaveAttribute('src', /fire-safety\.pdf$/);
  await closePreview(page);
  await press(page, 'Winter window', 'Preview');
  await expect(preview(page).getByRole('img', { name: 'Resource' })).toHaveAttribute('src', /window-winter\.jpg$/);
  await expect(preview(page).getByRole('progressbar')).toHaveCount(0);
  await closePreview(page);

  const download = page.waitForEvent('download');
  await press(page, 'Winter window', 'Download');
  expect((await download).suggestedFilename()).toBe('window-winter.jpg');

  await button(page, 'Back').last().click();
  await button(page, 'Back').last().click();
  await expect(page.getByRole('heading', { name: 'Store operations' })).toBeVisible();
});

test('a failed transfer is reported', async ({ page }) => {
  await page.route('**/files/*', (route) => route.fulfill({ status: 404 }));
  for (const document of ['Fire safety manual', 'Spring window']) {
    await press(page, document, 'Preview');
    await expect(page.getByText('The file could not be loaded')).toBeVisible();
    await closePreview(page);
  }
  await press(page, 'Fire safety manual', 'Download');
  await expect(page.getByText('Failed to download')).toBeVisible();
});
