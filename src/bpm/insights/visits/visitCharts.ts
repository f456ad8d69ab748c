import type { Dayjs } from 'dayjs';
import { unfilteredRequest } from '@/bpm/home/public';
import { withChartOptions } from '@/core/charts/chartTree';
import { phoneLook } from '@/core/charts/phoneLook';
import type { OpeningPeriod } from '@/core/navigation/routeTypes';
import { periodDates } from '@/core/values/periods';
import { type ChartSource, column, dual } from '../charts/chartSources';
import { withPointSeparators } from '../separators';

const columnLook = withChartOptions(phoneLook, { yAxis: { min: 0 } });

const withSeparators = ({ operation, fill }: ChartSource): ChartSource => ({
  operation,
  fill: (response) => withPointSeparators(fill(response)),
});

const visitColumn = (operation: string) => withSeparators(column(operation, columnLook));
const visitDual = (operation: string) => withSeparators(dual(operation));

/** The charts of the first two tabs, by the route's `root`. */
export const visitCharts = {
  Task: [visitColumn('BringStoresTasksComparisonBasicBarChart'), visitDual('BringTaskSalesVsQuantityForASMWeb')],
  Support: [visitColumn('Bringtoplevelstoreticketsreport'), visitDual('Bringtopleveldatewiseticketsreport')],
  LOS: [visitDual('BringtopstorewiseLOSSData'), visitDual('Bringattributewiselosreport')],
};

/** For the route's period; by default the last 30 days. */
export function visitChartBody({ fromDate, toDate }: OpeningPeriod, today: Dayjs) {
  const last30Days = periodDates('Last 30 days', today);
  return unfilteredRequest({ fromDate: fromDate ?? last30Days.fromDate, toDate: toDate ?? last30Days.toDate });
}
