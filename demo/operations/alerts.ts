import type { Data } from '../data';
import type { Ask, Operations } from './ask';
import { paged } from './paging';

/** What the user was told; `notification_type` 1 stands for what was read. */
export const alertOperations: Operations = {
  bring_user_alerts_by_search(ask) {
    const isRead = ask.number('notification_type') === 1;
    const { Data, total_count } = paged(
      ask,
      alertsOf(ask).filter((alert) => alert.is_read === isRead),
    );
    return { alerts: Data, total: total_count };
  },
  mark_user_notification(ask) {
    const alert = alertsOf(ask).find(({ row_id }) => row_id === ask.number('row_id'));
    if (alert) alert.is_read = ask.number('notification_type') === 1;
    return {};
  },
};

const alertsOf = ({ data, user }: Ask) => data.userAlerts.filter(({ user_id }) => user_id === user.row_id);

export const unreadCount = (ask: Ask) => alertsOf(ask).filter(({ is_read }) => !is_read).length;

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

export const watchedAlerts = ({ data, user }: Ask) =>
  watches.map(([guid_id, name, found]) => ({ guid_id, name, total: found(data, user.store_id).length }));
