/*
 * Tells the app which statuses exist, which may come next and how many tickets have each. The
 * workflow supplies status names, withIds pairs them with their numbers, and the shared status
 * helpers build the answers.
 */
import { EnumTypes } from '../../../src/core/constants/enums';
import { byId } from '../../server/lists';
import type { Operation, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { statusCounts, statusList } from '../../server/statuses';
import { ticketsInScope, ticketsOf, viewOf } from './data';
import type { TicketStatus } from './types';
import { nextStatusesOf, statusesOf } from './workflow';

const withIds = (names: TicketStatus[]) => names.map((name): [string, number] => [name, EnumTypes.TICKET_STATUS[name]]);

/**
 * Serves both tickets and job cards, as the ticket's own view picks the workflow. A closed ticket
 * yields an empty list.
 */
export const nextStatuses: Operation = (request) => {
  const ticket = byId(ticketsOf(request), request.number('voucher_row_id')) ?? refuse('There is no such ticket');
  return statusList(request, withIds(nextStatusesOf(ticket)));
};

export const statusOperations: Operations = {
  /** A second path parameter of 1 selects the statuses of stationery requests. */
  GetStatusByVoucherType: (request) =>
    statusList(request, withIds(statusesOf(request.parameter.endsWith('/1') ? 'stationary' : 'ticket'))),
  BringStatusByCurrentStatusId: nextStatuses,
  // The statuses come from the requested view, while the counts cover the tickets in scope.
  BringStatusWithCountByVoucherType: (request) =>
    statusCounts(withIds(statusesOf(viewOf(request))), ticketsInScope(request)),
};
