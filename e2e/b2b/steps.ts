import type { Page } from '@playwright/test';
import { bodiesOf, button, expect, field, heading } from '../phone';

export const sizeField = (page: Page, size: string) => field(page, `Quantity of size ${size}`);

/** Picks `name` for a row of the checkout. */
export async function choose(page: Page, row: string, name: string) {
  await button(page, new RegExp(`^${row}(:|$)`)).click();
  await expect(heading(page, 'Check Out')).toBeHidden();
  await button(page, name).click();
  await expect(button(page, `${row}: ${name}`)).toBeVisible();
}

/** Raises the order, waits for its confirmation, and returns the body that was sent. */
export async function raiseOrder(page: Page) {
  const orders = bodiesOf(page, 'InsertCartItemsPO');
  await button(page, 'RAISE PO').click();
  await expect(heading(page, 'Thanks for shopping with us!!')).toBeVisible();
  return orders[0];
}
