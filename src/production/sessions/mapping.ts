import { post } from '@/core/backend/requests';
import { listUnder } from '@/core/backend/responses';
import * as s from '@/core/values/shape';
import { productionOrderType } from '../orderContext';

/** Ties a worker or a machine to an order. */
const mapping = s.record({ row_id: s.number, running_session_guid: s.text });
type Mapping = s.Of<typeof mapping>;

type OrderGuid = string | number;

/** The operation takes the worker's or machine's id in `status_message`. */
export const loadMappings = ({ operation, id, guid }: { operation: string; id: unknown; guid: OrderGuid }) =>
  post(
    operation,
    { voucher_type: productionOrderType, status_message: id, guid, page_number: 1, page_limit: 1 },
    listUnder('data', mapping),
  );

const startForm = {
  date: { label: 'Start Date', sentAs: 'from_date' },
  quantity: { label: 'Session start qty', sentAs: 'capacity_assigned_order' },
  kind: 'start',
} as const;

const endForm = {
  date: { label: 'End Date', sentAs: 'end_date' },
  quantity: { label: 'Session complete qty', sentAs: 'capacity_used' },
  kind: 'end',
} as const;

export const formOf = ({ running_session_guid }: Mapping) => (running_session_guid ? endForm : startForm);

/** One date serves both forms; each has its own quantity. */
export type Entries = { date?: Date; start?: string; end?: string };

export function resourceSessionBody(guid_id: OrderGuid, row: Mapping, entries: Entries) {
  const { date, quantity, kind } = formOf(row);
  return {
    voucher_type: productionOrderType,
    guid_id,
    row_id: row.row_id,
    [date.sentAs]: entries.date?.toISOString() ?? '',
    [quantity.sentAs]: entries[kind] ?? 0,
  };
}
