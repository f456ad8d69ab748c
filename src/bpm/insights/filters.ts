import { DataConstants } from '@/core/constants/lists';
import { type GeneralFilterSettings, generalFilters } from '@/core/filterScreens/GeneralFilterScreen';

const { InsightsFilterLeftData, SalesInsightsFilterLeftData, TaskStatusData, TicketStatusData } = DataConstants;

/** Tasks and statuses stay in the record of the charts that can't be filtered by them. */
const sales: GeneralFilterSettings = {
  categories: SalesInsightsFilterLeftData,
  holds: InsightsFilterLeftData.map(({ name }) => name),
};

export const InsightFilter = generalFilters({
  BPMInsightsChartsTasksFilter: { categories: InsightsFilterLeftData, statuses: TaskStatusData },
  BPMInsightsChartsTicketsFilter: { categories: InsightsFilterLeftData, statuses: TicketStatusData },
  BPMInsightsChartsVisitsFilter: sales,
  BPMInsightsChartsLOSFilter: sales,
  BPMInsightsChartsUserLoginFilter: sales,
  BPMInsightsChartsSalesFilter: sales,
  BPMInsightsChartsOnlineSaleFilter: sales,
});
