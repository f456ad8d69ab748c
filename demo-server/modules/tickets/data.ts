/*
 * Keeps a tenant's tickets and offers ways to find, list and add them. `ticketsOf` builds the list
 * from seeds: the examples first, then generated tickets for each user, then one for today. Ids
 * and the lookup of examples both rely on the position in this list, so tickets may only be
 * appended, never removed or reordered. Requests choose a kind of ticket by number, which `viewOf`
 * translates before `ticketsInScope` filters.
 */
import type { TicketView } from '../../../src/core/navigation/routeTypes';
import { byGuid, byId } from '../../server/lists';
import { moduleData, type TenantScope } from '../../server/module';
import type { BackendRequest } from '../../server/request';
import { refuse } from '../../server/responses';
import { organisationOf, type User } from '../organisation/data';
import { inScope } from '../organisation/scope';
import { type Seed, seededTicket } from './seed';
import { managerOf, newTicket, type Raised } from './ticket';
import type { Ticket } from './types';
import { isAssignedTo, nextStatusesOf, statusesOf } from './workflow';

/** One ticket for each role that the first store's manager can have. */
const examples = {
  requesterPending: { view: 'ticket', status: 'Pending', by: 'manager', to: 'staff' },
  assigneeVisiting: { view: 'ticket', status: 'Visit_Scheduled', by: 'staff', to: 'manager' },
  outsiderIssuing: { view: 'ticket', status: 'Materials_Request', by: 'staff', to: 'colleague' },
  requesterReceiving: { view: 'ticket', status: 'Material_Dispatched', by: 'manager', to: 'staff' },
  signerClosing: { view: 'ticket', status: 'WorkInProgress', by: 'manager', to: 'staff' },
  noNextStatus: { view: 'ticket', status: 'Resolved', by: 'manager', to: 'staff' },
  stationeryPending: { view: 'stationary', status: 'Pending', by: 'manager', to: 'staff' },
  stationeryApproved: { view: 'stationary', status: 'Stationary_Approved', by: 'staff', to: 'manager' },
  jobCard: { view: 'jobwork', status: 'WorkInProgress', by: 'manager', to: 'staff' },
} as const;

/**
 * Users with these ids must exist in the organisation, because `userOf` casts the result of its
 * lookup and wouldn't notice a missing one.
 */
const exampleUserIds = { manager: 1, staff: 2, colleague: 3 };
/**
 * A ticket's id is this plus its position: the nine examples are 701 to 709 and the generated
 * tickets start at 710.
 */
const firstTicketId = 701;

/** The examples, then a ticket of each kind from each user every few days. */
export const ticketsOf = moduleData(50, (random, scope) => {
  const { users } = organisationOf(scope);
  const userOf = (role: keyof typeof exampleUserIds) => byId(users, exampleUserIds[role]) as User;
  // Each user gets fourteen tickets of each of the three kinds, 42 in all. They are spaced 60
  // hours apart with some random shift: the first is 21 to 60 hours old, the second 81 to 120.
  // Ages 0, 3, 6, 9 and 12 take the first status of their kind.
  const seeds: Seed[] = [
    ...Object.values(examples).map(({ view, status, by, to }) => ({
      view,
      status,
      user: userOf(by),
      assignee: userOf(to),
      hoursAgo: random.between(8, 20),
    })),
    ...users.flatMap((user) =>
      Object.values(views).flatMap((view) =>
        Array.from({ length: 14 }, (_, age) => ({
          view,
          // About a third haven't moved on yet.
          status: age % 3 === 0 ? statusesOf(view)[0] : random.pick(statusesOf(view)),
          user,
          assignee: managerOf(scope, user),
          hoursAgo: age * 60 + random.between(21, 60),
        })),
      ),
    ),
    // Something for the manager's dashboard, which opens on today.
    { view: 'ticket', status: 'Pending', user: userOf('manager'), assignee: userOf('staff'), hoursAgo: 0 },
  ];
  return seeds.map((seed, index) => seededTicket(scope, random, firstTicketId + index, seed));
});

/**
 * Works because the examples are seeded first and in the order of their keys: `signerClosing` has
 * index 4 and is ticket 705.
 */
export const exampleTicket = (scope: TenantScope, name: keyof typeof examples) =>
  ticketsOf(scope)[Object.keys(examples).indexOf(name)] as Ticket;

export const ticketByGuid = (scope: TenantScope, guid: string) =>
  byGuid(ticketsOf(scope), guid) ?? refuse('There is no such ticket');

/** Adds a ticket, by default a support ticket assigned to the requester's manager. */
export function raiseTicket(scope: TenantScope, raised: Raised) {
  const tickets = ticketsOf(scope);
  // The length before the push gives the next free id: with 200 tickets in the list, the new one
  // is 901.
  const ticket = newTicket(scope, firstTicketId + tickets.length, raised);
  tickets.push(ticket);
  return ticket;
}

/**
 * The keys are the values of `los_filter_type`. The seeding goes through these kinds too, so a
 * kind added here also gets its tickets for each user.
 */
const views = { 0: 'ticket', 1: 'stationary', 483: 'jobwork' } as const;

/**
 * The fallback must be a refusal and not a default kind, since 0 is itself a valid key and stands
 * for 'ticket'.
 */
export const viewOf = (request: BackendRequest): TicketView =>
  views[request.number('los_filter_type') as keyof typeof views] ?? refuse('There is no such kind of ticket');

/** The tickets of one view, by default that of `los_filter_type`. Those that can move on await their assignee. */
export const ticketsInScope = (request: BackendRequest, view = viewOf(request)) =>
  inScope(
    request,
    ticketsOf(request).filter((ticket) => ticket.view === view),
    (ticket) => nextStatusesOf(ticket).length > 0 && isAssignedTo(ticket, request.user),
  );
