/*
 * Lays a caller's fixed categories and series over the phone look and passes the result to a chart
 * card, along with library options made from the caller's separators. Nothing is loaded here, so
 * the card gets constant loading and message values and a reload that does nothing.
 */
import { ChartCard } from './ChartCard';
import { chartOptions } from './chartTemplates';
import { type ChartTree, withChartOptions } from './chartTree';
import { phoneLook } from './phoneLook';

export interface FixedColumns {
  title: string;
  subtitle?: string;
  categories: string[];
  axisTitle: string;
  /** Follows each value in the tooltip. */
  unit: string;
  separators: Parameters<typeof chartOptions>[0];
  series: ChartTree[];
}

/** A column chart of fixed values. */
export function FixedColumnChart({
  title,
  subtitle = '',
  categories,
  axisTitle,
  unit,
  separators,
  series,
}: FixedColumns) {
  // Trees merge, so the title gains its text and keeps the look's colour and size. Positions on
  // the axis count from 0: three categories give a maximum of 2.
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
      pointFormat: `<span style="color:{series.color}">{series.name}</span>: <b>{point.y:.1f} ${unit}</b><br/>`,
    },
    series,
  });
  return (
    <ChartCard data={{ config, options: chartOptions(separators) }} isLoading={false} message="" reload={() => {}} />
  );
}
