import { post } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { EnumTypes } from '@/core/constants/enums';
import type { VoucherListRequest } from '@/core/navigation/routeTypes';
import { readDate } from '@/core/values/dates';
import type { PeriodDates } from '@/core/values/periods';
import * as s from '@/core/values/shape';

const { VOUCHER_TYPE, VOUCHER_STATUS_TYPE: status } = EnumTypes;

type OrderTile = {
  name: string;
  /** The response field that holds its count. */
  field: string;
  /** What narrows the list behind it. */
  params: Pick<VoucherListRequest, 'statusId' | 'payment' | 'days' | 'pFlag'>;
};

export type OrderView = { name: string; operation: string; voucherType: number; tiles: readonly OrderTile[] };

const tile = (name: string, field: string, params: OrderTile['params']): OrderTile => ({ name, field, params });

// The misspelt fields are the backend's. Some tiles share a field, and "Pending Approval" lists approved orders.
export const orderViews = {
  purchase: {
    name: 'Purchase',
    operation: 'BringCustomerPODashBoardData',
    voucherType: VOUCHER_TYPE.voucher_purchase_order,
    tiles: [
      tile('Pending Approval', 'ApprovedOrders', { statusId: status.Approved }),
      tile('Open to fulfill', 'FuilFilledOrders', { statusId: status['Open to fulfill'] }),
      tile('Completed', 'CompletedOrders', { statusId: status.Completed }),
      tile('Picked', 'PickedOrders', { statusId: status.Picked }),
      tile('Packed', 'PackedOrders', { statusId: status.Packed }),
      tile('Shipped', 'CompletedOrders', { statusId: status.Completed }),
      tile('Expires in 10 days', 'ExiperyOrdes', { days: 'Last10Days' }),
      tile('Expired', 'ExpiredOrders', { days: 'Expired' }),
      tile('Cancelled', 'CancelledOrders', { statusId: status.Cancelled }),
    ],
  },
  returns: {
    name: 'Returns',
    operation: 'BringCustomerReturnDashboardData',
    voucherType: VOUCHER_TYPE.voucher_rtv,
    tiles: [
      tile('Pending Approval', 'PendingApprovalOrders', { statusId: status.SendForApproval }),
      tile('Approved', 'ApprovedOrders', { statusId: status.Approved }),
      tile('Completed', 'CompletedOrders', { statusId: status.Completed }),
      tile('Rejected', 'RejectedOrders', { statusId: status.Rejected }),
      tile('Cancelled', 'RejectedOrders', { statusId: status.Cancelled }),
    ],
  },
  payments: {
    name: 'Payments',
    operation: 'BringCustomerPaymentDashboardData',
    voucherType: VOUCHER_TYPE.voucher_purchase_order,
    tiles: [
      tile('Pending', 'PendingPayments', { statusId: status.Pending, payment: 1, pFlag: 'PaymentPending' }),
      tile('Completed', 'TotalPayments', { statusId: status.Completed, payment: 2, pFlag: 'PaymentCompleted' }),
      tile('SLA Breached', 'SLABreach', { statusId: status.Pending, payment: 3, pFlag: 'PaymentSLABreached' }),
    ],
  },
} satisfies Record<string, OrderView>;

/** Returns the counts by field. */
export const loadCounts = ({ view, dates }: { view: OrderView; dates: PeriodDates }) =>
  post(view.operation, { start_date: dates.fromDate, end_date: dates.toDate }, envelope(s.dictionary(s.number)));

/** The route parameters of the list behind a tile. */
export const listParams = (
  { voucherType }: OrderView,
  { params }: OrderTile,
  { fromDate, toDate }: PeriodDates,
): VoucherListRequest => ({
  ...params,
  voucherType,
  masterType: 1,
  PType: 'Customer',
  fromDate: params.days === 'Last10Days' ? readDate(fromDate).add(10, 'day').format('YYYY-MM-DD') : fromDate,
  toDate,
});
