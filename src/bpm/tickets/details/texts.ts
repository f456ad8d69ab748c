import { statusChanges } from '@/core/statuses/statuses';
import { formatDateTimeF } from '@/core/values/dates';
import { GetCorrespondingName } from '@/core/values/lookups';
import * as s from '@/core/values/shape';
import type { BadgeProps } from '@/core/widgets/Badge';
import { assignTypes } from '../assignTypes';
import { statusName, statusTone } from '../statuses';
import type { Ticket } from './ticketRecord';

type Line<Value = string> = readonly [label: string, value: Value];

export const kindName = (view: Ticket['view']) => (view === 'jobwork' ? 'Job Card' : 'Ticket');

const formatted = (value: unknown, pattern: string) => formatDateTimeF('datetime', s.text(value), pattern);

const present = <Value = string>(lines: (Line<Value> | false)[]) => lines.filter((line) => line !== false);

/** The lines of the header band, below the number. */
export const headerLines = ({ view, created_date, created_by, updatedetails: details }: Ticket) =>
  present<string | BadgeProps>([
    ['Raised on : ', formatted(created_date, 'YYYY/MM/DD HH:mm:ss A')],
    ['Created By : ', created_by],
    view === 'jobwork' && ['Raised By : ', details.raised_by_username],
    ['Status : ', { text: statusName(details.status_id), tone: statusTone(details.status_id) }],
    ['Target Date : ', formatted(details.target_date, 'YYYY/MM/DD hh:mm A') || 'NA'],
  ]);

export function detailLines(ticket: Ticket) {
  const { view, updatedetails: details } = ticket;
  const isMaintenance = view === 'ticket';
  return present([
    ['Status : ', statusName(details.status_id)],
    [`${kindName(view)} No : `, ticket.ticket_number],
    ['Title : ', ticket.ticket_name],
    ['Raised On : ', formatted(ticket.created_date, 'DD/MM/YYYY HH:mm:ss A')],
    ['Created By : ', ticket.created_by],
    view === 'jobwork' && ['Raised By :', details.raised_by_username],
    ['Raised From : ', `${details.the_facility_name}(${details.the_facility_code})`],
    ['Contact Mail : ', ticket.contact_mail],
    isMaintenance && ['Type : ', details.ticket_type_name],
    isMaintenance && ['Priority : ', details.ticket_priority_name],
    ['Assign type : ', GetCorrespondingName(assignTypes, details.assign_to_type)],
    ['Assign to : ', details.assigned_to_username || 'multiple'],
    ['Target date : ', formatted(details.target_date, 'DD/MM/YYYY') || 'NA'],
    isMaintenance && ['Effects Customer : ', details.is_effects_customer ? 'Yes' : 'No'],
    ['Description : ', details.ticket_description],
  ]);
}

export const historyOf = (ticket: Ticket) => statusChanges(ticket.timeline, statusName);
