import { bagPreset } from '@/testing/bag';
import { documentParams } from '@/testing/documents';
import { first, ignore, type Samples } from '@/testing/samples';
import { topMenu } from '../../demo-server/modules/shop/front';
import { portal, portalStoresOf } from '../../demo-server/modules/shop/portal';
import { type ShopScreens, shopScreens } from './screens';

export const samples: Samples<ShopScreens> = {
  table: shopScreens,
  app: 'b2b',
  user: 'manager',
  preset: (data) => ({ b2b: { portalGuid: portal.guid_id, StoreId: first(portalStoresOf(data)).row_id } }),
  screens: {
    B2BTabNavigation: [{ main: true }, { tab: 'Shop', main: true }],
    EcomHome: { params: { showBackBtn: true } },
    EcomCategoryTree: { params: { reference: first(topMenu) } },
    ProductList: [{ main: true }, { name: 'empty', params: { title: 'Umbrella', flag: 'search' } }],
    B2BVoucherList: [
      { name: 'orders', params: { voucherType: 1, masterType: 1, PType: 'Customer', statusId: 1 }, main: true },
      { name: 'empty', params: { voucherType: 14, masterType: 1, PType: 'Customer', statusId: 3 } },
    ],
    VoucherListMyOffers: {
      params: { reference: { statusId: 0, voucherType: 105, masterType: 2, sub_title1: 'My Offers' } },
    },
    B2BVoucherListFilter: { params: { filterCallBack: ignore } },
    B2BVoucherDetails: [
      { name: 'order', params: (data) => ({ ...documentParams(data, 'PO-1044'), pType: 'Customer' }), main: true },
      { name: 'pack', params: (data) => documentParams(data, 'PACK-1001') },
    ],
    B2BVoucherItemList: [
      { name: 'order', params: (data) => documentParams(data, 'PO-1044'), main: true },
      { name: 'boxes', params: (data) => documentParams(data, 'PACK-1001') },
      { name: 'locations', params: (data) => documentParams(data, 'PICK-1001') },
    ],
    B2BListPages: [
      { name: 'own', params: { flag: 'tasks', type: 28, statusId: 1 } },
      { name: 'team', params: { flag: 'tasks', type: 28, isMainUser: false } },
      { name: 'bare' },
    ],
    SalesCart: [
      { name: 'empty' },
      {
        main: true,
        preset: (data) => bagPreset(data, { 'DV1001-BLUE-M': 6, 'DV1018-PINK-S': 12, 'DV1025-RED-OS': 1 }),
      },
    ],
    CheckOut: { main: true, params: { total_amount: 18_452.6, total_quantity: 14 } },
    CheckOutLists: { params: { flag: 'Distributor', selectHandle: ignore } },
    Thanq: { params: { OrderNo: '3f2b8c1e-7a54-4d0b-9c66-0e1f5a7d2b90' } },
  },
};
