import { notBuilt, type Samples } from '@/testing/samples';
import { type OrderScreens, orderScreens } from './screens';

export const samples: Samples<OrderScreens> = {
  table: orderScreens,
  app: 'pos',
  user: 'manager',
  screens: {
    POSOrderList: notBuilt,
    POSOrderListFilter: notBuilt,
    POSOrderDetails: notBuilt,
    POSProductDetails: notBuilt,
    POSOrderItemList: notBuilt,
    POSReturnCheckOut: notBuilt,
  },
};
