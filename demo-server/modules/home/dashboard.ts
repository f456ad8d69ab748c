/*
 * Answers the dashboard requests of the home screens with counts, sales figures and status boxes
 * computed on each call. Task and ticket counts start from a request rewritten by mine, team or
 * toBeResolved, whose flags set which rows the scope functions work on. Sales go through
 * salesBetween, which gives the hours of the user's own store day by day, and its callers flatten
 * these before totalling or charting them. The helpers stand below the operations that use them,
 * which works because they are read only when an operation runs.
 */
import dayjs from 'dayjs';
import { homePeriods } from '../../../src/bpm/home/periods';
import { EnumTypes, QOVStringConsts } from '../../../src/core/constants/enums';
import { periodDates } from '../../../src/core/values/periods';
import { here } from '../../server/http';
import type { BackendRequest, Operations } from '../../server/request';
import { wrapped } from '../../server/responses';
import { organisationOf, storeOf } from '../organisation/data';
import { storeGroups, userGroupsOf } from '../organisation/filters';
import { tasksInScope } from '../tasks/data';
import { ticketsInScope } from '../tickets/data';
import { isExpired, visitStatuses, visitsOf } from '../visits/data';
import { unreadCount } from './alerts';
import { pastDays, salesChart, salesOn, salesTotal } from './salesData';

const { MobileModuleType, TASK_STATUS, TICKET_STATUS } = EnumTypes;
const { Task, Ticket, Visit } = QOVStringConsts;

/** The store-operations dashboards. */
export const dashboardOperations: Operations = {
  // Just the app list and the unread count depend on the request; the logo, poster and messages
  // are the same for everyone.
  get_mobile_brand_dashboard: (request) => ({
    apps: appsOf(request),
    header_color: null,
    logo_url: `${here}/files/wordmark.svg`,
    poster_type: 1,
    poster_url: `${here}/files/poster.svg`,
    notifications_count: unreadCount(request),
    messages,
  }),

  // The first two figures count rows with the status Pending, while the review figure counts every
  // row in its scope.
  BringBpmTasksDashboardData: (request) => ({
    task_pending: pending(tasksInScope(mine(request))),
    teamtask_pending: pending(tasksInScope(team(request))),
    task_pending_review: tasksInScope(toBeResolved(request)).length,
  }),
  BringMyTicketsForVantricDashboard: (request) => ({
    my_tickets: { Pending: pending(ticketsInScope(mine(request), 'ticket')) },
    team_tickets: { Pending: pending(ticketsInScope(team(request), 'ticket')) },
    tickets_to_resolved: { Pending: pending(ticketsInScope(toBeResolved(request), 'ticket')) },
  }),
  BringBpmVisitDashboardData(request) {
    // The dates are compared as text. The added ' 24' keeps the whole last day in: '2024-05-31
    // 23:30' sorts before '2024-05-31 24' but after a bare '2024-05-31'.
    const [from, to] = [request.text('start_date'), `${request.text('end_date')} 24`];
    const visits = visitsOf(request).filter(({ planned }) => planned >= from && planned <= to);
    // Users are compared by identity, so this relies on the visits and the request holding the
    // same user object.
    const own = visits.filter(({ user }) => user === request.user);
    // The team figure goes by store, so the user's own pending visits are in it too.
    return {
      visit_pending: pending(own),
      teamvisit_pending: pending(visits.filter(({ user }) => user.store_id === request.user.store_id)),
      visit_Expired: own.filter(isExpired).length,
    };
  },

  GetBpmRetailDashboardData(request) {
    const { stores, users, departments, regions } = organisationOf(request);
    return {
      Stores: stores.length,
      StoreGroups: storeGroups.length,
      Users: users.length,
      UserGroups: userGroupsOf(request).length,
      Departments: departments.length,
      Regions: regions.length,
    };
  },

  bring_sales_vs_target_info_by_date_type(request) {
    // An unknown code falls back to the first home period.
    const period = homePeriods.find(({ code }) => code === request.text('search_text')) ?? homePeriods[0];
    const { fromDate, toDate } = periodDates(period.name);
    // The conversion rate below is bills per visitor in percent with one decimal: 37 bills from
    // 190 visitors give round(194.7) / 10 = 19.5. Without visitors it is 0, which avoids a
    // division by zero.
    const { sales, target, bills, visitors } = salesTotal(salesBetween(request, fromDate, toDate).flat());
    return {
      sales,
      target,
      stores: 1,
      currency: '₹',
      conversion_rate: visitors ? Math.round((bills / visitors) * 1000) / 10 : 0,
    };
  },
  bring_sales_for_target_hourly_chart: (request) => {
    // The hours of successive days are placed one after another, not added up, so two full days
    // give 24 columns.
    const hours = salesBetween(request, request.text('start_date'), request.text('end_date')).flat();
    return salesChart('Sales by hour', ownStore(request).name, hours, ({ hour }) => dayjs().hour(hour).format('h A'));
  },

  bring_mobile_bpm_home(request) {
    const { sales, target } = monthToDate(request);
    return {
      data: statusBoxes(request),
      sales: inLakhs(sales),
      target: inLakhs(target),
      notifications_count: unreadCount(request),
    };
  },
  bring_mobile_visual_data_Info(request) {
    const { sales, target, bills } = monthToDate(request);
    const header = { notification_count: unreadCount(request), tasks_count: pending(tasksInScope(mine(request))) };
    // The daily average divides by today's day of the month, which is at least 1 and counts today
    // as a full day.
    const cards = [
      {
        Measurement_title: 'Sales this month',
        measurement_value: sales,
        measurement_subtitle: 'Target',
        measurement_subvalue: target,
      },
      {
        Measurement_title: 'Average bill',
        measurement_value: Math.round(sales / bills),
        measurement_subtitle: 'Sales a day',
        measurement_subvalue: Math.round(sales / dayjs().date()),
      },
    ];
    // Page type 3 gets the cards, and any other value gets the two header counts.
    return wrapped(request.number('mobile_page_type') === 3 ? { data: cards } : header);
  },
};

