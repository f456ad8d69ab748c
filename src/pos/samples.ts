import { ignore, notBuilt, type Samples } from '@/testing/samples';
import { openTillPreset } from './sampleTill';
import { type SellingScreens, sellingScreens } from './screens';

export const samples: Samples<SellingScreens> = {
  table: sellingScreens,
  app: 'pos',
  user: 'manager',
  preset: openTillPreset,
  screens: {
    POSTabNavigator: [{ main: true }, { tab: 'Chat', main: true }],
    POSProductList: { main: true },
    POSCustomer: [{ main: true }, { name: 'feedback', params: { flag: 'feedback' } }],
    POSIntelligentSearch: { params: { flag: 'customer' } },
    POSPayment: notBuilt,
    POSThanq: notBuilt,
    POSCommonList: [
      { params: { flag: 'Customer', callbackHandleF: ignore } },
      { name: 'discounts', params: { flag: 'POSPromotionEngines', pageTitle: 'Discounts' } },
    ],
  },
};
