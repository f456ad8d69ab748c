/*
 * Answers list and dashboard requests from a tenant's warehouse documents, without changing them.
 * The operations share one filter, documentsIn, which takes the documents of a type and keeps
 * those of the request's period, status and payment state. The payment state isn't stored but
 * worked out from status, creation time and terms at each request, so an order can turn overdue
 * without being touched. Lists then turn the documents into rows, sort them and page them, while
 * dashboards only count.
 */
import dayjs from 'dayjs';
import { EnumTypes } from '../../../src/core/constants/enums';
import { sumOf } from '../../server/amounts';
import { periodOf, searchedPage } from '../../server/lists';
import type { TenantScope } from '../../server/module';
import type { BackendRequest, Operation, Operations } from '../../server/request';
import { documentAmounts } from './amounts';
import { type WarehouseDocument, warehouseOf } from './data';
import { partiesOf } from './headers';

const { VOUCHER_TYPE, VOUCHER_STATUS_TYPE: statuses } = EnumTypes;

/**
 * The states start at 1 because documentsIn takes 0 as "any state".
 */
const payments = { pending: 1, completed: 2, overdue: 3 };

/** An order is paid once it is completed. Until then it is due within its terms, which count in tens of days. */
function paymentOf({ header, createdAt }: WarehouseDocument) {
  if (header.voucher_status === statuses.Completed) return payments.completed;
  // Terms that are missing, zero or not a number count as 1, which gives 10 days. Terms of 2 make
  // an order of 1 March due on 21 March, and since whole days are compared, it is overdue from 22
  // March.
  const due = dayjs(createdAt).add(10 * (Number(header.payment_terms) || 1), 'day');
  return dayjs().isAfter(due, 'day') ? payments.overdue : payments.pending;
}

/** The documents of the request's period. A status or payment state of 0 matches all. */
function documentsIn(request: BackendRequest, type: number, status: number, payment = 0) {
  const isInPeriod = periodOf(request);
  return warehouseOf(request)
    .ofType(type)
    .filter(
      (document) =>
        isInPeriod(document.createdAt) &&
        (!status || document.header.voucher_status === status) &&
        (!payment || paymentOf(document) === payment),
    );
}

/**
 * The quantity is what was ordered, not what was scanned. Parties that the document lacks become
 * null, as does the image of a document without lines.
 */
export function listRow(scope: TenantScope, document: WarehouseDocument) {
  const { header, lines } = document;
  const { partner, secondaryPartner, origin, destination } = partiesOf(scope, document);
  return {
    guid_id: header.guid_id,
    row_id: header.row_id,
    number: header.voucher_number,
    voucher_type: header.voucher_type,
    voucher_status: header.voucher_status,
    voucher_reference_type: header.voucher_reference_type,
    created_date: document.createdAt,
    total_items: lines.length,
    quantity: sumOf(lines, (line) => line.ordered),
    total: documentAmounts(document).net,
    image_url: lines[0]?.sku.image ?? null,
    primary_partner: partner?.name ?? null,
    secondary_partner: secondaryPartner?.name ?? null,
    from_facility: origin?.name ?? null,
    to_facility: destination?.name ?? null,
    created_by: document.createdBy,
  };
}

/** Newest first. */
export const documentList: Operation = (request) => {
  // Creation times are compared as text, so their format must sort in time order. Rows of the same
  // time fall back to the higher row_id first.
  const rows = documentsIn(request, request.voucherType, request.number('voucher_status'), request.number('payment'))
    .map((document) => listRow(request, document))
    .sort((a, b) => b.created_date.localeCompare(a.created_date) || b.row_id - a.row_id);
  return searchedPage(request, rows, (row) => [row.number, row.primary_partner, row.secondary_partner]);
};

/**
 * Without a payment argument, the default of 0 in documentsIn applies and orders of any payment
 * state count.
 */
const orders = (request: BackendRequest, status: number, payment?: number) =>
  documentsIn(request, VOUCHER_TYPE.voucher_purchase_order, status, payment);

const returns = (request: BackendRequest, status: number) => documentsIn(request, VOUCHER_TYPE.voucher_rtv, status);

export const dashboardOperations: Operations = {
  BringCustomerPODashBoardData(request) {
    const today = dayjs().startOf('day');
    // Counting from the start of today gives an order that expires today 0 days left at any hour,
    // so it is still expiring, and one of yesterday -1, so it has expired. A date that can't be
    // parsed gives NaN and falls in neither count.
    const daysLeft = orders(request, statuses.Pending).map(({ header }) =>
      dayjs(String(header.voucher_expiry_date)).diff(today, 'day'),
    );
    return {
      ApprovedOrders: orders(request, statuses.Approved).length,
      FuilFilledOrders: orders(request, statuses['Open to fulfill']).length,
      CompletedOrders: orders(request, statuses.Completed).length,
      PickedOrders: orders(request, statuses.Picked).length,
      PackedOrders: orders(request, statuses.Packed).length,
      CancelledOrders: orders(request, statuses.Cancelled).length,
      ExiperyOrdes: daysLeft.filter((days) => days >= 0 && days <= 10).length,
      ExpiredOrders: daysLeft.filter((days) => days < 0).length,
    };
  },
  BringCustomerReturnDashboardData: (request) => ({
    PendingApprovalOrders: returns(request, statuses.SendForApproval).length,
    ApprovedOrders: returns(request, statuses.Approved).length,
    CompletedOrders: returns(request, statuses.Completed).length,
    RejectedOrders: returns(request, statuses.Rejected).length,
  }),
  // Pending orders are either pending or overdue in payment, so PendingPayments and SLABreach add
  // up to the pending orders of the period.
  BringCustomerPaymentDashboardData: (request) => ({
    PendingPayments: orders(request, statuses.Pending, payments.pending).length,
    TotalPayments: orders(request, statuses.Completed, payments.completed).length,
    SLABreach: orders(request, statuses.Pending, payments.overdue).length,
  }),
};