/** Only managers get the sales and visit modules. */
function appsOf({ user }: BackendRequest) {
  const managers: number[] = [MobileModuleType.Dashboard_Sales, MobileModuleType.VisitMonitor];
  // Names and types come straight from the enum, so a module added there reaches every user unless
  // it is also listed in managers.
  return Object.entries(MobileModuleType)
    .filter(([, type]) => user.is_manager || !managers.includes(type))
    .map(([app_name, app_type]) => ({ app_type, app_name }));
}

/**
 * This and the next two helpers differ in two flags: both are true for the user's own work,
 * is_main_user is false for the team's, and from_main_dashboard is false for what is to be
 * resolved.
 */
const mine = (request: BackendRequest) => request.with({ is_main_user: true, from_main_dashboard: true });
const team = (request: BackendRequest) => request.with({ is_main_user: false, from_main_dashboard: true });
const toBeResolved = (request: BackendRequest) => request.with({ is_main_user: true, from_main_dashboard: false });

const pending = (rows: readonly { status: string }[]) => rows.filter(({ status }) => status === 'Pending').length;

const ownStore = (request: BackendRequest) => storeOf(request, request.user);

/**
 * Gives one array of hours per day, up to today. A period that starts in the future gives an empty
 * list, which salesTotal adds up to zeros.
 */
const salesBetween = (request: BackendRequest, from: string, to: string) =>
  pastDays(from, to).map((day) => salesOn(request, ownStore(request), day));

/**
 * pastDays drops the days still to come, so the target covers the month so far and not the whole
 * month.
 */
function monthToDate(request: BackendRequest) {
  const { fromDate, toDate } = periodDates('This Month');
  return salesTotal(salesBetween(request, fromDate, toDate).flat());
}

/**
 * A lakh is 100,000. Rounding to thousands first leaves two decimals: 1,234,567 becomes 1235 / 100
 * = 12.35.
 */
const inLakhs = (amount: number) => Math.round(amount / 1000) / 100;

function statusBoxes(request: BackendRequest) {
  const own = mine(request);
  // The ticket list opens on the last 30 days, and older tickets would be counted but not listed.
  const { fromDate, toDate } = periodDates('Last 30 days');
  // Only the tickets use this window; tasks are read with own, and visits with the plain request.
  const recent = own.with({ start_date: fromDate, end_date: toDate });
  // Makes one box for each status found in the rows, in order of first appearance, so a status
  // without rows has no box. The name is split for reading, as 'InProgress' to 'In Progress',
  // while guid_id keeps the raw status. A status that the map doesn't know gets the id 0.
  const box = (type: number, statuses: Readonly<Record<string, number>>, icon: string, rows: { status: string }[]) =>
    [...new Set(rows.map(({ status }) => status))].map((status) => ({
      type,
      name: status.replaceAll('_', ' ').replace(/([a-z])([A-Z])/g, '$1 $2'),
      count: rows.filter((row) => row.status === status).length,
      status_id: statuses[status] ?? 0,
      icon_family: 'Ionicons',
      icon_name: icon,
      guid_id: `${type}-${status}`,
    }));
  return [
    ...box(Task, TASK_STATUS, 'checkbox-outline', tasksInScope(own)),
    ...box(Ticket, TICKET_STATUS, 'construct-outline', ticketsInScope(recent, 'ticket')),
    ...box(
      Visit,
      visitStatuses,
      'walk-outline',
      visitsOf(request).filter(({ user }) => user === request.user),
    ),
  ];
}

/**
 * Built once when the module loads and shared by all requests. The message field holds a whole
 * HTML page in the first row and a file's address in the other two.
 */
const messages = [
  {
    row_id: 1,
    message_as: 1,
    message_type: 3,
    message: `<!doctype html><meta name="viewport" content="width=device-width">
<body style="margin:0;font:16px/1.5 sans-serif;color:#26283a">
<img src="${here}/files/window-winter.jpg" alt="" style="width:100%;display:block">
<div style="padding:16px"><h2 style="margin:0 0 8px">The winter window goes live on Friday</h2>
<p>Dress the window on Thursday after closing. The figures stand two steps apart, the lights come from the left.</p>
<p>Send the photo of the finished window with the task <b>Window display</b>.</p></div>`,
    notes: 'Winter window goes live on Friday',
  },
  {
    row_id: 2,
    message_as: 2,
    message_type: 1,
    message: `${here}/files/fire-safety.pdf`,
    notes: 'Fire safety: the new plan for every store, to be read before the audit',
  },
  {
    row_id: 3,
    message_as: 3,
    message_type: 2,
    message: `${here}/files/window-spring.jpg`,
    notes: 'A first look at the spring window',
  },
];
