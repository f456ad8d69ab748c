/*
 * Answers the operations of the charts service with filter lists and column charts. Each chart
 * takes the request's tasks or tickets, groups them by store or by day and applies one or more
 * named measures as its series. The service's entry point looks operations up here by name and
 * runs them only after it has checked the token and the tenant.
 */
import type { Operations } from '../../server/request';
import type { Activity } from '../insights/activities';
import { open, raised, tasksIn, ticketsIn } from '../insights/counts';
import { byDay, columnChart, type Measure, topStores, total } from '../insights/payloads';
import { assigned } from '../insights/visits';
import { named, organisationOf } from '../organisation/data';
import { statesOf, storeGroups, userGroupsOf } from '../organisation/filters';
import type { TaskStatus } from '../tasks/data';
import { processes } from '../tasks/questionnaires';

/**
 * Returns a measure that totals just the rows whose `kind` is one of the given statuses.
 */
const withStatus =
  (...statuses: TaskStatus[]) =>
  (rows: Activity[]) =>
    total(rows.filter(({ kind }) => statuses.some((status) => status === kind)));

/** The service's own task statuses, by `task_status_id`. */
const statuses: Record<number, Measure<Activity>> = {
  1: ['Open', withStatus('Pending')],
  2: ['Active', withStatus('Submitted')],
  3: ['MoreInfo', withStatus('Reviewed_Commented', 'Rejected', 'Onhold')],
  4: ['Resolved', withStatus('Approved', 'Completed')],
  5: ['Closed', withStatus('Expired')],
};

/**
 * Turns rows into the `Id` and `Name` pairs that the filter lists use.
 */
const entries = (rows: readonly { row_id: number; name: string }[]) =>
  rows.map(({ row_id, name }) => ({ Id: row_id, Name: name }));

export const serviceOperations: Operations = {
  get_retail_filters: (request) => ({
    Regions: entries(organisationOf(request).regions),
    States: entries(statesOf(request)),
    StoreGroups: entries(named(storeGroups)),
    UserGroups: entries(userGroupsOf(request)),
    Departments: entries(organisationOf(request).departments),
    Tasks: entries(processes),
    Id: 0,
    UniqueID: null,
    StatusId: 200,
    StatusMessage: 'Success',
  }),
  BringStoresTasksComparisonBasicBarChart(request) {
    // Status 3 adds a 'MoreInfo' column made of commented, rejected and on-hold tasks. An id
    // outside the table leaves only the assigned tasks.
    const status = statuses[request.number('task_status_id')];
    return columnChart(
      'Tasks by store',
      'Tasks',
      topStores(tasksIn(request)),
      status ? [assigned, status] : [assigned],
    );
  },
  Bringtoplevelstoreticketsreport: (request) =>
    columnChart('Tickets by store', 'Tickets', topStores(ticketsIn(request)), [raised, open]),
  Bringtopleveldatewiseticketsreport: (request) =>
    columnChart('Tickets by day', 'Tickets', byDay(ticketsIn(request)), [raised]),
};
