import { type CallOptions, get, post } from '@/core/backend/requests';
import { envelope, pageOf } from '@/core/backend/responses';
import { type PageRequest, pageKeys } from '@/core/lists/usePagedList';
import { GetGlobalPOSVariables } from '../variables';
import { omniRow, orderDetail, orderRow } from './records';

const storeLists = {
  order: { operation: 'bring_pos_orders_list', statusid: 1 },
  return: { operation: 'bring_pos_returns_list', statusid: 1 },
  holdBill: { operation: 'bring_pos_orders_list', statusid: 2 },
} as const;

/** They end every list request. */
export type FilterFields = { voucher_status: number; start_date: string; end_date: string };

/** Undefined while no store is chosen, which leaves the key out of the body. */
const storeId = () => GetGlobalPOSVariables().POSStoreData.row_id || undefined;

/** One page of the chosen store's orders, returns or held bills. */
export function loadStoreDocuments(
  flag: keyof typeof storeLists,
  { page, search, size }: PageRequest,
  filter?: FilterFields,
) {
  const { operation, statusid } = storeLists[flag];
  const body = {
    facility_row_id: storeId(),
    statusid,
    order_type: 1,
    searchtext: search,
    manage_other_store_orders: false,
    pagenumber: page,
    pagesize: size,
    ...filter,
  };
  return post(operation, body, pageOf(orderRow, 'pos_orders', 'Total'));
}

/** One page of the online channels' orders, whatever the store. */
export const loadOmniOrders = (request: PageRequest, filter: FilterFields) =>
  post(
    'bring_online_orders_by_search',
    { ...pageKeys('product', request), order_status_id: 1, mode_of_delivery: [0, 2], ...filter },
    pageOf(omniRow, 'Data', 'total'),
  );

/** An order with the quantities that can still be returned. */
export const loadOrderForReturn = (guid: string, options?: CallOptions) =>
  post(
    'bring_posorder_data_for_return',
    { searchtext: guid, facility_row_id: storeId() },
    envelope(orderDetail),
    options,
  );

/** The same for the local bill, which has an operation of its own. */
export const loadBillForReturn = (guid: string) => get('get_posorder_data_for_return', guid, envelope(orderDetail));
