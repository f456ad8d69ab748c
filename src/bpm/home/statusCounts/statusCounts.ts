import { post } from '@/core/backend/requests';
import { bareList } from '@/core/backend/responses';
import { useRequest } from '@/core/backend/useRequest';
import { EnumTypes, QOVStringConsts } from '@/core/constants/enums';
import type { Screens } from '@/core/navigation/navigation';
import type { FilterData, TicketView } from '@/core/navigation/routeTypes';
import type { Permission } from '@/core/session/user';
import { statusFields } from '@/core/statuses/statuses';
import * as s from '@/core/values/shape';
import { type Feature, isPermitted } from '../dashboard/brandDashboard';

type CountedScreen = 'BPMTaskList' | 'BPMTicketList';

/** What the Tasks tab counts, one sub-tab each. */
export type CountedKind = {
  name: 'Task' | 'Support' | 'Stationary';
  /** Absent where every user has access. */
  permission?: Feature;
  voucherType: number;
  /** Tells stationery requests from the other tickets. */
  losFilterType?: 0 | 1;
  screen: CountedScreen;
  ticketViewType?: TicketView;
};

const { TaskMonitor, SupportMonitor } = EnumTypes.MobileModuleType;
const { task, ticket } = QOVStringConsts;

const tasks: CountedKind = { name: 'Task', permission: TaskMonitor, voucherType: task, screen: 'BPMTaskList' };
const support: CountedKind = {
  name: 'Support',
  permission: SupportMonitor,
  voucherType: ticket,
  losFilterType: 0,
  screen: 'BPMTicketList',
  ticketViewType: 'ticket',
};
const stationery: CountedKind = {
  name: 'Stationary',
  voucherType: ticket,
  losFilterType: 1,
  screen: 'BPMTicketList',
  ticketViewType: 'stationary',
};

export const kindsFor = (permissions: readonly Permission[] | undefined) =>
  [tasks, support, stationery].filter(({ permission }) => !permission || isPermitted(permissions, permission));

/** Whose records of which days are counted. */
export type CountView = {
  filter: FilterData;
  isTeam: boolean;
  /** Only what waits for the user's approval. */
  isToBeApproved: boolean;
};

export const countRequest = (
  { voucherType, losFilterType }: CountedKind,
  { filter, isTeam, isToBeApproved }: CountView,
) => ({
  voucher_type: voucherType,
  is_main_user: !isTeam,
  from_main_dashboard: !isToBeApproved,
  start_date: filter.fromDate,
  end_date: filter.toDate,
  ...(losFilterType !== undefined && { los_filter_type: losFilterType }),
});

/** The route parameters of the list that a count opens. */
export const listParams = (
  { ticketViewType }: CountedKind,
  { filter, isTeam, isToBeApproved }: CountView,
  statusId: number,
): Screens[CountedScreen] => ({
  isMainUser: !isTeam,
  type: isToBeApproved ? 'toBeResolved' : '',
  ...(ticketViewType && { ticketViewType }),
  flag: 'FromDashboard',
  statusId,
  fromDate: filter.fromDate,
  toDate: filter.toDate,
  followsToday: filter.followsToday,
});

const statusCount = s.record({ ...statusFields, count: s.number });
export type StatusCount = s.Of<typeof statusCount>;

const loadCounts = (body: ReturnType<typeof countRequest>) =>
  post('BringStatusWithCountByVoucherType', body, bareList(statusCount));

const useCounts = (kind: CountedKind, view: CountView, enabled: boolean) =>
  useRequest(loadCounts, countRequest(kind, view), { enabled, reloadOn: ['change'] });

/** The counts of each kind. Each request waits for the previous response, and is shown as soon as it has its own. */
export function useStatusCounts(view: CountView) {
  const Task = useCounts(tasks, view, true);
  const Support = useCounts(support, view, !Task.isLoading);
  const Stationary = useCounts(stationery, view, !Task.isLoading && !Support.isLoading);
  return { Task, Support, Stationary };
}
