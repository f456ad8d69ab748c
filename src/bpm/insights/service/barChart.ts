import { type ColumnChartPayload, columnChart, withChartOptions } from '@/core/charts/charts';
import { phoneLook } from '@/core/charts/phoneLook';
import { chartColors, colors } from '@/core/theme';
import { withPointSeparators } from '../separators';

const look = withChartOptions(phoneLook, {
  colors: chartColors.service,
  chart: { type: 'bar' },
  yAxis: { min: 0 },
  // The first colour is yellow, which needs an outline on white.
  plotOptions: {
    bar: { borderColor: colors.border, borderWidth: 1, groupPadding: 0.12, pointPadding: 0, maxPointWidth: 32 },
  },
});

/** A chart of the service, as horizontal bars. */
export const barChart = (payload: ColumnChartPayload) => withPointSeparators(columnChart(payload, look));
