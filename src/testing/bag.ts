import { catalogueOf } from '../../demo-server/modules/catalogue/products';
import { portal } from '../../demo-server/modules/shop/portal';
import type { Preset } from './preset';
import type { DemoData } from './samples';

/** Adds these quantities, by SKU code, to the portal's bag. */
export function bagPreset(data: DemoData, quantities: Record<string, number>): Preset {
  const Size = catalogueOf(data)
    .skus.filter(({ code }) => code in quantities)
    .map(({ row_id, code }) => ({ Id: row_id, Quantity: quantities[code] }));
  return { writes: [['AddToCartItemFromWebB2B', { portal_guid: portal.guid_id, Color: [{ Size }] }]] };
}
