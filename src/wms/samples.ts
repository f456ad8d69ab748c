import { notBuilt, type Samples } from '@/testing/samples';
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
    WMSCommonList: notBuilt,
    WMSScan: notBuilt,
  },
};
