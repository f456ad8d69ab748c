import { type ColumnChartPayload, columnChart } from '@/core/charts/charts';
import { withChartOptions } from '@/core/charts/chartTree';
import { phoneLook } from '@/core/charts/phoneLook';
import { withPointSeparators } from '../separators';

const look = withChartOptions(phoneLook, {
  chart: { type: 'bar' },
  yAxis: { min: 0 },
  plotOptions: {
    bar: { borderWidth: 0, groupPadding: 0.12, pointPadding: 0, maxPointWidth: 32 },
  },
});

/** A chart of the service, as horizontal bars. */
export const barChart = (payload: ColumnChartPayload) => withPointSeparators(columnChart(payload, look));
