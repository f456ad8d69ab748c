import { EnumTypes } from '@/core/constants/enums';
import type { Choice } from '@/core/values/choice';
import { readDate } from '@/core/values/dates';
import * as s from '@/core/values/shape';
import { assignTo } from '../assignTypes';
import type { Ticket, TicketRecord } from './ticketRecord';

const { Closed, Visit_Scheduled } = EnumTypes.TICKET_STATUS;

/** The backend has no field for the rating: it follows this mark at the end of the closing comment. */
const ratingMark = '#rating#';

/** What the next update sends. */
export type Draft = {
  status: number;
  comment: string;
  /** 0 to 5. */
  rating: number;
  priority: Choice;
  assignType: number;
  groupAssignType: number;
  assignee: Choice;
  pickedDate?: Date;
  /** The URL of the signature that the ticket has, or ''. */
  savedSignature: string;
  /** The URL of one that has been uploaded, but isn't on the ticket yet. */
  newSignature: string;
};

/** The ticket's own values, overlaid with the user's edits. */
export function draftOf(ticket: TicketRecord, edits: Partial<Draft> = {}): Draft {
  const details = ticket.updatedetails;
  return {
    status: details.status_id,
    comment: '',
    rating: storedRating(ticket),
    priority: { id: details.priority_id, name: details.ticket_priority_name },
    assignType: details.assign_to_type,
    groupAssignType: details.primary_assign_type,
    assignee: { id: details.assign_to, name: details.assigned_to_username || 'multiple' },
    savedSignature: details.signature_url,
    newSignature: '',
    ...edits,
  };
}

/** The edits that outlast an update: the rating and the signature may be meant for a later one. */
export const lastingEdits = ({ rating, savedSignature, newSignature }: Partial<Draft>): Partial<Draft> => ({
  ...(rating && { rating }),
  ...(savedSignature && { savedSignature }),
  ...(newSignature && { newSignature }),
});

/** The last rating that was given in the current status, or 0. */
function storedRating({ timeline, updatedetails }: TicketRecord) {
  const ratings = timeline
    .filter((entry) => entry.ticket_id === updatedetails.status_id)
    .map((entry) => Number(entry.ticket_subject.split(ratingMark).at(-1)));
  return ratings.findLast((rating) => Number.isInteger(rating) && rating >= 1 && rating <= 5) ?? 0;
}

export function targetDateOf({ updatedetails }: TicketRecord, { pickedDate }: Partial<Draft> = {}) {
  const date = readDate(pickedDate ?? s.text(updatedetails.target_date));
  return date.isValid() ? date.toDate() : undefined;
}

export const isVisit = (draft: Draft) => draft.status === Visit_Scheduled;

/** A visit needs an assignee and a target date. */
export const missingForVisit = (ticket: TicketRecord, draft: Draft) => ({
  assignee: isVisit(draft) && draft.assignee.id <= 0,
  targetDate: isVisit(draft) && !targetDateOf(ticket, draft),
});

/** How often the history has an update, which tells after a lost response whether it was saved. */
export const timesSaved = ({ timeline }: TicketRecord, { updatedetails }: ReturnType<typeof updateBody>) =>
  timeline.filter(
    (entry) => entry.ticket_id === updatedetails.status_id && entry.ticket_subject === updatedetails.description,
  ).length;

export const updateBody = ({ guid, updatedetails: details }: Ticket, draft: Draft) => ({
  guid_id: guid,
  updatedetails: {
    description: draft.status === Closed ? `${draft.comment}${ratingMark}${draft.rating}` : draft.comment,
    status_id: draft.status,
    priority_id: draft.priority.id,
    type_id: details.type_id,
    assign_to_type: draft.assignType,
    assign_to: draft.assignee.id,
    new_user_assigned: draft.assignee.id !== details.assign_to,
    primary_assign_type: draft.assignType === assignTo.userGroup ? draft.groupAssignType : 0,
    target_date: draft.pickedDate?.toISOString() ?? details.target_date,
  },
});
