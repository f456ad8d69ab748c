import type { ScreenTable } from '@/core/navigation/navigation';
import type { FilterData, FilterRequest, OpeningPeriod } from '@/core/navigation/routeTypes';

/** The period of an insight, and the row it was opened from. */
type InsightRequest<Flag extends string = string> =
  (OpeningPeriod & { dateRangeId?: number; type?: number; pageTitle?: string; flag?: Flag }) | undefined;

/** The body of the charts service's chart operations. Ids are joined by commas. */
export type ChartsServiceFilterData = {
  start_date?: string;
  end_date?: string;
  task_status_id?: number;
  categories_ids?: string;
  department_ids?: string;
  reasons_ids?: string;
  region_ids?: string;
  state_ids?: string;
  store_group_ids?: string;
  storetypes_ids?: string;
  tasks_ids?: string;
  user_group_ids?: string;
};

/** Chooses a count list, and is its title. */
export type CountFlag =
  | 'Tasks Status Wise'
  | 'Tickets Store Wise'
  | 'JobWorks Store Wise'
  | 'LOS Store Wise'
  | 'User Login User Wise'
  | 'Sales Store Wise'
  | 'Online Sale Channel Wise'
  | 'Online Returns Channel Wise';

export type InsightScreens = {
  /** The insights of a category; `root` picks the charts that they open. */
  BPMInsightsResourceList: { params?: { dataRow?: { type: number; name: string } }; root?: string } | undefined;
  BPMInsightsFilter: FilterRequest<ChartsServiceFilterData> & { lombaToken: string };
  BPMInsightsChartsTasks: InsightRequest;
  BPMInsightsChartsTickets: InsightRequest<'jobWork'>;
  BPMInsightsChartsVisits:
    | (OpeningPeriod & { pageTitle?: string; root?: 'Task' | 'Support' | 'LOS'; statusId?: number })
    | undefined;
  BPMInsightsChartsLOS: InsightRequest;
  BPMInsightsChartsUserLogin: InsightRequest;
  BPMInsightsChartsSales: InsightRequest;
  BPMInsightsChartsTasksFilter: FilterRequest;
  BPMInsightsChartsTicketsFilter: FilterRequest;
  BPMInsightsChartsVisitsFilter: FilterRequest;
  BPMInsightsChartsLOSFilter: FilterRequest;
  BPMInsightsChartsUserLoginFilter: FilterRequest;
  BPMInsightsChartsSalesFilter: FilterRequest;
  BPMInsightsChartsOnlineSale: InsightRequest<'onlineSales' | 'onlineReturns'>;
  BPMInsightsChartsOnlineSaleFilter: FilterRequest;
  /** What is behind a block, by store, user or channel. */
  BPMInsightsCountList: OpeningPeriod & {
    flag: CountFlag;
    dataRow: { name_text: string };
    filterData?: FilterData;
    /** The block was narrowed by a filter that this list's operation doesn't take. */
    ignoresFilter?: boolean;
  };
  /** Last week's sales, or the top styles of the last week or month. */
  BPMTopSellingStylesAndSales: { flag: 'LWSales' | 'LWStyles' | 'LMStyles' };
  IAQuestionChart: undefined;
};

const charts = () =>
  (require('./charts/InsightChartScreen') as typeof import('./charts/InsightChartScreen')).InsightChartScreen;
const filter = () => (require('./filters') as typeof import('./filters')).InsightFilter;

export const insightScreens: ScreenTable<InsightScreens> = {
  BPMInsightsResourceList: () =>
    (require('./resources/InsightResourceList') as typeof import('./resources/InsightResourceList'))
      .InsightResourceList,
  BPMInsightsFilter: () =>
    (require('./service/ServiceFilterScreen') as typeof import('./service/ServiceFilterScreen')).ServiceFilterScreen,
  BPMInsightsChartsTasks: charts,
  BPMInsightsChartsTickets: charts,
  BPMInsightsChartsVisits: () =>
    (require('./visits/VisitInsights') as typeof import('./visits/VisitInsights')).VisitInsights,
  BPMInsightsChartsLOS: charts,
  BPMInsightsChartsUserLogin: charts,
  BPMInsightsChartsSales: charts,
  BPMInsightsChartsTasksFilter: filter,
  BPMInsightsChartsTicketsFilter: filter,
  BPMInsightsChartsVisitsFilter: filter,
  BPMInsightsChartsLOSFilter: filter,
  BPMInsightsChartsUserLoginFilter: filter,
  BPMInsightsChartsSalesFilter: filter,
  BPMInsightsChartsOnlineSale: charts,
  BPMInsightsChartsOnlineSaleFilter: filter,
  BPMInsightsCountList: () =>
    (require('./counts/InsightCountList') as typeof import('./counts/InsightCountList')).InsightCountList,
  BPMTopSellingStylesAndSales: () =>
    (require('./topSelling/TopSelling') as typeof import('./topSelling/TopSelling')).TopSelling,
  IAQuestionChart: () => (require('./service/ServiceCharts') as typeof import('./service/ServiceCharts')).ServiceCharts,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends InsightScreens {}
  }
}
