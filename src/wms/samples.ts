import { documentParams } from '@/testing/documents';
import { ignore, type Samples } from '@/testing/samples';
import { type WarehouseScreens, warehouseScreens } from './screens';

export const samples: Samples<WarehouseScreens> = {
  table: warehouseScreens,
  app: 'wms',
  user: 'manager',
  screens: {
    WMSTabNavigation: [
      { tab: 'Home', main: true },
      { tab: 'Fulfillment', main: true },
      { tab: 'Insights' },
      { tab: 'Chat' },
    ],
    WMSVoucherList: [
      { name: 'orders', params: { voucherType: 1, masterType: 1, statusId: 1 }, main: true },
      { name: 'shipments', params: { voucherType: 11, masterType: 1 } },
      { name: 'empty', params: { voucherType: 20, masterType: 1, statusId: 25 } },
    ],
    WMSVoucherListFilter: { params: { filterCallBack: ignore } },
    WMSVoucherDetails: [
      { name: 'order', params: (data) => documentParams(data, 'PO-1052'), main: true },
      { name: 'pack', params: (data) => documentParams(data, 'PACK-1001') },
      { name: 'audit', params: (data) => documentParams(data, 'CC-1001') },
    ],
    WMSVoucherItemList: [
      { name: 'order', params: (data) => documentParams(data, 'SO-1001'), main: true },
      { name: 'boxes', params: (data) => documentParams(data, 'PACK-1001'), main: true },
      { name: 'locations', params: (data) => documentParams(data, 'PICK-1001') },
      { name: 'receipt', params: (data) => documentParams(data, 'GRN-1002') },
      { name: 'approved', params: (data) => documentParams(data, 'PO-1001') },
      { name: 'transfer', params: (data) => documentParams(data, 'STO-1001') },
    ],
    WMSCommonList: [
      {
        name: 'partner',
        params: { pageTitle: 'Partner', voucherType: 7, current: 505, callbackmethod: ignore },
        main: true,
      },
      { name: 'status', params: { pageTitle: 'Status', voucherType: 1, currentStatusId: 1, callbackmethod: ignore } },
      { name: 'no-source', params: { pageTitle: 'Season', callbackmethod: ignore } },
    ],
    WMSScan: {
      params: (data) => ({
        ...documentParams(data, 'PACK-1001'),
        showTab: 'box',
        extraData: { placeholder: 'Scan a box', message: 'Scan a box' },
      }),
      main: true,
    },
  },
};
