import { openTillPreset } from '@/pos/sampleTill';
import { first, type Samples } from '@/testing/samples';
import { soldOutCode } from '../../demo-server/modules/catalogue/stock';
import { portal, portalStoresOf } from '../../demo-server/modules/shop/portal';
import { cardParams } from './page/sampleCard';
import { type ProductScreens, productScreens } from './screens';

export const samples: Samples<ProductScreens> = {
  table: productScreens,
  app: 'b2b',
  user: 'manager',
  preset: (data) => ({ b2b: { portalGuid: portal.guid_id, StoreId: first(portalStoresOf(data)).row_id } }),
  screens: {
    B2BProductDetails: [
      { main: true, params: (data) => cardParams(data, 'Oxford shirt', 'Pink') },
      { name: 'bundle', params: (data) => cardParams(data, 'Winter gift set') },
    ],
    BPMProductDetails: [
      { app: 'bpm', main: true, params: { params: { barcode: 'DV1003-NAVY-32', fromFlag: 'scan' } } },
      { app: 'bpm', name: 'soldOut', params: { params: { barcode: soldOutCode, fromFlag: 'scan' } } },
    ],
    POSProductDetails: {
      app: 'pos',
      preset: openTillPreset,
      params: { params: { barcode: 'DV1008-ORANGE-8' } },
    },
  },
};
