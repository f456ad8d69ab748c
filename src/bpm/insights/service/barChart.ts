import { type Chart, type ColumnChartPayload, chartOptions, columnChart, withChartOptions } from '@/core/charts/charts';
import { phoneLook } from '@/core/charts/phoneLook';
import { chartColors, colors } from '@/core/theme';

const look = withChartOptions(phoneLook, {
  colors: chartColors.service,
  chart: { type: 'bar' },
  yAxis: { min: 0 },
  // The first colour is yellow, which needs an outline on white.
  plotOptions: {
    bar: { borderColor: colors.border, borderWidth: 0.5, groupPadding: 0.12, pointPadding: 0, maxPointWidth: 32 },
  },
});

/** A chart of the service, as horizontal bars. The point is both its decimal and its thousands separator. */
export const barChart = (payload: ColumnChartPayload): Chart => ({
  ...columnChart(payload, look),
  options: chartOptions({ decimalPoint: '.', thousandsSep: '.' }),
});
