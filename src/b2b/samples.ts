import { notBuilt, type Samples } from '@/testing/samples';
import { type ShopScreens, shopScreens } from './screens';

export const samples: Samples<ShopScreens> = {
  table: shopScreens,
  app: 'b2b',
  user: 'manager',
  screens: {
    B2BProductDetails: notBuilt,
    EcomCategoryTree: notBuilt,
    B2BVoucherList: notBuilt,
    VoucherListMyOffers: notBuilt,
    B2BVoucherListFilter: notBuilt,
    B2BVoucherDetails: notBuilt,
    B2BVoucherItemList: notBuilt,
    CheckOut: notBuilt,
    CheckOutLists: notBuilt,
    Thanq: notBuilt,
  },
};
