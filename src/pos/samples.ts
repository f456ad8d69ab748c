import { ignore, notBuilt, type Samples } from '@/testing/samples';
import { openTillPreset } from './sampleTill';
import { type SellingScreens, sellingScreens } from './screens';

export const samples: Samples<SellingScreens> = {
  table: sellingScreens,
  app: 'pos',
  user: 'manager',
  preset: openTillPreset,
  screens: {
    POSIntelligentSearch: notBuilt,
    POSPayment: notBuilt,
    POSThanq: notBuilt,
    POSCommonList: { params: { flag: 'Customer', callbackHandleF: ignore } },
  },
};
