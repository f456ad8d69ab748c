import type { ScreenTable } from '@/core/navigation/navigation';
import type { PickerRequestWithDefault } from '@/core/navigation/routeTypes';
import type { POSCartLine } from './cart/cart';
import type { POSOrderDetail, POSOrderRow } from './orders/records';

export type SellingScreens = {
  /** Home of the point of sale. */
  POSTabNavigator: undefined;
  POSStoreList: undefined;
  POSTerminalList: undefined;
  POSProductList: undefined;
  /** Rendered inside the product list. */
  POSProductListFilter: undefined;
  POSTerminalLogin: undefined;
  POSIntelligentSearch: { flag: 'customer' | 'salesPerson' };
  /** Add a customer; any `flag` asks for feedback instead. */
  POSCustomer:
    | {
        searchText?: string;
        customerAddCallBackF?(added: true): void;
        flag?: string;
      }
    | undefined;
  POSHome: undefined;
  POSHomeNew: undefined;
  /** The cart. */
  POSCheckOut: { flag?: 'order'; opens?: 'giftVoucher' } | undefined;
  POSProductScan: { flag?: 'order' } | undefined;
  /** Take the payment of a bill, or settle a return. */
  POSPayment: {
    flag?: 'order' | 'return';
    payableAmount: number;
    cartData?: readonly POSCartLine[];
    /** The order that a return is made from. */
    orderDetails?: POSOrderDetail;
    orderDetailsFromList?: POSOrderRow;
  };
  POSThanq: { flag?: 'order' | 'return' | 'holdBill'; orderInfo?: { amount: number; orderNo: string; guid: string } };
  /** Pick a customer or sales person, or browse the promotions. */
  POSCommonList: PickerRequestWithDefault;
};

export const sellingScreens: ScreenTable<SellingScreens> = {
  POSTabNavigator: () => (require('./home/POSTabNavigator') as typeof import('./home/POSTabNavigator')).POSTabNavigator,
  POSStoreList: () => (require('./setup/SetupLists') as typeof import('./setup/SetupLists')).POSStoreList,
  POSTerminalList: () => (require('./setup/SetupLists') as typeof import('./setup/SetupLists')).POSTerminalList,
  POSProductList: () =>
    (require('./products/POSProductList') as typeof import('./products/POSProductList')).POSProductList,
  POSProductListFilter: () =>
    (require('./products/POSProductListFilter') as typeof import('./products/POSProductListFilter'))
      .ProductFilterScreen,
  POSTerminalLogin: () =>
    (require('./setup/POSTerminalLogin') as typeof import('./setup/POSTerminalLogin')).POSTerminalLogin,
  POSIntelligentSearch: () =>
    (require('./people/POSIntelligentSearch') as typeof import('./people/POSIntelligentSearch')).POSIntelligentSearch,
  POSCustomer: () => (require('./people/POSCustomer') as typeof import('./people/POSCustomer')).POSCustomer,
  POSHome: () => (require('./home/POSHome') as typeof import('./home/POSHome')).POSHome,
  POSHomeNew: () => (require('./home/POSHomeNew') as typeof import('./home/POSHomeNew')).POSHomeNew,
  POSCheckOut: () => (require('./cart/POSCheckOut') as typeof import('./cart/POSCheckOut')).POSCheckOut,
  POSProductScan: () =>
    (require('./products/POSProductScan') as typeof import('./products/POSProductScan')).POSProductScan,
  POSPayment: () => (require('./payment/POSPayment') as typeof import('./payment/POSPayment')).POSPayment,
  POSThanq: () => (require('./payment/POSThanq') as typeof import('./payment/POSThanq')).POSThanq,
  POSCommonList: () => (require('./people/POSCommonList') as typeof import('./people/POSCommonList')).POSCommonList,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends SellingScreens {}
  }
}
