import type { ScreenTable } from '@/core/navigation/navigation';
import type { FilterRequest, OpeningPeriod } from '@/core/navigation/routeTypes';
import type { OmniOrderDetail, OmniOrderRow, POSOrderDetail, POSOrderRow, POSReturnDetail } from './records';

/** The tapped row, under the key of its kind. */
export type DocumentRows = {
  orderDetailsFromList?: POSOrderRow;
  returnDetailsFromList?: POSOrderRow;
  holdBillDetailsFromList?: POSOrderRow;
  omniOrderDetailsFromList?: OmniOrderRow;
  omniReturnDetailsFromList?: OmniOrderRow;
};

/** Its loaded detail. A held bill's is an order's. */
export type DocumentDetails = {
  orderDetails?: POSOrderDetail;
  returnDetails?: POSReturnDetail;
  omniOrderDetails?: OmniOrderDetail;
  omniReturnDetails?: OmniOrderDetail;
};

export type DocumentFlag = 'order' | 'return' | 'holdBill' | 'omniOrder' | 'omniReturn' | 'creditBill';

export type OrderScreens = {
  /** The bill on the device or, for "return", the lines of the order `dataRow`. */
  POSCart: { params?: { flag?: 'order' | 'return'; dataRow?: { guid_id: string } } } | undefined;
  POSPlaceOrder: undefined;
  POSScan: undefined;
  /** Empty without a `flag`: the legacy dashboard passes `params` instead, which the list ignores. */
  POSOrderList: OpeningPeriod & {
    flag?: DocumentFlag;
    statusId?: number;
    params?: { title: string; statusId: number };
  };
  POSOrderListFilter: FilterRequest & { ticketViewType?: string };
  POSOrderDetails: DocumentRows & { flag: DocumentFlag };
  /** The lines of a document; "return" lets the cashier choose what comes back of an order. */
  POSOrderItemList:
    | (DocumentRows & DocumentDetails & { flag?: DocumentFlag; orderItemsType?: 'order' | 'return' })
    | undefined;
  POSReturnCheckOut:
    | { flag?: DocumentFlag; orderDetails?: POSOrderDetail; orderDetailsFromList?: POSOrderRow }
    | undefined;
  POSSettings: undefined;
  POSSync: undefined;
};

export const orderScreens: ScreenTable<OrderScreens> = {
  POSCart: () => (require('./localBill/POSCart') as typeof import('./localBill/POSCart')).POSCart,
  POSPlaceOrder: () =>
    (require('./localBill/POSPlaceOrder') as typeof import('./localBill/POSPlaceOrder')).POSPlaceOrder,
  POSScan: () => (require('./localBill/POSScan') as typeof import('./localBill/POSScan')).POSScan,
  POSOrderList: () => (require('./list/POSOrderList') as typeof import('./list/POSOrderList')).POSOrderList,
  POSOrderListFilter: () => (require('./list/filter') as typeof import('./list/filter')).POSOrderListFilter,
  POSOrderDetails: () =>
    (require('./details/POSOrderDetails') as typeof import('./details/POSOrderDetails')).POSOrderDetails,
  POSOrderItemList: () =>
    (require('./details/POSOrderItemList') as typeof import('./details/POSOrderItemList')).POSOrderItemList,
  POSReturnCheckOut: () =>
    (require('./returns/POSReturnCheckOut') as typeof import('./returns/POSReturnCheckOut')).POSReturnCheckOut,
  POSSettings: () => (require('./settings/POSSettings') as typeof import('./settings/POSSettings')).POSSettings,
  POSSync: () => (require('./settings/POSSync') as typeof import('./settings/POSSync')).POSSync,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends OrderScreens {}
  }
}
