import { byId, paged } from '../../server/lists';
import type { BackendRequest, Operations } from '../../server/request';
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
