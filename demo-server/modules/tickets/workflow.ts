import type { TicketView } from '../../../src/core/navigation/routeTypes';
import type { User } from '../organisation/data';
import type { Ticket, TicketStatus } from './types';

/** The statuses that may follow each status. A resolved ticket has none: only its requester closes it. */
const workflows: Record<TicketView, Partial<Record<TicketStatus, TicketStatus[]>>> = {
  ticket: {
    Pending: ['WorkInProgress', 'Materials_Request', 'Visit_Scheduled'],
    Visit_Scheduled: ['Materials_Request', 'WorkInProgress'],
    Materials_Request: ['Material_Dispatched'],
    Material_Dispatched: ['WorkInProgress'],
    WorkInProgress: ['Closed'],
    Onhold: ['WorkInProgress'],
    Resolved: [],
    Closed: [],
  },
  stationary: {
    Pending: ['Stationary_Approved'],
    Stationary_Approved: ['Stationary_Dispatched'],
    Stationary_Dispatched: ['Closed'],
    Closed: [],
  },
  jobwork: { WorkInProgress: ['Closed'], Closed: [] },
};

/** The statuses that a view's tickets go through, starting with that of a new one. */
export const statusesOf = (view: TicketView) => Object.keys(workflows[view]) as [TicketStatus, ...TicketStatus[]];

export const nextStatusesOf = ({ view, status }: Ticket) => workflows[view][status] ?? [];

export const isAssignedTo = ({ assignee }: Ticket, user: User) =>
  'user' in assignee ? assignee.user === user : assignee.group.row_id === user.department_id;
