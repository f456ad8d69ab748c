import type { FilterScreen } from '@/core/filters/listFilters';
import type { FilterData } from '@/core/navigation/routeTypes';
import type { CountFlag } from '../screens';
import { type ChartSource, column, dual, pie } from './chartSources';
import { jobWork, onlineReturns } from './requests';

/** A tab of "Growth Metrics", with a chart, a chart of the chosen user group, or both. */
type ChartTab = { name: string; chart?: ChartSource; groupChart?: ChartSource };

export type InsightVariant = {
  title: string;
  filterScreen: FilterScreen<FilterData>;
  /** Opens with the status chip "All". */
  hasStatus?: boolean;
  /** Added to every request body. */
  fields?: { los_filter_type: number };
  blocksOperation: string;
  tabs: readonly [ChartTab, ChartTab?];
  /** Every change of the filter loads the user groups again, not only a closed period or status chip. */
  alwaysReloadsGroups?: boolean;
  /** The list that a block opens, and whether it gets the whole filter or only the period. */
  counts: { flag: CountFlag; withFilter?: boolean };
};

const tasks: InsightVariant = {
  title: 'Task Insights',
  filterScreen: 'BPMInsightsChartsTasksFilter',
  hasStatus: true,
  blocksOperation: 'bring_user_task_status_wise_data',
  tabs: [{ name: 'User Group', groupChart: column('bring_user_group_task_status_wise_chart') }],
  counts: { flag: 'Tasks Status Wise' },
};

const tickets: InsightVariant = {
  title: 'Ticket Insights',
  filterScreen: 'BPMInsightsChartsTicketsFilter',
  hasStatus: true,
  blocksOperation: 'bring_ticket_department_wise_data',
  tabs: [
    { name: 'Department', chart: pie('bring_ticket_variable_radius_department_pie_chart') },
    {
      name: 'UserGroup',
      chart: column('Bringtoplevelstoreticketsreport'),
      groupChart: dual('bring_user_group_wise_ticket_chart'),
    },
  ],
  counts: { flag: 'Tickets Store Wise' },
};

const missedSales: InsightVariant = {
  title: 'LOS Insights',
  filterScreen: 'BPMInsightsChartsLOSFilter',
  blocksOperation: 'bring_los_category_wise_data',
  tabs: [
    { name: 'Category', chart: pie('bring_los_variable_radius_category_pie_chart') },
    {
      name: 'User Group',
      chart: dual('BringtopstorewiseLOSSData'),
      groupChart: dual('bring_user_group_wise_los_chart'),
    },
  ],
  alwaysReloadsGroups: true,
  counts: { flag: 'LOS Store Wise' },
};

const logins: InsightVariant = {
  title: 'User Login Insights',
  filterScreen: 'BPMInsightsChartsUserLoginFilter',
  blocksOperation: 'bring_user_wise_login_data',
  tabs: [{ name: 'UserGroup', groupChart: column('bring_user_group_wise_user_login_chart') }],
  counts: { flag: 'User Login User Wise' },
};

const sales: InsightVariant = {
  title: 'Sales Insights',
  filterScreen: 'BPMInsightsChartsSalesFilter',
  blocksOperation: 'bring_store_sales_and_target_data',
  tabs: [{ name: 'Date wise', chart: column('bring_sales_vs_target_bar_chart') }],
  counts: { flag: 'Sales Store Wise', withFilter: true },
};

const online = (subject: 'Sales' | 'Returns', flag: CountFlag): InsightVariant => ({
  title: `Online ${subject}`,
  filterScreen: 'BPMInsightsChartsOnlineSaleFilter',
  blocksOperation: 'bring_store_online_sales_data',
  tabs: [
    { name: subject, chart: column('bring_online_sales_bar_chart') },
    { name: `Net & Gross ${subject}`, chart: pie('bring_online_sales_pie_chart', subject === 'Returns') },
  ],
  counts: { flag },
});

/** A screen's usual variant, and the one that a route flag chooses instead. */
export type ScreenVariants = { usual: InsightVariant; flagged?: Record<string, InsightVariant> };

export const variants = {
  BPMInsightsChartsTasks: { usual: tasks },
  BPMInsightsChartsTickets: {
    usual: tickets,
    flagged: { jobWork: { ...tickets, fields: jobWork, counts: { flag: 'JobWorks Store Wise' } } },
  },
  BPMInsightsChartsLOS: { usual: missedSales },
  BPMInsightsChartsUserLogin: { usual: logins },
  BPMInsightsChartsSales: { usual: sales },
  BPMInsightsChartsOnlineSale: {
    usual: online('Sales', 'Online Sale Channel Wise'),
    flagged: { onlineReturns: { ...online('Returns', 'Online Returns Channel Wise'), fields: onlineReturns } },
  },
} satisfies Record<string, ScreenVariants>;
