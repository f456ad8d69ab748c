import { assignTo } from '../assignTypes';
import type { TicketRecord } from './ticketRecord';

export type Roles = ReturnType<typeof rolesOf>;

/** What a user is to a ticket. A ticket that is assigned to neither a user nor a group has no outsiders. */
export function rolesOf({ requester_row_id, updatedetails: details }: TicketRecord, { UserId }: { UserId: number }) {
  const requester = requester_row_id === UserId;
  const isAssigned = {
    [assignTo.user]: details.assign_to === UserId,
    [assignTo.userGroup]: details.is_from_assigned_group,
  }[details.assign_to_type];
  return {
    requester,
    assignee: isAssigned === true,
    outsider: isAssigned === false && !requester,
    signer: details.required_signature && details.signature_to_be_done_by === UserId,
  };
}
