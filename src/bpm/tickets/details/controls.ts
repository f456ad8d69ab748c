import { EnumTypes } from '@/core/constants/enums';
import { assignTo } from '../assignTypes';
import type { Draft } from './draft';
import type { Roles } from './roles';
import type { Ticket } from './ticketRecord';

const { Pending, Closed, Visit_Scheduled, Material_Dispatched } = EnumTypes.TICKET_STATUS;

export type Controls = ReturnType<typeof controlsOf>;

/** Which controls of the details screen a user sees. Several depend on the status that the draft moves to. */
export function controlsOf({ view, hasNextStatuses, updatedetails: details }: Ticket, roles: Roles, draft: Draft) {
  const isMaintenance = view === 'ticket';
  const isMoving = draft.status !== details.status_id;
  const signature = isMoving && roles.signer && draft.status === details.signature_in_status;
  // Not trimmed: " 24" doesn't match 24.
  const allowsAssigning = details.allow_assignee_change_in_statuses.split(',').includes(String(draft.status));
  const assignment = isMaintenance && !roles.requester && hasNextStatuses && allowsAssigning;
  return {
    documents: isMaintenance,
    items:
      (isMaintenance || view === 'stationary') &&
      (!roles.requester || details.status_id === Material_Dispatched || details.raise_sto),
    status: hasNextStatuses,
    close: isMaintenance && roles.requester && !hasNextStatuses && details.status_id !== Closed,
    signature,
    rating: signature || draft.rating > 0,
    priority: roles.requester && draft.status === Pending,
    assignment,
    groupAssignType: assignment && draft.assignType === assignTo.userGroup,
    targetDate: roles.outsider && draft.status === Visit_Scheduled,
    update: (hasNextStatuses && isMoving) || draft.comment !== '',
  };
}
