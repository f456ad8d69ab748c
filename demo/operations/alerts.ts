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
