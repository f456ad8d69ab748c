import { notBuilt, type Samples } from '@/testing/samples';
import { type ProductionScreens, productionScreens } from './screens';

export const samples: Samples<ProductionScreens> = {
  table: productionScreens,
  app: 'production',
  user: 'manager',
  screens: {
    PROCommonList: notBuilt,
  },
};
