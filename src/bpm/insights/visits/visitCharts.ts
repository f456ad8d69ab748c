import type { Dayjs } from 'dayjs';
import { unfilteredRequest } from '@/bpm/home/public';
import { columnChart, columnChartPayload, dualChart, dualChartPayload, withChartOptions } from '@/core/charts/charts';
import { phoneLook } from '@/core/charts/phoneLook';
import type { OpeningPeriod } from '@/core/navigation/routeTypes';
import { periodDates } from '@/core/values/periods';
import type { ChartSource } from '../charts/requests';
import { withPointSeparators } from '../separators';

const columnLook = withChartOptions(phoneLook, { yAxis: { min: 0 } });

const column = (operation: string): ChartSource => ({
  operation,
  fill: (response) => withPointSeparators(columnChart(columnChartPayload(response), columnLook)),
});

const dual = (operation: string): ChartSource => ({
  operation,
  fill: (response) => withPointSeparators(dualChart(dualChartPayload(response), phoneLook)),
});

/** The charts of the first two tabs, by the route's `root`. */
export const visitCharts = {
  Task: [column('BringStoresTasksComparisonBasicBarChart'), dual('BringTaskSalesVsQuantityForASMWeb')],
  Support: [column('Bringtoplevelstoreticketsreport'), dual('Bringtopleveldatewiseticketsreport')],
  LOS: [dual('BringtopstorewiseLOSSData'), dual('Bringattributewiselosreport')],
};

/** For the route's period; by default the last 30 days. */
export function visitChartBody({ fromDate, toDate }: OpeningPeriod, today: Dayjs) {
  const last30Days = periodDates('Last 30 days', today);
  return unfilteredRequest({ fromDate: fromDate ?? last30Days.fromDate, toDate: toDate ?? last30Days.toDate });
}
