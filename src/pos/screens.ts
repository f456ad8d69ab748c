import type { ScreenTable } from '@/core/navigation/navigation';
import { comingSoon } from '@/core/navigation/placeholder';
import type { PickerRequestWithDefault } from '@/core/navigation/routeTypes';
import type { POSOrderDetail } from './orders/records';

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
  POSCheckOut: { flag?: 'order' } | undefined;
  POSProductScan: { flag?: 'order' } | undefined;
  /** Take the payment of a bill, or settle a return. */
  POSPayment: {
    flag: 'order' | 'return';
    payableAmount: number;
    /** The order that a return is made from. */
    orderDetails?: POSOrderDetail;
  };
  POSThanq: { flag?: 'order' | 'return'; orderInfo?: { amount: number; orderNo: string; guid: string } };
  /** Pick a customer or sales person, or browse the promotions. */
  POSCommonList: PickerRequestWithDefault;
};

export const sellingScreens: ScreenTable<SellingScreens> = {
  POSTabNavigator: comingSoon,
  POSStoreList: comingSoon,
  POSTerminalList: comingSoon,
  POSProductList: comingSoon,
  POSProductListFilter: comingSoon,
  POSTerminalLogin: comingSoon,
  POSIntelligentSearch: comingSoon,
  POSCustomer: comingSoon,
  POSHome: comingSoon,
  POSHomeNew: comingSoon,
  POSCheckOut: comingSoon,
  POSProductScan: comingSoon,
  POSPayment: comingSoon,
  POSThanq: comingSoon,
  POSCommonList: () => require('./people/POSCommonList').POSCommonList,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends SellingScreens {}
  }
}
