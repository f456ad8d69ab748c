import { columnChart, columnChartPayload, dualChart, dualChartPayload, withChartOptions } from '@/core/charts/charts';
import { phoneLook } from '@/core/charts/phoneLook';
import type { OpeningPeriod } from '@/core/navigation/routeTypes';
import { chartColors } from '@/core/theme';
import { periodDates } from '@/core/values/periods';
import type { ChartSource } from '../charts/requests';
import { withPointSeparators } from '../separators';

const columnLook = withChartOptions(phoneLook, { colors: chartColors.visits, yAxis: { min: 0 } });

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

/** The screen has no filter, so only the period is filled in; by default the last 30 days. */
export function visitChartBody({ fromDate, toDate }: OpeningPeriod) {
  const last30Days = periodDates('Last 30 days');
  return {
    user_group_ids: '',
    store_group_ids: '',
    storetypes_ids: '',
    state_ids: '',
    tasks_ids: '',
    tab_name: '',
    dasboard_name: '',
    group_name: '',
    start_date: fromDate ?? last30Days.fromDate,
    end_date: toDate ?? last30Days.toDate,
  };
}
