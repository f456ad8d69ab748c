import { post } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { mapResult } from '@/core/backend/result';
import { EnumTypes } from '@/core/constants/enums';
import type { Destination } from '@/core/navigation/navigation';
import type { Permission } from '@/core/session/user';
import type { PeriodDates } from '@/core/values/periods';
import * as s from '@/core/values/shape';
import { type Feature, isPermitted } from './brandDashboard';

const { MobileModuleType, TASK_STATUS, TICKET_STATUS } = EnumTypes;

/** The user's own figures, or those of the team. */
export type DashboardView = 'Summary' | 'Team';

/** The team's figures are for those who lead one. */
export const viewsOf = (isManager: boolean): DashboardView[] => (isManager ? ['Summary', 'Team'] : ['Summary']);

/** Pending for the user, pending for the team, and waiting for the user's approval. */
type Counts = Record<DashboardView | 'toApprove', number>;

function countsLoader<Fields extends s.Fields>(
  operation: string,
  fields: Fields,
  toCounts: (response: s.Of<Fields>) => Counts,
) {
  return async ({ fromDate, toDate }: PeriodDates) =>
    mapResult(await post(operation, { start_date: fromDate, end_date: toDate }, envelope(fields)), toCounts);
}

export type Band = 'mine' | 'toBeResolved';
type ListParams = PeriodDates & { flag: 'FromDashboard'; isMainUser: boolean; type: Band };

type Counter = {
  label: string;
  feature: Feature;
  load: ReturnType<typeof countsLoader>;
  /** The list of what was counted. */
  list: (params: ListParams) => Destination;
};

const tickets = { Pending: s.number };

export const counters = {
  tasks: {
    label: 'Tasks',
    feature: MobileModuleType.TaskMonitor,
    load: countsLoader(
      'BringBpmTasksDashboardData',
      { task_pending: s.number, teamtask_pending: s.number, task_pending_review: s.number },
      (counts) => ({
        Summary: counts.task_pending,
        Team: counts.teamtask_pending,
        toApprove: counts.task_pending_review,
      }),
    ),
    list: (params) => ({
      navigateTo: 'BPMTaskList',
      params: { ...params, statusId: params.type === 'mine' ? TASK_STATUS.Pending : TASK_STATUS.Submitted },
    }),
  },
  support: {
    label: 'Support',
    feature: MobileModuleType.SupportMonitor,
    load: countsLoader(
      'BringMyTicketsForVantricDashboard',
      { my_tickets: tickets, team_tickets: tickets, tickets_to_resolved: tickets },
      (counts) => ({
        Summary: counts.my_tickets.Pending,
        Team: counts.team_tickets.Pending,
        toApprove: counts.tickets_to_resolved.Pending,
      }),
    ),
    list: (params) => ({
      navigateTo: 'BPMTicketList',
      params: { ...params, ticketViewType: 'ticket', statusId: TICKET_STATUS.Pending },
    }),
  },
  visits: {
    label: 'Visits',
    feature: MobileModuleType.VisitMonitor,
    load: countsLoader(
      'BringBpmVisitDashboardData',
      { visit_pending: s.number, teamvisit_pending: s.number, visit_Expired: s.number },
      (counts) => ({ Summary: counts.visit_pending, Team: counts.teamvisit_pending, toApprove: counts.visit_Expired }),
    ),
    list: () => ({ navigateTo: 'VisitOnMap' }),
  },
} satisfies Record<string, Counter>;

export type CounterName = keyof typeof counters;

export const permittedCounters = (apps: readonly Permission[] | undefined) =>
  (Object.keys(counters) as CounterName[]).filter((name) => isPermitted(apps, counters[name].feature));

/** The list that a counter opens: the records of its band, view and period. */
export function counterTarget(
  name: CounterName,
  band: Band,
  view: DashboardView,
  { fromDate, toDate }: PeriodDates,
): Destination {
  return counters[name].list({ flag: 'FromDashboard', isMainUser: view !== 'Team', type: band, fromDate, toDate });
}
