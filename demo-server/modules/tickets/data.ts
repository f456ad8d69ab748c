import { randomUUID } from 'node:crypto';
import dayjs from 'dayjs';
import type { EnumTypes } from '../../../src/core/constants/enums';
import type { TicketView } from '../../../src/core/navigation/routeTypes';
import { moduleData, type TenantScope } from '../../server/module';
import type { BackendRequest } from '../../server/request';
import { timeStamp } from '../../server/time';
import { organisationOf, type Store, storeOf, type User } from '../organisation/data';
import { inScope } from '../organisation/scope';

export type TicketStatus = keyof typeof EnumTypes.TICKET_STATUS;

export type Ticket = {
  row_id: number;
  guid_id: string;
  number: string;
  view: TicketView;
  title: string;
  store: Store;
  /** The requester. */
  user: User;
  assignee: User;
  status: TicketStatus;
  created: string;
};

type Kind = {
  view: TicketView;
  prefix: string;
  titles: readonly [string, ...string[]];
  statuses: readonly [TicketStatus, ...TicketStatus[]];
};

const kinds: readonly Kind[] = [
  {
    view: 'ticket',
    prefix: 'TK',
    titles: [
      'Air conditioning drips on the sales floor',
      'Light over the cash desk flickers',
      'Printer takes no paper',
      'Trial room door does not close',
    ],
    statuses: ['Pending', 'Pending', 'Pending', 'Open', 'Assigned', 'WorkInProgress', 'Onhold', 'Resolved', 'Closed'],
  },
  {
    view: 'stationary',
    prefix: 'ST',
    titles: ['Carry bags, medium', 'Price tags', 'Paper and files', 'Gift wrapping'],
    statuses: [
      'Stationary_Pending',
      'Stationary_Pending',
      'Stationary_Approved',
      'Stationary_Ready_To_Dispatch',
      'Stationary_Dispatched',
      'Stationary_Received',
    ],
  },
  {
    view: 'jobwork',
    prefix: 'JC',
    titles: ['Shorten trousers', 'Take in a jacket', 'Replace a zip'],
    statuses: ['Pending', 'Pending', 'WorkInProgress', 'Work_Finished', 'Completed'],
  },
];

/** Each user raises a ticket of each kind every few days; it is assigned to the store's manager. */
export const ticketsOf = moduleData(50, (random, scope) => {
  const { users } = organisationOf(scope);
  let row_id = 700;
  return users.flatMap((user) => {
    const store = storeOf(scope, user);
    return kinds.flatMap(({ view, prefix, titles, statuses }) =>
      Array.from({ length: 14 }, (_, age): Ticket => {
        row_id += 1;
        return {
          row_id,
          guid_id: random.guid(),
          number: `${prefix}-${row_id}`,
          view,
          title: random.pick(titles),
          store,
          user,
          assignee: managerOf(user, users),
          status: random.pick(statuses),
          created: timeStamp(dayjs().subtract(age * 60 + random.between(0, 40), 'hour')),
        };
      }),
    );
  });
});

/** Creates a pending support ticket, assigned to the store's manager. */
export function raiseTicket(scope: TenantScope, raised: Pick<Ticket, 'user' | 'store' | 'title'>) {
  const tickets = ticketsOf(scope);
  const row_id = Math.max(...tickets.map((ticket) => ticket.row_id)) + 1;
  tickets.push({
    ...raised,
    row_id,
    guid_id: randomUUID(),
    number: `TK-${row_id}`,
    view: 'ticket',
    assignee: managerOf(raised.user, organisationOf(scope).users),
    status: 'Pending',
    created: timeStamp(),
  });
}

const managerOf = (user: User, users: User[]) =>
  users.find((one) => one.is_manager && one.store_id === user.store_id) ?? user;

const views = { 0: 'ticket', 1: 'stationary', 483: 'jobwork' } as const;
const settled = ['Closed', 'Resolved', 'Completed', 'Work_Finished', 'Stationary_Received', 'Stationary_Cancelled'];

/** The tickets of one view, by default that of `los_filter_type`. Unsettled ones await their assignee. */
export const ticketsInScope = (
  request: BackendRequest,
  view = views[request.number('los_filter_type') as keyof typeof views],
) =>
  inScope(
    request,
    ticketsOf(request).filter((ticket) => ticket.view === view),
    ({ status, assignee }) => !settled.includes(status) && assignee === request.user,
  );
