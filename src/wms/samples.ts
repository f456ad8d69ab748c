import { ignore, notBuilt, type Samples } from '@/testing/samples';
import { type WarehouseScreens, warehouseScreens } from './screens';

export const samples: Samples<WarehouseScreens> = {
  table: warehouseScreens,
  app: 'wms',
  user: 'manager',
  screens: {
    WMSTabNavigation: [{ tab: 'Home', main: true }, { tab: 'Fulfillment' }, { tab: 'Insights' }, { tab: 'Chat' }],
    WMSVoucherList: notBuilt,
    WMSVoucherListFilter: notBuilt,
    WMSVoucherDetails: notBuilt,
    WMSVoucherItemList: notBuilt,
    WMSCommonList: [
      {
        name: 'partner',
        params: { pageTitle: 'Partner', voucherType: 7, current: 505, callbackmethod: ignore },
        main: true,
      },
      { name: 'status', params: { pageTitle: 'Status', voucherType: 1, currentStatusId: 1, callbackmethod: ignore } },
      { name: 'no-source', params: { pageTitle: 'Season', callbackmethod: ignore } },
    ],
    WMSScan: notBuilt,
  },
};
