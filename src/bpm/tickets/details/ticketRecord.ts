import { get } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { isSuccess, success } from '@/core/backend/result';
import { QOVStringConsts } from '@/core/constants/enums';
import type { TicketView } from '@/core/navigation/routeTypes';
import { loadNextStatuses, timeline } from '@/core/statuses/statuses';
import * as s from '@/core/values/shape';

const exactlyTrue: s.Shape<boolean> = (value) => value === true;

export const ticketRecord = s.record({
  row_id: s.number,
  ticket_number: s.text,
  ticket_name: s.text,
  created_date: s.text,
  created_by: s.text,
  requester_row_id: s.number,
  contact_mail: s.text,
  timeline,
  updatedetails: {
    status_id: s.number,
    status_on_raised: s.number,
    assign_to_type: s.number,
    assign_to: s.number,
    assigned_to_username: s.text,
    is_from_assigned_group: s.boolean,
    primary_assign_type: s.number,
    priority_id: s.number,
    ticket_priority_name: s.text,
    type_id: s.number,
    ticket_type_name: s.text,
    /** Goes back as it came, null or missing included. */
    target_date: s.unknown,
    raised_by_username: s.text,
    the_facility_name: s.text,
    the_facility_code: s.text,
    is_effects_customer: exactlyTrue,
    ticket_description: s.text,
    required_signature: exactlyTrue,
    signature_in_status: s.number,
    signature_to_be_done_by: s.number,
    signature_url: s.text,
    raise_sto: s.boolean,
    allow_assignee_change_in_statuses: s.text,
  },
});

export type TicketRecord = s.Of<typeof ticketRecord>;

type TicketRef = {
  guid: string;
  /** Missing for a ticket that is none of the three kinds. */
  view?: TicketView | '';
};

/** A ticket as the details screen and its panels work on it. */
export type Ticket = TicketRecord &
  TicketRef & {
    /** Undefined when their request failed: the ticket can be read, but not moved or closed. */
    hasNextStatuses: boolean | undefined;
  };

export const loadRecord = (guid: string) => get('get_crm_ticket_info_by_guid', guid, envelope(ticketRecord));

export async function loadTicket({ guid, view }: TicketRef) {
  const result = await loadRecord(guid);
  if (!isSuccess(result)) return result;
  const record = result.Response;
  // Job cards are checked under their own type, although their status picker lists those of tickets.
  const type = view === 'jobwork' ? QOVStringConsts.JobCard : QOVStringConsts.ticket;
  const next = await loadNextStatuses(type, record.updatedetails.status_id, record.row_id);
  const hasNextStatuses = isSuccess(next) ? next.Response.length > 0 : undefined;
  return success<Ticket>({ ...record, guid, view, hasNextStatuses });
}
