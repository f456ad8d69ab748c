/*
 * Shows one ticket in full, applies updates to it and takes its signature. An update passes its
 * checks first, on status, signature and assignee, and only then changes the ticket, so a refused
 * one leaves no trace. `workflowState` describes the current state to the client. It shares
 * `needsSignature` with the update, so the signature that is announced is also the one that is
 * enforced.
 */
import dayjs from 'dayjs';
import { EnumTypes } from '../../../src/core/constants/enums';
import { byId } from '../../server/lists';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { timeStamp } from '../../server/time';
import { organisationOf, type User } from '../organisation/data';
import { isVisit, updateVisitStatus } from '../visits';
import { ticketByGuid } from './data';
import { priorities } from './groups';
import { dispatchMaterials } from './materials';
import type { Ticket, TicketStatus } from './types';
import { isAssignedTo, nextStatusesOf } from './workflow';

const { TICKET_STATUS } = EnumTypes;

/** A move to one of these may hand the ticket to someone else. */
const reassigningStatuses: TicketStatus[] = ['Visit_Scheduled', 'Materials_Request', 'WorkInProgress'];

export const detailOperations: Operations = {
  // The contact address is the customer's, or the requester's if there is no customer or their
  // address is empty.
  get_crm_ticket_info_by_guid(request) {
    const ticket = ticketByGuid(request, request.parameter);
    return {
      row_id: ticket.row_id,
      ticket_number: ticket.number,
      ticket_name: ticket.title,
      created_date: ticket.created,
      created_by: ticket.user.name,
      requester_row_id: ticket.user.row_id,
      contact_mail: ticket.customer?.email || ticket.user.email,
      timeline: ticket.timeline.map(({ status, comment, user, created }) => ({
        ticket_id: TICKET_STATUS[status],
        ticket_subject: comment,
        status_updated_by: user.name,
        ticket_date: created,
      })),
      updatedetails: workflowState(ticket, request.user),
    };
  },

  update_crm_ticket_status(request) {
    // Visits are updated through the same operation. They have to branch off before the lookup
    // below, which refuses a guid that belongs to no ticket.
    if (isVisit(request)) return updateVisitStatus(request);
    const ticket = ticketByGuid(request, request.text('guid_id'));
    const update = request.nested('updatedetails');
    // The number sent is looked for only among the allowed statuses, so an unknown status and a
    // forbidden one are refused alike.
    const status =
      allowedStatuses(ticket, request.user).find((name) => TICKET_STATUS[name] === update.number('status_id')) ??
      refuse(`The ticket can't move to that status from ${ticket.status}`);
    // False for a mere comment. Without this distinction, a comment on a dispatched ticket would
    // dispatch its materials again.
    const isMove = status !== ticket.status;
    // Has to run before the status is changed, because `needsSignature` looks at the status the
    // ticket is leaving: from 'WorkInProgress' a signer must have signed, from 'Resolved' not.
    if (isMove && status === 'Closed' && needsSignature(ticket) && !ticket.signatureUrl) {
      refuse(`${ticket.signer?.name} has to sign before the ticket is closed`);
    }
    const target = update.text('target_date');

    // `assigneeOf` can still refuse, so it comes before the other changes. The ticket is untouched
    // if it does.
    ticket.assignee = assigneeOf(update);
    ticket.status = status;
    // The update replaces the priority and target date instead of merging them: without a target
    // date, the earlier one is removed.
    ticket.priority = byId(priorities, update.number('priority_id'));
    ticket.targetDate = target ? timeStamp(dayjs(target)) : undefined;
    ticket.timeline.push({ status, comment: update.text('description'), user: request.user, created: timeStamp() });
    if (isMove && (status === 'Material_Dispatched' || status === 'Stationary_Dispatched')) dispatchMaterials(ticket);
    return {};
  },

  save_signature_for_ticket(request) {
    const ticket = ticketByGuid(request, request.text('ticket_guid'));
    // A ticket without a signer is refused for everyone, since undefined never equals the user.
    if (ticket.signer !== request.user) refuse('Someone else has to sign this ticket');
    // An empty address is refused before the assignment, so an earlier signature stays in place.
    ticket.signatureUrl = request.text('image_url') || refuse('The signature has no address');
    return {};
  },
};

/** Work that was done on site is signed off. A ticket that was resolved without it is just closed. */
const needsSignature = ({ signer, status }: Ticket) => signer !== undefined && status !== 'Resolved';

/** A comment keeps the status, and a requester may close a ticket that can't move on. */
function allowedStatuses(ticket: Ticket, user: User): TicketStatus[] {
  // When there is no next status, the requester can comment or close, and anyone else can only
  // comment. While there are next statuses, being the requester makes no difference.
  const next = nextStatusesOf(ticket);
  return next.length === 0 && ticket.user === user ? [ticket.status, 'Closed'] : [ticket.status, ...next];
}

/**
 * Type 1 means a user, and any other number is taken as a group, whose id is that of a department.
 * An id that isn't found is refused, so a ticket always has an assignee.
 */
function assigneeOf(update: BackendRequest): Ticket['assignee'] {
  const { users, departments } = organisationOf(update);
  const id = update.number('assign_to');
  if (update.number('assign_to_type') === 1) return { user: byId(users, id) ?? refuse('Choose a user to assign to') };
  return {
    group: byId(departments, id) ?? refuse('Choose a user group to assign to'),
    isIndependent: update.number('primary_assign_type') === 1,
  };
}

/**
 * Expects at least one entry in the timeline, as the first one tells the status in which the
 * ticket was raised. Missing priority, type and signer are sent as id 0, and the statuses that
 * allow a new assignee as one text of ids with commas.
 */
function workflowState(ticket: Ticket, user: User) {
  const { assignee } = ticket;
  // An assignee is either a user or a group. Testing for the key tells them apart and lets the
  // type checker narrow the later branches.
  const isGroup = 'group' in assignee;
  return {
    status_id: TICKET_STATUS[ticket.status],
    status_on_raised: TICKET_STATUS[ticket.timeline[0].status],
    assign_to_type: isGroup ? 2 : 1,
    assign_to: isGroup ? assignee.group.row_id : assignee.user.row_id,
    assigned_to_username: isGroup ? null : assignee.user.name,
    is_from_assigned_group: isGroup && isAssignedTo(ticket, user),
    primary_assign_type: isGroup && assignee.isIndependent ? 1 : 0,
    priority_id: ticket.priority?.row_id ?? 0,
    ticket_priority_name: ticket.priority?.name ?? null,
    type_id: ticket.type?.row_id ?? 0,
    ticket_type_name: ticket.type?.name ?? null,
    target_date: ticket.targetDate ?? null,
    raised_by_username: ticket.customer?.name ?? null,
    the_facility_name: ticket.store.name,
    the_facility_code: ticket.store.code,
    is_effects_customer: ticket.affectsCustomer,
    ticket_description: ticket.description,
    required_signature: needsSignature(ticket),
    signature_in_status: TICKET_STATUS.Closed,
    signature_to_be_done_by: ticket.signer?.row_id ?? 0,
    signature_url: ticket.signatureUrl,
    raise_sto: ticket.view === 'stationary',
    allow_assignee_change_in_statuses: reassigningStatuses.map((name) => TICKET_STATUS[name]).join(','),
  };
}
