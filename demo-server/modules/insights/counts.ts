/*
 * Answers the insights requests whose figures are numbers of records. Each operation takes
 * activities through one of the "In" helpers, which apply the request's filter, then groups them
 * by kind, store, day or user and hands the groups to a chart or list builder. The block lists and
 * the store or user lists belong together: a block's raw kind, sent back in a later request,
 * selects the rows behind it.
 */
import { sumOf } from '../../server/amounts';
import { searched } from '../../server/lists';
import type { BackendRequest, Operations } from '../../server/request';
import { viewOf } from '../tickets/data';
import { type Activity, missedSales, signIns, tasks, tickets } from './activities';
import {
  byDay,
  byKind,
  columnChart,
  dualChart,
  type Measure,
  pieChart,
  ranked,
  readable,
  topStores,
  total,
} from './payloads';
import { inFilter } from './scope';

/**
 * Both forms of the kind are sent: name has its underscores replaced for display, while name_text
 * stays raw because ofBlock compares against the raw kind.
 */
const blocks = (rows: readonly Activity[]) => ({
  data: byKind(rows).map(([kind, ofKind]) => ({ name: readable(kind), name_text: kind, numbers: total(ofKind) })),
});

/** The activities of the block that a field of the request names. */
const ofBlock = <Row extends Activity>(request: BackendRequest, field: string, rows: readonly Row[]) =>
  rows.filter(({ kind }) => kind === request.text(field));

/**
 * Rows are grouped by store name, and the first row supplies the code and image, so stores are
 * expected to have distinct names. A group has at least one row, which makes the index 0 valid.
 */
const storeCounts = (rows: readonly Activity[]) =>
  ranked(rows, ({ store }) => store.name).map(([name, ofStore]) => ({
    name,
    code: ofStore[0].store.code,
    image_url: ofStore[0].store.image_url,
    numbers: total(ofStore),
  }));

export const tasksIn = (request: BackendRequest) => inFilter(request, tasks(request));
/**
 * viewOf picks the ticket view from the request, so the same operations serve each view.
 */
export const ticketsIn = (request: BackendRequest) => inFilter(request, tickets(request, viewOf(request)));
export const missedSalesIn = (request: BackendRequest) => inFilter(request, missedSales(request));
const signInsIn = (request: BackendRequest) => inFilter(request, signIns(request));

export const raised: Measure<Activity> = ['Raised', total];
/**
 * Needs rows with isOpen, which tickets sets to true for any status but Closed.
 */
export const open: Measure<{ isOpen: boolean }> = ['Still open', (rows) => rows.filter(({ isOpen }) => isOpen).length];
export const missed: Measure<Activity> = ['Missed sales', total];
/**
 * Adds up prices, whereas the groups are ranked by value, which is 1 per missed sale. The largest
 * group by count need not have the highest worth.
 */
export const worth: Measure<{ price: number }> = ['Value', (rows) => sumOf(rows, ({ price }) => price)];

/** The insights that count records: tasks, tickets, missed sales and sign-ins. */
export const countOperations: Operations = {
  bring_user_task_status_wise_data: (request) => blocks(tasksIn(request)),
  bring_user_group_task_status_wise_chart: (request) =>
    columnChart('Tasks by status', 'Tasks', byKind(tasksIn(request)), [['Tasks', total]]),
  // The search runs on the finished list, so it hides stores without changing the counts or the
  // order of the others.
  bring_user_task_store_wise_data: (request) => ({
    data: searched(request, storeCounts(ofBlock(request, 'group_name', tasksIn(request))), ({ name, code }) => [
      name,
      code,
    ]),
  }),

  bring_ticket_department_wise_data: (request) => blocks(ticketsIn(request)),
  bring_ticket_variable_radius_department_pie_chart: (request) =>
    pieChart('Tickets by department', byKind(ticketsIn(request)), raised, open),
  Bringtoplevelstoreticketsreport: (request) =>
    columnChart('Stores with the most tickets', 'Tickets', topStores(ticketsIn(request)), [raised, open]),
  // Days without a ticket have no group, and so no place on the axis.
  bring_user_group_wise_ticket_chart: (request) =>
    dualChart('Tickets of the user group', byDay(ticketsIn(request)), raised, open),
  bring_ticket_department_store_wise_data: (request) => ({
    data: storeCounts(ofBlock(request, 'search_text', ticketsIn(request))),
  }),

  bring_los_category_wise_data: (request) => blocks(missedSalesIn(request)),
  bring_los_variable_radius_category_pie_chart: (request) =>
    pieChart('Missed sales by category', byKind(missedSalesIn(request)), missed, worth),
  BringtopstorewiseLOSSData(request) {
    // The chart is built with numbers first, and only the columns are then turned into text, 12
    // into '12'; the line's values stay numbers.
    const chart = dualChart('Stores with the most missed sales', topStores(missedSalesIn(request)), missed, worth);
    // This operation returns its columns as text.
    return { ...chart, yaxisCategories1: { ...chart.yaxisCategories1, Data: chart.yaxisCategories1.Data.map(String) } };
  },
  bring_user_group_wise_los_chart: (request) =>
    dualChart('Missed sales in the stores of the user group', byDay(missedSalesIn(request)), missed, worth),
  bring_los_category_store_wise_data: (request) => ({
    data: storeCounts(ofBlock(request, 'search_text', missedSalesIn(request))),
  }),

  bring_user_wise_login_data: (request) => blocks(signInsIn(request)),
  bring_user_group_wise_user_login_chart: (request) =>
    columnChart('Logins by day', 'Logins', byDay(signInsIn(request)), [['Logins', total]]),
  // Here the groups are users, keyed by name, with the image taken from the first sign-in of each.
  bring_user_wise_user_login_data: (request) => ({
    data: ranked(ofBlock(request, 'search_text', signInsIn(request)), ({ user }) => user.name).map(([name, rows]) => ({
      name,
      image_url: rows[0].user.image,
      numbers: total(rows),
    })),
  }),
};
