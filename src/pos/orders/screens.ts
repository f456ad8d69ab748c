import type { ScreenTable } from '@/core/navigation/navigation';
import { comingSoon } from '@/core/navigation/placeholder';
import type { FilterRequest, OpeningPeriod, ProductRequest } from '@/core/navigation/routeTypes';

/** A placed order, a return or a held bill as the lists show it. */
type POSOrderRow = {
  guid_id: string;
  pos_invoicenumber: string;
  created_on_utc: string;
  the_facility_name: string;
  the_customer_name: string;
  pos_orderquantity: number;
  pos_ordertotal: number;
};

/** What a return is made from. */
export type POSOrderDetail = {
  customerid: number;
  pos_order_row_id: number;
  customer_name: string;
  customerphone: string;
  order_items: object[];
};

/** An order or return of an online channel. */
type OmniRow = { guid_id: string; channel_order_id: string };

/** The tapped row, under the key of its kind. */
type OrderRow = {
  orderDetailsFromList?: POSOrderRow;
  returnDetailsFromList?: POSOrderRow;
  holdBillDetailsFromList?: POSOrderRow;
  omniOrderDetailsFromList?: OmniRow;
  omniReturnDetailsFromList?: OmniRow;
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
    returnDetails?: { CreditnoteNumber: string; BarcodeItems: object[] };
    omniOrderDetails?: { orderitems: object[] };
    omniReturnDetails?: { orderitems: object[] };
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
