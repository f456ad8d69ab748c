import type { BackendRequest } from '../../server/request';
import type { Task } from '../tasks/data';
import type { Ticket } from '../tickets/data';

/** The tasks that a dashboard, count or list asks for: by `is_main_user`, `from_main_dashboard` and the period. */
export const reachedTasks = (request: BackendRequest) =>
  reached(
    request,
    request.data.tasks,
    ({ status, user }: Task) =>
      status === 'Submitted' && request.user.is_manager && user.store_id === request.user.store_id,
  );

const views = { 0: 'ticket', 1: 'stationary', 483: 'jobwork' } as const;
const settled = ['Closed', 'Resolved', 'Completed', 'Work_Finished', 'Stationary_Received', 'Stationary_Cancelled'];

/** The same for the tickets of a `los_filter_type`. */
export function reachedTickets(
  request: BackendRequest,
  view = views[request.number('los_filter_type') as keyof typeof views],
) {
  const tickets = request.data.tickets.filter((ticket) => ticket.view === view);
  return reached(
    request,
    tickets,
    ({ status, assignee }: Ticket) => !settled.includes(status) && assignee === request.user,
  );
}

/** The user's own, or those of the whole team; or what waits for the user to approve or resolve. */
function reached<Row extends Task | Ticket>(
  request: BackendRequest,
  rows: Row[],
  waitsForUser: (row: Row) => boolean,
): Row[] {
  const { user, body } = request;
  const [from, to] = [request.text('start_date').slice(0, 10), request.text('end_date').slice(0, 10)];
  const isInReach = (row: Row) =>
    body.is_main_user === false ? row.user.store_id === user.store_id : row.user === user;
  return rows.filter((row) => {
    const day = row.created.slice(0, 10);
    return (
      (!from || day >= from) &&
      (!to || day <= to) &&
      (body.from_main_dashboard === false ? waitsForUser : isInReach)(row)
    );
  });
}
