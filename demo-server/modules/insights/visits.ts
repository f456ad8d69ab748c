/*
 * Builds the charts of tasks, tickets and missed sales for the visit insights. Each operation
 * fetches its rows from the request, groups them by store, day or kind, and hands the groups to a
 * chart builder with two measures to plot.
 */
import type { Operations } from '../../server/request';
import type { Activity } from './activities';
import { missed, missedSalesIn, open, raised, tasksIn, ticketsIn, worth } from './counts';
import { byDay, byKind, columnChart, dualChart, type Measure, topStores, total } from './payloads';

/**
 * A measure pairs the caption of a series with the function that reduces a group's rows to a
 * number.
 */
export const assigned: Measure<Activity> = ['Assigned', total];
/**
 * Pending tasks are also part of `assigned`, so the two series overlap and don't add up.
 */
const pending: Measure<Activity> = ['Pending', (rows) => total(rows.filter(({ kind }) => kind === 'Pending'))];

/** The charts that only the visit insights load. The charts service has operations of the same names. */
export const visitChartOperations: Operations = {
  BringStoresTasksComparisonBasicBarChart: (request) =>
    columnChart('Tasks by store', 'Tasks', topStores(tasksIn(request)), [assigned, pending]),
  BringTaskSalesVsQuantityForASMWeb: (request) => dualChart('Tasks by day', byDay(tasksIn(request)), assigned, pending),
  Bringtopleveldatewiseticketsreport: (request) => dualChart('Tickets by day', byDay(ticketsIn(request)), raised, open),
  Bringattributewiselosreport: (request) =>
    dualChart('Missed sales by reason', byKind(missedSalesIn(request)), missed, worth),
};
