import { chartColors, colors, FontSize } from '@/core/theme';
import type { ChartTree } from './chartTree';

const caption = { color: colors.textSoft, fontSize: `${FontSize.s}px` };
const axis = { labels: { style: caption, distance: 8 }, title: { style: caption }, lineColor: colors.line };

/** Fits a chart template to a phone and to the theme. The legend has no room beside the plot, so it goes below. */
export const phoneLook: ChartTree = {
  colors: chartColors.series,
  chart: { backgroundColor: colors.card },
  title: { style: { color: colors.text, fontSize: `${FontSize.m}px`, fontWeight: '600' } },
  subtitle: { style: caption },
  xAxis: axis,
  yAxis: { ...axis, gridLineColor: colors.line, allowDecimals: false, softMin: 0 },
  legend: {
    layout: 'horizontal',
    align: 'center',
    verticalAlign: 'bottom',
    x: 0,
    y: 0,
    floating: false,
    borderWidth: 0,
    shadow: false,
    itemStyle: { ...caption, color: colors.text },
  },
  plotOptions: {
    column: {
      groupPadding: 0.12,
      pointPadding: 0.04,
      borderWidth: 0,
      maxPointWidth: 40,
      // A narrow axis skips labels, so the tooltip names the category.
      tooltip: { headerFormat: '{point.key}<br/>' },
    },
    variablepie: {
      showInLegend: true,
      // The default turns black in the device's dark mode.
      borderColor: colors.card,
      dataLabels: { format: '{point.percentage:.0f}%', distance: 8, style: { ...caption, textOutline: 'none' } },
    },
  },
  tooltip: { backgroundColor: colors.card, style: { color: colors.text } },
  exporting: { enabled: false },
  credits: { enabled: false },
};
