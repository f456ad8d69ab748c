import { EnumTypes } from '@/core/constants/enums';
import type { Roles } from '../details/roles';
import type { Ticket } from '../details/ticketRecord';

const { WorkInProgress, Materials_Request, Visit_Scheduled, Material_Dispatched } = EnumTypes.TICKET_STATUS;
const { Stationary_Approved, Stationary_Dispatched } = EnumTypes.TICKET_STATUS;
const { Approved, WaitingForApproval, MaterialDispatched, MaterialReceived } = EnumTypes.MAINTENANCE_RAW_STATUS;

export type MaterialPermissions = ReturnType<typeof materialPermissions>;

/** What a user may do with a ticket's materials. It follows the saved status, not the one picked for the next update. */
export function materialPermissions({ view, updatedetails }: Ticket, { requester, assignee, outsider }: Roles) {
  const status = updatedetails.status_id;
  const isMaintenance = view === 'ticket';
  const isStationery = view === 'stationary';

  // The steps of the work-flow, each with the user whose turn it is.
  const isVisiting = assignee && status === Visit_Scheduled;
  const isWorking = assignee && status === WorkInProgress;
  const isIssuing = isMaintenance
    ? outsider && status === Materials_Request
    : isStationery && assignee && status === Stationary_Approved;
  const isReceiving = isMaintenance && requester && status === Material_Dispatched;
  const isOrdering =
    isStationery && requester && (status === updatedetails.status_on_raised || status === Stationary_Dispatched);

  const add = isMaintenance ? isVisiting || isIssuing : isStationery && assignee;

  return {
    add,
    /** The controls of a line in the given status. */
    controls(line: number, isReviewing: boolean) {
      const isRequested = line === WaitingForApproval;
      const isEditable =
        (isReceiving && line === MaterialDispatched) ||
        (isVisiting && (line === Approved || isRequested)) ||
        (isWorking && line === MaterialReceived) ||
        isOrdering ||
        (isStationery && isIssuing && !isRequested);
      const isDecidable = isReviewing && line !== MaterialReceived;
      return {
        edit: !isReviewing && isEditable,
        replace: !isReviewing && isRequested && isIssuing,
        remove: isDecidable && add,
        approve: isDecidable && outsider && line !== Approved,
      };
    },
    /** The quantity fields of the edit form for a line in the given status. */
    quantities(line: number) {
      const isInMaster = line !== WaitingForApproval;
      const fields = [
        { name: 'available', shown: isMaintenance && isInMaster, editable: isMaintenance && isVisiting },
        { name: 'required', shown: true, editable: isMaintenance && isVisiting },
        { name: 'issued', shown: isInMaster, editable: isIssuing },
        { name: 'received', shown: isInMaster, editable: requester && line === MaterialDispatched },
        { name: 'consumed', shown: isInMaster && !isStationery, editable: isMaintenance && isWorking },
      ] as const;
      return fields.filter(({ shown }) => shown);
    },
  };
}
