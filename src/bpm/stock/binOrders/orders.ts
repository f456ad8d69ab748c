import { get } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { perform } from '@/core/backend/write';
import { EnumTypes } from '@/core/constants/enums';
import { DataConstants } from '@/core/constants/lists';
import { GetCorrespondingName } from '@/core/values/lookups';
import * as s from '@/core/values/shape';
import { withCode } from '@/core/values/withCode';
import type { BadgeProps, Tone } from '@/core/widgets/Badge';

const { Open, Accepted, Partially_picked, Pickup_Completed, Closed, Cancelled } = EnumTypes.BIN_ORDER_STATUS;

const summary = {
  guid_id: s.text,
  orderId: s.text,
  order_recieved_on: s.text,
  customerName: s.text,
  order_status_id: s.number,
};

export const orderRow = s.record({ ...summary, facility_name: s.text });
export type OrderListRow = s.Of<typeof orderRow>;

const orderItem = s.record({
  item_id: s.text,
  bin_id: s.text,
  order_quantity: s.number,
  picked_quantity: s.number,
  item_description: s.text,
  /** Colour and size. */
  diff1: s.text,
  diff2: s.text,
  image_url: s.text,
});
export type ExternalOrderItem = s.Of<typeof orderItem>;

const historyEntry = s.record({
  order_status_id: s.number,
  note: s.text,
  updated_by_user: s.text,
  created_on_utc: s.text,
});
export type ExternalOrderHistoryEntry = s.Of<typeof historyEntry>;

const order = s.record({ ...summary, storeId: s.text, order_items: s.list(orderItem), history: s.list(historyEntry) });
export type ExternalOrderRecord = s.Of<typeof order>;

export const loadOrder = (guid: string) => get('get_external_order_details', guid, envelope(order));

const tones: Record<number, Tone> = {
  [Open]: 'warning',
  [Accepted]: 'brand',
  [Partially_picked]: 'brand',
  [Pickup_Completed]: 'good',
  [Cancelled]: 'danger',
};

export const statusPill = (status: number): BadgeProps => ({
  text: GetCorrespondingName(DataConstants.BinOrderStatusData, status),
  tone: tones[status],
});

const rowActions = [
  { title: 'Accept', isOffered: (status: number) => status === Open },
  { title: 'Cancel', isOffered: (status: number) => status === Accepted },
  { title: 'Start Pick', isOffered: (status: number) => status !== Open && status !== Cancelled },
] as const;

export const actionsFor = (status: number) =>
  rowActions.filter(({ isOffered }) => isOffered(status)).map(({ title }) => title);

type OrderSummary = Pick<OrderListRow, keyof typeof summary>;

export const acceptOrder = ({ guid_id }: OrderSummary) =>
  perform(
    'accept_external_order',
    { guid_id },
    { sets: guid_id, done: 'Accepted Successfully!!', failed: (message) => `${message}Failed to accept!!` },
  );

/** The new status goes in `voucher_type`. */
const statusChange = (verb: string, status: number, done: string, failed: string) => (order: OrderSummary) =>
  perform(
    'change_external_order_status',
    { guid_id: order.guid_id, voucher_type: status },
    {
      sets: order.guid_id,
      confirm: { title: 'Are you sure?', message: `${verb} the order ${withCode(order.orderId, order.customerName)}?` },
      done,
      failed: (message) => message + failed,
    },
  );

export const cancelOrder = statusChange('Cancel', Cancelled, 'Cancelled Successfully!!', 'Failed to cancel!!');
export const closeOrder = statusChange('Close', Closed, 'Status changed successfully!!', 'Failed to change status!!');
