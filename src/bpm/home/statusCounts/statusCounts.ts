import type { PageOf } from '@/core/backend/legacy/responses';
import type { APICallResult } from '@/core/backend/result';
import type { Status } from '@/core/backend/statuses';
import { EnumTypes, QOVStringConsts } from '@/core/constants/enums';
import type { Screens } from '@/core/navigation/navigation';
import type { FilterData, TicketView } from '@/core/navigation/routeTypes';
import type { Permission } from '@/core/session/user';
import { type Feature, isPermitted } from '../dashboard/brandDashboard';

type CountedScreen = 'BPMTaskList' | 'BPMTicketList';

/** What the Tasks tab counts, one sub-tab each. */
export type CountedKind = {
  name: string;
  /** Absent where every user may look. */
  permission?: Feature;
  voucherType: number;
  /** Tells stationery requests from the other tickets. */
  losFilterType?: 0 | 1;
  screen: CountedScreen;
  ticketViewType?: TicketView;
};

const { TaskMonitor, SupportMonitor } = EnumTypes.MobileModuleType;
const { task, ticket } = QOVStringConsts;

const kinds: readonly CountedKind[] = [
  { name: 'Task', permission: TaskMonitor, voucherType: task, screen: 'BPMTaskList' },
  {
    name: 'Support',
    permission: SupportMonitor,
    voucherType: ticket,
    losFilterType: 0,
    screen: 'BPMTicketList',
    ticketViewType: 'ticket',
  },
  {
    name: 'Stationary',
    voucherType: ticket,
    losFilterType: 1,
    screen: 'BPMTicketList',
    ticketViewType: 'stationary',
  },
];

export const kindsFor = (permissions: readonly Permission[] | undefined) =>
  kinds.filter(({ permission }) => !permission || isPermitted(permissions, permission));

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

/** The list behind a count. */
export const listBehind = (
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
});

export type StatusCount = Status & { count: number };

/** The counts come as a bare list, whose status says "failed" even when it is good. */
export const countsOf = ({ Response }: APICallResult): PageOf<StatusCount> =>
  Array.isArray(Response)
    ? { rows: Response as StatusCount[], total: Response.length }
    : { message: 'Something went wrong !!' };
