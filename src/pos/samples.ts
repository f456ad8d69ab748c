import { ignore, type Samples } from '@/testing/samples';
import { returnCartPreset, sampleOrder } from './orders/samples';
import { cartPreset, openTillPreset } from './sampleTill';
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
    POSCheckOut: [
      { name: 'empty', params: { flag: 'order' } },
      {
        main: true,
        params: { flag: 'order' },
        preset: (data) => cartPreset(data, ['DV1003-NAVY-32', 'DV1010-BLUE-OS']),
      },
    ],
    POSPayment: [
      { main: true, params: { flag: 'order', payableAmount: 12_848.2 } },
      {
        name: 'return',
        main: true,
        params: (data) => ({ flag: 'return', payableAmount: 2249, ...sampleOrder(data) }),
        preset: returnCartPreset,
      },
    ],
    POSThanq: [
      { params: { flag: 'order', orderInfo: { amount: 2848, orderNo: 'INV-1001', guid: 'order-1' } } },
      { name: 'held', params: { flag: 'holdBill', orderInfo: { amount: 2848, orderNo: 'HB-1057', guid: 'held-1' } } },
    ],
    POSCommonList: [
      { params: { flag: 'Customer', callbackHandleF: ignore } },
      { name: 'discounts', params: { flag: 'POSPromotionEngines', pageTitle: 'Discounts' } },
    ],
  },
};
