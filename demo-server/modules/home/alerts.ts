import { QOVStringConsts } from '../../../src/core/constants/enums';
import { byId, paged } from '../../server/lists';
import type { BackendRequest, Operations } from '../../server/request';
import { ofStore } from '../organisation/scope';
import { feedbackOf } from '../records/feedback';
import { tasksOf } from '../tasks/data';
import { ticketsOf } from '../tickets/data';
import { alertsOf } from './alertData';

/** The user's notifications; `notification_type` 1 means read. */
export const alertOperations: Operations = {
  bring_user_alerts_by_search(request) {
    const isRead = request.number('notification_type') === 1;
    const { Data, total_count } = paged(
      request,
      ownAlerts(request).filter((alert) => alert.is_read === isRead),
    );
    return { alerts: Data, total: total_count };
  },
  mark_user_notification(request) {
    const alert = byId(ownAlerts(request), request.number('row_id'));
    if (alert) alert.is_read = request.number('notification_type') === 1;
    return {};
  },
};

const ownAlerts = (request: BackendRequest) =>
  alertsOf(request).filter(({ user_id }) => user_id === request.user.row_id);

export const unreadCount = (request: BackendRequest) => ownAlerts(request).filter(({ is_read }) => !is_read).length;

/** The company's alert rules, each with its matching records. */
const alertRules: [guid_id: string, name: string, matches: (request: BackendRequest) => object[]][] = [
  [
    'expired-tasks',
    'Expired tasks',
    (request) => ofStore(request, tasksOf(request)).filter(({ status }) => status === 'Expired'),
  ],
  [
    'held-tickets',
    'Tickets on hold',
    (request) => ofStore(request, ticketsOf(request)).filter(({ status }) => status === 'Onhold'),
  ],
  [
    'waiting-stationery',
    'Stationery requests that nobody approved',
    (request) =>
      ofStore(request, ticketsOf(request)).filter(({ view, status }) => view === 'stationary' && status === 'Pending'),
  ],
  [
    'rejected-tasks',
    'Rejected tasks',
    (request) => ofStore(request, tasksOf(request)).filter(({ status }) => status === 'Rejected'),
  ],
  ['poor-feedback', 'Customers who were not happy', (request) => feedbackOf(request).filter(({ rate }) => rate < 3)],
];

export const alertCounts = (request: BackendRequest) =>
  alertRules.map(([guid_id, name, matches]) => ({
    guid_id,
    name,
    code: guid_id.toUpperCase(),
    voucher_type: QOVStringConsts.bpm_alerts,
    total: matches(request).length,
  }));
