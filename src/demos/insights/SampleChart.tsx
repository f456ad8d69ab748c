import { ChartCard } from '@/core/charts/ChartCard';
import { type ChartTree, chartOptions, withChartOptions } from '@/core/charts/charts';
import { phoneLook } from '@/core/charts/phoneLook';
import { noEffect } from '../noEffect';

export interface SampleColumns {
  title: string;
  subtitle?: string;
  categories: string[];
  axisTitle: string;
  separators: Parameters<typeof chartOptions>[0];
  series: ChartTree[];
}

/** A column chart of fixed values. */
export function SampleChart({ title, subtitle = '', categories, axisTitle, separators, series }: SampleColumns) {
  const config = withChartOptions(phoneLook, {
    chart: { type: 'column' },
    title: { text: title },
    subtitle: { text: subtitle },
    // Without `max` the axis would end at the last value.
    xAxis: { categories, max: categories.length - 1, crosshair: true },
    yAxis: { min: 0, title: { text: axisTitle } },
    tooltip: {
      shared: true,
      useHTML: true,
      pointFormat: '<span style="color:{series.color}">{series.name}</span>: <b>{point.y:.1f} mm</b><br/>',
    },
    series,
  });
  return (
    <ChartCard data={{ config, options: chartOptions(separators) }} isLoading={false} message="" reload={noEffect} />
  );
}
