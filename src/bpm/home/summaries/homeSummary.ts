import { QOVStringConsts } from '@/core/constants/enums';
import type { ScreenName } from '@/core/navigation/navigation';
import { percentOf } from '@/core/values/percentOf';

/** How many of the user's tasks, tickets or visits have a status. */
export type StatusBoxRow = {
  type: number;
  name: string;
  count: number;
  status_id: number;
  icon_family: string;
  icon_name: string;
  guid_id: string;
};

export type BpmHomeSummary = {
  data: StatusBoxRow[];
  /** Of the month to date, in lakhs, as is the target. */
  sales: number;
  target: number;
  notifications_count: number;
};

export const performanceText = ({ sales, target }: Pick<BpmHomeSummary, 'sales' | 'target'>) =>
  `Sales: ${sales}L\nTarget: ${target}L\nAchieved: ${percentOf(sales, target)}%`;

const { Task, Ticket, Visit } = QOVStringConsts;

/** The list that a box counts; the calendar takes its values wrapped. */
export function listOfBox({ type, name, status_id: statusId }: StatusBoxRow): [ScreenName | '', object] {
  switch (type) {
    case Task:
      return ['BPMTasksCalendar', { params: { title: name, flag: 'UserTasks', statusId } }];
    case Ticket:
      return ['BPMTicketList', { statusId, ticketViewType: 'ticket' }];
    case Visit:
      return ['BPMVisitList', { statusId }];
    default:
      return ['', {}];
  }
}
