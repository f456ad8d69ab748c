import { periodOf } from '../../server/lists';
import type { BackendRequest } from '../../server/request';
import type { User } from './data';

/**
 * The rows that a dashboard, count or list covers in its period: the user's own, the team's (`is_main_user` false),
 * or those awaiting the user's approval or resolution (`from_main_dashboard` false).
 */
export function inScope<Row extends { user: User; created: string }>(
  request: BackendRequest,
  rows: Row[],
  awaitsUser: (row: Row) => boolean,
): Row[] {
  const { user, body } = request;
  const isInPeriod = periodOf(request);
  const isOwn = (row: Row) => (body.is_main_user === false ? row.user.store_id === user.store_id : row.user === user);
  const matches = body.from_main_dashboard === false ? awaitsUser : isOwn;
  return rows.filter((row) => matches(row) && isInPeriod(row.created));
}

/** The rows of the user's own store. */
export const ofStore = <Row extends { store: { row_id: number } }>({ user }: BackendRequest, rows: Row[]) =>
  rows.filter(({ store }) => store.row_id === user.store_id);
