/*
 * Answers the requests for store orders and returns: lists, single documents and their PDFs. Each
 * operation finds its documents in the ledger, refuses if a requested one isn't there, and leaves
 * the shape of the answer to the response and invoice builders. Orders and returns share one list
 * path, which works because a return leads back to its order for the store and the customer.
 */
import { byGuid, paged, periodOf, searched } from '../../../server/lists';
import type { BackendRequest, Operations } from '../../../server/request';
import { refuse } from '../../../server/responses';
import { ledgerOf } from './data';
import { orderPdf, returnPdf } from './invoices';
import type { PosOrder, PosReturn } from './ledger';
import { listRow, orderDetail, orderOf, returnDetail } from './responses';

/** The store's documents, newest first. The request's `voucher_status` is a ticket status, and filters nothing. */
function documentPage(request: BackendRequest, documents: (PosOrder | PosReturn)[]) {
  const storeId = request.number('facility_row_id') || refuse('Select a store first');
  const isInPeriod = periodOf(request);
  // A return counts for the store of its order, but for the period by its own creation date.
  const ofStore = documents.filter((one) => orderOf(one).store.row_id === storeId && isInPeriod(one.createdAt));
  // The search term arrives as `searchtext` and is handed on as `search_text`. `reverse` works in
  // place, which is harmless to the ledger because `filter` has just made a new array.
  const found = searched(request.with({ search_text: request.text('searchtext') }), ofStore.reverse(), (one) => {
    // For a return, `number` is that of its order, so a return is found by either number.
    const { number, customer } = orderOf(one);
    return [one.number, number, customer.name, customer.phone];
  });
  const { Data, total_count } = paged(request, found);
  return { pos_orders: Data.map(listRow), Total: total_count };
}

/** The PDF operations add "/1" to the guid. */
const guidOf = ({ parameter }: BackendRequest) => parameter.replace(/\/1$/, '');

/**
 * The guid normally comes from the request's parameter. A caller whose request carries it
 * elsewhere passes it as the second argument.
 */
const requestedOrder = (request: BackendRequest, guid = guidOf(request)) =>
  byGuid(ledgerOf(request).orders, guid) ?? refuse('There is no such order');

const requestedReturn = (request: BackendRequest) =>
  byGuid(ledgerOf(request).returns, guidOf(request)) ?? refuse('There is no such return');

export const orderOperations: Operations = {
  bring_pos_orders_list: (request) =>
    documentPage(
      request,
      ledgerOf(request).orders.filter(({ status }) => status === request.number('statusid')),
    ),
  bring_pos_returns_list: (request) => documentPage(request, ledgerOf(request).returns),
  bring_posorder_data_for_return(request) {
    const order = requestedOrder(request, request.text('searchtext'));
    // This lookup starts from a typed term rather than from a store's own list, so the order may
    // turn out to be another store's.
    if (order.store.row_id !== request.number('facility_row_id')) refuse('The order belongs to another store');
    return orderDetail(order);
  },
  get_posorder_data_for_return(request) {
    const order = requestedOrder(request);
    const { row_id } = order.store;
    // The goods come back to the store that sold them, so its id stands for both origin and
    // destination.
    return { ...orderDetail(order), primary_origin_warehouse_id: row_id, primary_destination_warehouse_id: row_id };
  },
  get_posorder_data_for_web: (request) => orderDetail(requestedOrder(request)),
  get_posreturn_data: (request) => returnDetail(requestedReturn(request)),
  get_posorder_data_pdf: (request) => orderPdf(requestedOrder(request)),
  get_posreturn_data_pdf: (request) => returnPdf(requestedReturn(request)),
};
