import { EnumTypes } from '@/core/constants/enums';
import { DataConstants } from '@/core/constants/lists';
import { logError } from '@/core/log';
import { GetCorrespondingName } from '@/core/values/lookups';
import * as s from '@/core/values/shape';
import type { BadgeProps, Tone } from '@/core/widgets/Badge';

const { Pending, Accepted, Rejected, Dispatched, Received, Cancelled } = EnumTypes.BACK_STORE_SR_STATUS;

/** A row of the general list operation, whose columns are reused for other things than their names say. */
export const stockRequest = s.record({
  row_id: s.number,
  number: s.text,
  created_date: s.text,
  raised_by: s.text,
  /** The requester's user id. */
  parent_row_id: s.number,
  sku_name: s.text,
  the_sku: s.text,
  the_ean: s.text,
  size: s.text,
  color: s.text,
  /** The quantity. */
  value: s.number,
  /** The store. */
  phone: s.text,
  /** The requester's comment. */
  description: s.text,
  image_url: s.text,
  voucher_status: s.number,
  /** The acceptor's name. */
  assigned_to: s.text,
  /** The acceptor's user id. */
  secondary_partner_id: s.number,
  /** The acceptor's comment. */
  ticket_priority: s.text,
  /** When it was accepted. */
  created_date_time: s.text,
  /** The history, as JSON text. */
  secondary_partner: s.text,
});
export type StockRequestRecord = s.Of<typeof stockRequest>;

const historyEntry = s.record({ api_status_id: s.number, Date: s.text, common_name: s.text, status_message: s.text });
export type StockRequestHistoryEntry = s.Of<typeof historyEntry>;

/** Undefined when the history isn't JSON. */
export function historyOf({ secondary_partner }: StockRequestRecord) {
  try {
    return s.list(historyEntry)(JSON.parse(secondary_partner));
  } catch (error) {
    logError(error, 'Stock request history');
    return undefined;
  }
}

const tones: Record<number, Tone> = {
  [Pending]: 'warning',
  [Accepted]: 'brand',
  [Rejected]: 'danger',
  [Dispatched]: 'brand',
  [Received]: 'good',
};

export const statusName = (status: number) => GetCorrespondingName(DataConstants.BackStoreSRStatusData, status);

/** A missing status reads as 0, which only the filter knows, as "All". */
export const statusPill = (status: number): BadgeProps => ({
  text: status ? statusName(status) : '',
  tone: tones[status],
});

type Situation = { status: number; isRequester: boolean; isAcceptor: boolean };

export type Move = { title: string; to: number; danger?: boolean; isOffered: (situation: Situation) => boolean };

const isAcceptorsTurn = ({ status, isAcceptor }: Situation) => status === Accepted && isAcceptor;

const moves: readonly Move[] = [
  { title: 'Accept', to: Accepted, isOffered: ({ status, isRequester }) => status === Pending && !isRequester },
  { title: 'Reject', to: Rejected, danger: true, isOffered: isAcceptorsTurn },
  { title: 'Dispatch', to: Dispatched, isOffered: isAcceptorsTurn },
  { title: 'Received', to: Received, isOffered: ({ status, isRequester }) => status === Dispatched && isRequester },
  {
    title: 'Cancel',
    to: Cancelled,
    danger: true,
    isOffered: ({ status, isRequester }) => status !== Cancelled && status !== Received && isRequester,
  },
];

/** The status changes that the user's role in the request allows. */
export function movesFor(request: StockRequestRecord, userId: number) {
  const situation = {
    status: request.voucher_status,
    isRequester: request.parent_row_id === userId,
    isAcceptor: request.secondary_partner_id === userId,
  };
  return moves.filter(({ isOffered }) => isOffered(situation));
}

export const hasHistory = ({ voucher_status }: StockRequestRecord) => voucher_status !== Pending;
