import { ungrouped } from '@/core/values/numbers';
import * as s from '@/core/values/shape';
import { escapeMarkup } from '@/platform/webView/pageText';
import { ChartStructures } from './chartTemplates';
import { type Chart, type ChartTree, type ChartValue, withChartOptions } from './chartTree';

/** Unlike `s.list` it keeps nulls: a gap must not shift the later values to other categories. */
const positional =
  <Value>(read: s.Shape<Value>): s.Shape<Value[]> =>
  (value) =>
    Array.isArray(value) ? value.map(read) : [];

/** Some operations return numbers as text, which the chart library rejects. A text that is no number is a gap. */
const point: s.Shape<ChartValue> = (value) => {
  if (typeof value !== 'string') return value as ChartValue;
  const read = Number(ungrouped(value));
  return value.trim() && Number.isFinite(read) ? read : null;
};

/** A series is in the chart library's own form, so it keeps its further options, such as a colour or a stack. */
const series = s.record({ name: s.text, data: positional(point) });

export const columnChartPayload = s.record({
  Title: s.text,
  Subtitle: s.text,
  X_Categories: positional(s.text),
  Y_Axis_Title: s.text,
  ToolTipvalueSuffix: s.text,
  Series: s.list(series),
});
export type ColumnChartPayload = s.Of<typeof columnChartPayload>;

const namedValues = { Name: s.text, Data: positional(point) };

/** The response for columns with a line over them. */
export const dualChartPayload = s.record({
  Title: s.text,
  Subtitle: s.text,
  xaxisCategories: { Data: positional(s.text) },
  /** The columns. */
  yaxisCategories1: namedValues,
  /** The line. */
  yaxisCategories2: namedValues,
});
export type DualChartPayload = s.Of<typeof dualChartPayload>;

/** A slice has no figure where its response has none, and isn't drawn then. */
const sliceFigure: s.Shape<number | null> = (value) => {
  const read = point(value);
  return typeof read === 'number' ? read : null;
};

/** The response for a pie: `y` is a slice's share and `z` its radius. */
export const pieChartPayload = s.record({
  title: s.text,
  series_title: s.text,
  tooltip_y_title: s.text,
  tooltip_z_title: s.text,
  series: s.list({ name: s.text, y: sliceFigure, z: s.number }),
});
export type PieChartPayload = s.Of<typeof pieChartPayload>;

/** A column chart from its response. `look` holds the screen's overrides. */
export function columnChart(payload: ColumnChartPayload, look: ChartTree = {}): Chart {
  const filled = withChartOptions(ChartStructures.conf_bar_single, {
    title: { text: payload.Title },
    subtitle: { text: payload.Subtitle },
    xAxis: { categories: payload.X_Categories },
    yAxis: { title: { text: payload.Y_Axis_Title } },
    tooltip: { valueSuffix: ` ${tooltipText(payload.ToolTipvalueSuffix)}` },
    series: payload.Series,
  });
  return { options: ChartStructures.options_bar_single, config: withChartOptions(filled, look) };
}

/** Columns against the right-hand axis and a line against the left one. */
export function dualChart(payload: DualChartPayload, look: ChartTree = {}): Chart {
  const { conf_bar_dual: template } = ChartStructures;
  const { yaxisCategories1: columns, yaxisCategories2: line } = payload;
  const [leftAxis, rightAxis] = template.yAxis;
  const [columnSeries, lineSeries] = template.series;
  const titled = (axis: ChartTree = {}, text: string) => withChartOptions(axis, { title: { text } });
  const filled = withChartOptions(template, {
    title: { text: payload.Title },
    subtitle: { text: payload.Subtitle },
    xAxis: [{ ...template.xAxis[0], categories: payload.xaxisCategories.Data }],
    yAxis: [titled(leftAxis, line.Name), titled(rightAxis, columns.Name)],
    series: [
      { ...columnSeries, name: columns.Name, data: columns.Data },
      { ...lineSeries, name: line.Name, data: line.Data },
    ],
  });
  return { options: ChartStructures.options_bar_dual, config: withChartOptions(filled, look) };
}

/** A pie whose slices vary in radius. A `negative` one renders the sizes of its values, and signs them in the tooltip. */
export function pieChart(payload: PieChartPayload, look: ChartTree = {}, { negative = false } = {}): Chart {
  const { conf_pie: template } = ChartStructures;
  const sign = negative ? '-' : '';
  const data = negative
    ? payload.series.map((slice) => ({ ...slice, y: slice.y && Math.abs(slice.y), z: Math.abs(slice.z) }))
    : payload.series;
  // Without radii, every slice would shrink to the template's minimum.
  const size = data.some(({ z }) => z > 0) ? {} : { minPointSize: '70%' };
  const lines = [
    '<span style="color:{point.color}">●</span> <b> {point.name}</b><br/>',
    `${tooltipText(payload.tooltip_y_title)}: <b>${sign}{point.y}</b><br/>`,
    payload.tooltip_z_title ? `${tooltipText(payload.tooltip_z_title)}: <b>${sign}{point.z}</b><br/>` : '',
  ];
  const filled = withChartOptions(template, {
    title: { text: payload.title },
    tooltip: { pointFormat: lines.join('') },
    series: [{ ...template.series[0], ...size, name: payload.series_title, data }],
  });
  return { options: ChartStructures.options_pie, config: withChartOptions(filled, look) };
}

/** A text inside a tooltip's format, where braces would be read as fields. */
const tooltipText = (text: string) => escapeMarkup(text).replace(/[{}]/g, (brace) => `&#${brace.charCodeAt(0)};`);

const plotted = s.list({ data: s.list(s.unknown) });

/** Whether any series has a point to plot. */
export const hasPoints = ({ config }: Chart) => plotted(config.series).some(({ data }) => data.length > 0);
