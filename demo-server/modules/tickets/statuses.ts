import { EnumTypes } from '../../../src/core/constants/enums';
import type { Operations } from '../../server/request';
import { statusCounts, statusList } from '../../server/statuses';
import { type TicketStatus, ticketsInScope } from './data';

const { TICKET_STATUS } = EnumTypes;

const isStationery = ([name]: [string, number]) => name.startsWith('Stationary_');
const stationeryStatuses = Object.entries(TICKET_STATUS).filter(isStationery);
const ticketStatuses = Object.entries(TICKET_STATUS).filter((status) => !isStationery(status));

/** The subset of the statuses that this tenant's tickets go through. */
const usedNames: TicketStatus[] = ['Open', 'Pending', 'Assigned', 'WorkInProgress', 'Onhold', 'Resolved', 'Closed'];
const usedStatuses = usedNames.map((name): [string, number] => [name, TICKET_STATUS[name]]);

export const statusOperations: Operations = {
  /** A second path parameter of 1 selects the statuses of stationery requests. */
  GetStatusByVoucherType: (request) =>
    statusList(request, request.parameter.endsWith('/1') ? stationeryStatuses : ticketStatuses),
  BringStatusByCurrentStatusId: (request) =>
    ticketStatuses
      .filter(([, id]) => id > request.number('item_row_id'))
      .slice(0, 4)
      .map(([status_name, status_id]) => ({ status_id, status_name })),
  BringStatusWithCountByVoucherType: (request) =>
    statusCounts(request.number('los_filter_type') === 1 ? stationeryStatuses : usedStatuses, ticketsInScope(request)),
};
