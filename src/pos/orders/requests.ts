import { post } from '@/core/backend/requests';
import { envelope, pageOf } from '@/core/backend/responses';
import type { PageRequest } from '@/core/lists/usePagedList';
import { GetGlobalPOSVariables } from '@/core/session/variables';
import { orderDetail, orderRow } from './records';

const storeLists = {
  order: { operation: 'bring_pos_orders_list', statusid: 1 },
  return: { operation: 'bring_pos_returns_list', statusid: 1 },
  holdBill: { operation: 'bring_pos_orders_list', statusid: 2 },
} as const;

/** Undefined while no store is chosen, which leaves the key out of the body. */
const storeId = () => GetGlobalPOSVariables().POSStoreData.row_id || undefined;

/** One page of the chosen store's orders, returns or held bills. */
export function loadStoreDocuments(flag: keyof typeof storeLists, { page, search, size }: PageRequest, filter = {}) {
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

/** An order with the quantities that can still be returned. */
export const loadOrderForReturn = (guid: string) =>
  post('bring_posorder_data_for_return', { searchtext: guid, facility_row_id: storeId() }, envelope(orderDetail));
