import type { ScreenTable } from '@/core/navigation/navigation';
import { comingSoon } from '@/core/navigation/placeholder';
import type { FilterRequest, OpeningPeriod, ProductRequest } from '@/core/navigation/routeTypes';
import type { OmniOrderDetail, OmniOrderRow, POSOrderDetail, POSOrderRow, POSReturnDetail } from './records';

/** The tapped row, under the key of its kind. */
type OrderRow = {
  orderDetailsFromList?: POSOrderRow;
  returnDetailsFromList?: POSOrderRow;
  holdBillDetailsFromList?: POSOrderRow;
  omniOrderDetailsFromList?: OmniOrderRow;
  omniReturnDetailsFromList?: OmniOrderRow;
};

type OrderKind = 'order' | 'return' | 'omniOrder' | 'omniReturn' | 'holdBill';

export type OrderScreens = {
  POSCart: { params?: { flag?: string; dataRow?: object } } | undefined;
  POSPlaceOrder: undefined;
  POSScan: undefined;
  POSOrderList: OpeningPeriod & { flag: OrderKind | 'creditBill'; statusId?: number };
  POSOrderListFilter: FilterRequest & { ticketViewType?: string };
  POSOrderDetails: OrderRow & { flag: OrderKind };
  POSProductDetails: ProductRequest;
  /** The lines of an order; "return" lets the cashier choose what comes back. */
  POSOrderItemList: OrderRow & {
    flag?: OrderKind;
    orderItemsType?: 'order' | 'return';
    orderDetails?: POSOrderDetail;
    returnDetails?: POSReturnDetail;
    omniOrderDetails?: OmniOrderDetail;
    omniReturnDetails?: OmniOrderDetail;
  };
  POSReturnCheckOut: { orderDetails?: POSOrderDetail; orderDetailsFromList?: POSOrderRow };
  POSSettings: undefined;
  POSSync: undefined;
};

export const orderScreens: ScreenTable<OrderScreens> = {
  POSCart: comingSoon,
  POSPlaceOrder: comingSoon,
  POSScan: comingSoon,
  POSOrderList: comingSoon,
  POSOrderListFilter: comingSoon,
  POSOrderDetails: comingSoon,
  POSProductDetails: comingSoon,
  POSOrderItemList: comingSoon,
  POSReturnCheckOut: comingSoon,
  POSSettings: comingSoon,
  POSSync: comingSoon,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends OrderScreens {}
  }
}
