import { paged } from '../../server/paging';
import type { BackendRequest, Operations } from '../../server/request';
import type { Data } from '../data';

/** What the user was told; `notification_type` 1 stands for what was read. */
export const alertOperations: Operations = {
  bring_user_alerts_by_search(request) {
    const isRead = request.number('notification_type') === 1;
    const { Data, total_count } = paged(
      request,
      alertsOf(request).filter((alert) => alert.is_read === isRead),
    );
    return { alerts: Data, total: total_count };
  },
  mark_user_notification(request) {
    const alert = alertsOf(request).find(({ row_id }) => row_id === request.number('row_id'));
    if (alert) alert.is_read = request.number('notification_type') === 1;
    return {};
  },
};

const alertsOf = ({ data, user }: BackendRequest) => data.userAlerts.filter(({ user_id }) => user_id === user.row_id);

export const unreadCount = (request: BackendRequest) => alertsOf(request).filter(({ is_read }) => !is_read).length;

/** What the company watches: a name, and the records of the user's store that it found. */
const watches: [guid_id: string, name: string, found: (data: Data, store: number) => object[]][] = [
  [
    'expired-tasks',
    'Expired tasks',
    ({ tasks }, id) => ofStore(tasks, id).filter(({ status }) => status === 'Expired'),
  ],
  [
    'held-tickets',
    'Tickets on hold',
    ({ tickets }, id) => ofStore(tickets, id).filter(({ status }) => status === 'Onhold'),
  ],
  [
    'waiting-stationery',
    'Stationery requests that nobody approved',
    ({ tickets }, id) => ofStore(tickets, id).filter(({ status }) => status === 'Stationary_Pending'),
  ],
  [
    'rejected-tasks',
    'Rejected tasks',
    ({ tasks }, id) => ofStore(tasks, id).filter(({ status }) => status === 'Rejected'),
  ],
  ['poor-feedback', 'Customers who were not happy', ({ feedback }) => feedback.filter(({ rate }) => rate < 3)],
];

const ofStore = <Row extends { store: { row_id: number } }>(rows: Row[], id: number) =>
  rows.filter(({ store }) => store.row_id === id);

export const watchedAlerts = ({ data, user }: BackendRequest) =>
  watches.map(([guid_id, name, found]) => ({ guid_id, name, total: found(data, user.store_id).length }));
