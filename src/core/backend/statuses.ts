import type { PickerSource } from '@/core/lists/PickerListScreen';
import { post } from './legacy/requests';
import { bareRows } from './legacy/responses';

/** A status of a task, ticket or document, as the backend's status operations answer it. */
export type Status = { status_id: number; status_name: string };

/** Where a record may go from its present status; an empty list where it stays. */
export const loadNextStatuses = (voucherType: number, statusId: number, recordId: number) =>
  post('BringStatusByCurrentStatusId', {
    voucher_type: voucherType,
    item_row_id: statusId,
    voucher_row_id: recordId,
  }).then(bareRows<Status>);

type RecordParams = { currentStatusId?: number; voucherId?: number };

/** The same for a picker list: `'Ticket Status': nextStatuses(QOVStringConsts.ticket)`. */
export const nextStatuses =
  (voucherType: number) =>
  ({ currentStatusId = 0, voucherId = 0 }: RecordParams): PickerSource => ({
    label: 'status_name',
    loadAll: () => loadNextStatuses(voucherType, currentStatusId, voucherId),
  });
