import { notBuilt, type Samples } from '@/testing/samples';
import { type SellingScreens, sellingScreens } from './screens';

export const samples: Samples<SellingScreens> = {
  table: sellingScreens,
  app: 'pos',
  user: 'manager',
  screens: {
    POSIntelligentSearch: notBuilt,
    POSPayment: notBuilt,
    POSThanq: notBuilt,
    POSCommonList: notBuilt,
  },
};
