import { wholeSource } from '@/core/lists/pickerSources';
import { get, post } from './requests';
import { bareList } from './responses';
import * as s from './shape';

/** A status of a task, ticket or document, as the status operations return it. */
export const statusFields = { status_id: s.number, status_name: s.text };
export type Status = s.Of<typeof statusFields>;

/** All statuses of a kind of record. */
export const loadStatuses = (voucherType: string | number) =>
  get('GetStatusByVoucherType', voucherType, bareList(statusFields));

/** The statuses that a record may move to. An empty list means none; a failure says nothing about that. */
export const loadNextStatuses = (voucherType: number, statusId: number, recordId: number) =>
  post(
    'BringStatusByCurrentStatusId',
    { voucher_type: voucherType, item_row_id: statusId, voucher_row_id: recordId },
    bareList(statusFields),
  );

/** The same as a picker's source: `'Ticket Status': nextStatuses(QOVStringConsts.ticket)`. */
export const nextStatuses =
  (voucherType: number) =>
  ({ currentStatusId = 0, voucherId = 0 }: { currentStatusId?: number; voucherId?: number }) =>
    wholeSource(() => loadNextStatuses(voucherType, currentStatusId, voucherId), {
      id: 'status_id',
      label: 'status_name',
    });
