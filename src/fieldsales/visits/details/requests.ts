import { post } from '@/core/backend/requests';
import { envelope, listUnder } from '@/core/backend/responses';
import { perform } from '@/core/backend/write';
import * as s from '@/core/values/shape';

export const visitLinkItem = s.record({
  order_number: s.text,
  order_date: s.text,
  order_guid: s.text,
  order_row_id: s.number,
  order_status: s.text,
  status_id: s.number,
  status_name: s.text,
  partner_name: s.text,
  facility_name: s.text,
  quantity: s.number,
  price: s.number,
  total_items: s.number,
  delivery_location: s.text,
  date1: s.text,
  purpose_type: s.number,
  purpose_id: s.number,
  purpose_note: s.text,
  payment: s.number,
  expiry_date: s.text,
});

const visitLinkSection = s.record({ common_name: s.text, Data: s.list(visitLinkItem) });

/** Orders, next visits and tasks share this row, and all use the `order_*` fields for their identity. */
export type VisitLinkItem = s.Of<typeof visitLinkItem>;
export type VisitLinkSection = s.Of<typeof visitLinkSection>;

export const loadLinks = (guid: string) =>
  post(
    'bring_user_field_visit_map_list_all',
    { page_number: 1, page_limit: 100, search_text: '', guid },
    listUnder('Data', visitLinkSection),
  );

const visitProcessType = 13;

export const loadProcesses = () =>
  post(
    'bpm_process_list_by_type',
    { type_id: visitProcessType },
    listUnder('Data', { row_id: s.number, name: s.text }),
  );

export const createTask = (guid: string, processId: number) =>
  perform(
    'bring_user_field_vist_task_insert',
    { row_id: processId, guid_id: guid },
    { read: envelope({ row_id: s.number }) },
  );

/** The backend takes the new status in `api_status_id`. */
export const changeStatus = (guid: string, statusId: number) =>
  perform(
    'user_attendance_field_visit_status_change',
    { api_status_id: statusId, guid_id: guid, voucher_type: 1 },
    { sets: guid },
  );
