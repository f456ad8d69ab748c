import type { Task } from '../data/tasks';
import type { Ticket } from '../data/tickets';
import type { Ask } from './ask';

/** The tasks that a dashboard, count or list asks for: by `is_main_user`, `from_main_dashboard` and the period. */
export const reachedTasks = (ask: Ask) =>
  reached(
    ask,
    ask.data.tasks,
    ({ status, user }: Task) => status === 'Submitted' && ask.user.is_manager && user.store_id === ask.user.store_id,
  );

const views = { 0: 'ticket', 1: 'stationary', 483: 'jobwork' } as const;
const settled = ['Closed', 'Resolved', 'Completed', 'Work_Finished', 'Stationary_Received', 'Stationary_Cancelled'];

/** The same for the tickets of a `los_filter_type`. */
export function reachedTickets(ask: Ask, view = views[ask.number('los_filter_type') as keyof typeof views]) {
  const tickets = ask.data.tickets.filter((ticket) => ticket.view === view);
  return reached(ask, tickets, ({ status, assignee }: Ticket) => !settled.includes(status) && assignee === ask.user);
}

/** The user's own, or those of the whole team; or what waits for the user to approve or resolve. */
function reached<Row extends Task | Ticket>(ask: Ask, rows: Row[], waitsForUser: (row: Row) => boolean): Row[] {
  const { user, body } = ask;
  const [from, to] = [ask.text('start_date').slice(0, 10), ask.text('end_date').slice(0, 10)];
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
