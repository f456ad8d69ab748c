import { EnumTypes } from '@/core/constants/enums';
import type { ScreenName } from '@/core/navigation/navigation';
import type { Permission } from '@/core/session/user';
import type { PeriodDates } from '@/core/values/periods';
import { type Feature, isPermitted } from './brandDashboard';

const { MobileModuleType, TASK_STATUS } = EnumTypes;

/** The user's own figures, or those of the team. */
export type DashboardView = 'Summary' | 'Team';

/** The team's figures are for those who lead one. */
export const viewsOf = (isManager: boolean): DashboardView[] => (isManager ? ['Summary', 'Team'] : ['Summary']);

type Pending = { Pending?: number };

/** What the three counting operations answer, each its own part. */
export type DashboardCounts = {
  task_pending?: number;
  teamtask_pending?: number;
  task_pending_review?: number;
  my_tickets?: Pending;
  team_tickets?: Pending;
  tickets_to_resolved?: Pending;
  visit_pending?: number;
  teamvisit_pending?: number;
  visit_Expired?: number;
};

type Band = 'mine' | 'toBeResolved';
type Opened = { screen: ScreenName; params: object };
type ListRequest = PeriodDates & { flag: 'FromDashboard'; isMainUser: boolean; type: Band };

type Counter = {
  label: string;
  feature: Feature;
  operation: string;
  pending: Record<DashboardView, (counts: DashboardCounts) => number | undefined>;
  toApprove: (counts: DashboardCounts) => number | undefined;
  /** The list of what was counted. */
  list: (request: ListRequest) => Opened;
};

const openedTicket = EnumTypes.TICKET_STATUS.Pending;

export const counters = {
  tasks: {
    label: 'Tasks',
    feature: MobileModuleType.TaskMonitor,
    operation: 'BringBpmTasksDashboardData',
    pending: { Summary: (counts) => counts.task_pending, Team: (counts) => counts.teamtask_pending },
    toApprove: (counts) => counts.task_pending_review,
    list: (request) => ({
      screen: 'BPMTaskList',
      params: { ...request, statusId: request.type === 'mine' ? TASK_STATUS.Pending : TASK_STATUS.Submitted },
    }),
  },
  support: {
    label: 'Support',
    feature: MobileModuleType.SupportMonitor,
    operation: 'BringMyTicketsForVantricDashboard',
    pending: { Summary: (counts) => counts.my_tickets?.Pending, Team: (counts) => counts.team_tickets?.Pending },
    toApprove: (counts) => counts.tickets_to_resolved?.Pending,
    list: (request) => ({
      screen: 'BPMTicketList',
      params: { ...request, ticketViewType: 'ticket', statusId: openedTicket },
    }),
  },
  visits: {
    label: 'Visits',
    feature: MobileModuleType.VisitMonitor,
    operation: 'BringBpmVisitDashboardData',
    pending: { Summary: (counts) => counts.visit_pending, Team: (counts) => counts.teamvisit_pending },
    toApprove: (counts) => counts.visit_Expired,
    list: () => ({ screen: 'VisitOnMap', params: {} }),
  },
} satisfies Record<string, Counter>;

export type CounterName = keyof typeof counters;

export const permittedCounters = (apps: readonly Permission[] | undefined) =>
  (Object.keys(counters) as CounterName[]).filter((name) => isPermitted(apps, counters[name].feature));

/** Where a counter leads: to the records of its band, view and period. */
export function listBehind(
  name: CounterName,
  band: Band,
  view: DashboardView,
  { fromDate, toDate }: PeriodDates,
): Opened {
  return counters[name].list({ flag: 'FromDashboard', isMainUser: view !== 'Team', type: band, fromDate, toDate });
}
