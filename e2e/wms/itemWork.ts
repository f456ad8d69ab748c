import type { Page } from '@playwright/test';
import { documentParams } from '@/testing/documents';
import { findDocument } from '../../demo-server/modules/warehouse/data';
import { button, expect, type Phone } from '../phone';

/** Opens a document's item screen, and returns its lines as they were at the start. */
export async function openItems(phone: Phone, number: string) {
  await phone.open('WMSVoucherItemList', documentParams(phone.data, number));
  return findDocument(phone.data, number).lines;
}

export const quantity = (page: Page, sku: string) => button(page, new RegExp(`^Quantity of ${sku},`));

export async function startScanning(page: Page) {
  await button(page, 'Switch to scan').click();
  await expect(page.getByPlaceholder(/^Scan by/)).toBeFocused();
}

/** Types into whatever has the focus, as a scanner does. */
export async function scan(page: Page, ...codes: string[]) {
  for (const code of codes) await page.keyboard.type(`${code}\n`);
}
