import { get, post } from '@/core/backend/requests';
import { bareList } from '@/core/backend/responses';
import { isSuccess, success } from '@/core/backend/result';
import { wholeSource } from '@/core/lists/pickerSources';
import type { Choice } from '@/core/values/choice';
import * as s from '@/core/values/shape';
import type { StatusChange } from './StatusHistory';

/** A status of a task, ticket or document, as the status operations return it. */
export const statusFields = { status_id: s.number, status_name: s.text };
export type Status = s.Of<typeof statusFields>;

export const asChoice = ({ status_id, status_name }: Status): Choice => ({ id: status_id, name: status_name });

/** All statuses of a kind of record. */
export const loadStatuses = (voucherType: string | number) =>
  get('GetStatusByVoucherType', voucherType, bareList(statusFields));

/** The statuses that a record may move to. A refusal means none; only a lost response says nothing about that. */
export async function loadNextStatuses(voucherType: number, statusId: number, recordId: number) {
  const body = { voucher_type: voucherType, item_row_id: statusId, voucher_row_id: recordId };
  const result = await post('BringStatusByCurrentStatusId', body, bareList(statusFields));
  return isSuccess(result) || result.cause === 'lost' ? result : success<Status[]>([]);
}

/** The same as a picker's source: `'Ticket Status': nextStatuses(QOVStringConsts.ticket)`. */
export const nextStatuses =
  (voucherType: number) =>
  ({ currentStatusId = 0, voucherId = 0 }: { currentStatusId?: number; voucherId?: number }) =>
    wholeSource(() => loadNextStatuses(voucherType, currentStatusId, voucherId), {
      id: 'status_id',
      label: 'status_name',
    });

/** The history of a ticket or a visit. An entry's `ticket_id` is its status, and `ticket_subject` its comment. */
export const timeline = s.list({
  ticket_id: s.number,
  ticket_subject: s.text,
  status_updated_by: s.text,
  ticket_date: s.text,
});

export const statusChanges = (entries: s.Of<typeof timeline>, nameOf: (statusId: number) => string): StatusChange[] =>
  entries.map((entry) => ({
    status: nameOf(entry.ticket_id),
    changedBy: entry.status_updated_by,
    changedOn: entry.ticket_date,
    comment: entry.ticket_subject,
  }));
