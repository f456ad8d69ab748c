import { rolesOf } from './roles';
import { type Ticket, ticketRecord } from './ticketRecord';

const me = { UserId: 7 };

/** What makes `me` hold each role. */
const holders = {
  requester: { requester_row_id: 7, assign_to_type: 1, assign_to: 8 },
  assignee: { requester_row_id: 9, assign_to_type: 1, assign_to: 7 },
  outsider: { requester_row_id: 9, assign_to_type: 1, assign_to: 8 },
  nobody: { requester_row_id: 9, assign_to_type: 0, assign_to: 7 },
};

export type Role = keyof typeof holders;

/** A ticket in which `me` has the given role. */
export function sampleTicket(view: Ticket['view'], role: Role, details: object, rest: Partial<Ticket> = {}) {
  const { requester_row_id, ...assignment } = holders[role];
  const record = ticketRecord({ requester_row_id, updatedetails: { ...assignment, ...details } });
  const ticket: Ticket = { ...record, guid: 'g', view, hasNextStatuses: true, ...rest };
  return { ticket, roles: rolesOf(ticket, me) };
}

/** The names of the flags that are set, such as "edit replace". */
export const namesOf = (flags: Record<string, boolean>) =>
  Object.keys(flags)
    .filter((name) => flags[name])
    .join(' ');
