import type { Preset } from '@/core/session/preset';
import { catalogueOf } from '../../demo-server/modules/catalogue/products';
import { portal, portalStoresOf } from '../../demo-server/modules/shop/portal';
import type { DemoData } from './samples';

/** The portal's first store, with these quantities added to the bag by SKU code. */
export function bagPreset(data: DemoData, quantities: Record<string, number> = {}): Preset {
  const Size = catalogueOf(data)
    .skus.filter(({ code }) => code in quantities)
    .map(({ row_id, code }) => ({ Id: row_id, Quantity: quantities[code] }));
  return {
    b2b: { portalGuid: portal.guid_id, StoreId: portalStoresOf(data)[0]?.row_id },
    writes: Size.length > 0 ? [['AddToCartItemFromWebB2B', { portal_guid: portal.guid_id, Color: [{ Size }] }]] : [],
  };
}

export const sampleOrder = { 'DV1001-BLUE-M': 6, 'DV1008-ORANGE-8': 4, 'DV1018-PINK-S': 12, 'DV1025-RED-OS': 1 };
