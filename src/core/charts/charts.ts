import * as s from '@/core/backend/shape';
import { escapeMarkup } from '@/platform/webView/pageText';

/** A function for the chart page, as source text: Hermes can't stringify compiled functions. */
type ChartCode = { readonly $code: string };

export type ChartValue = string | number | boolean | null | ChartCode | readonly ChartValue[] | ChartTree;
/** A tree of chart options. */
export type ChartTree = { readonly [key: string]: ChartValue | undefined };

/** What the chart view renders: the chart's own options, and the library's. */
type Chart = { readonly options: ChartTree; readonly config: ChartTree };

/** The app's own functions, by identity, so that a look-alike in a response is never executed. */
const written = new Set<string>();

/** The only way to get a function into a chart. */
export function code(source: string): ChartCode {
  written.add(source);
  return { $code: source };
}

export const isCode = (value: object): value is ChartCode =>
  '$code' in value && typeof value.$code === 'string' && written.has(value.$code);

const options = {
  global: { useUTC: false },
  lang: { decimalPoint: '.', thousandsSep: ',' },
} satisfies ChartTree;

const headline = { text: '', style: { color: '#333333', fontSize: '18px' } };

/** Chart templates. Never mutated: the builders below return copies. */
export const ChartStructures = {
  options_bar_single: options,
  conf_bar_single: {
    colors: ['#02b8ab', '#fd625e', '#39AFD5'],
    chart: { type: 'column' },
    title: headline,
    subtitle: headline,
    xAxis: { categories: [], title: { text: null } },
    yAxis: { title: { text: '', align: 'high' }, labels: { overflow: 'justify' } },
    tooltip: { valueSuffix: '', headerFormat: '<span style="font-size:10px">{series.name}</span><br/>' },
    legend: {
      layout: 'vertical',
      align: 'right',
      verticalAlign: 'top',
      x: -40,
      y: 80,
      floating: true,
      borderWidth: 1,
      backgroundColor: '#FFFFFF',
      shadow: true,
    },
    credits: { enabled: false },
    series: [],
  },
  options_bar_dual: options,
  conf_bar_dual: {
    chart: { zoomType: 'xy' },
    title: { text: '' },
    subtitle: { text: '' },
    xAxis: [{ categories: [], crosshair: true }],
    yAxis: [
      { labels: { style: { color: '#ff0000' } }, title: { text: '', style: { color: '#000' } } },
      { title: { text: '', style: { color: '#fcba03' } }, labels: { style: { color: '#0335fc' } }, opposite: true },
    ],
    tooltip: { shared: true },
    legend: {
      layout: 'vertical',
      align: 'left',
      x: 120,
      verticalAlign: 'top',
      y: 100,
      floating: true,
      backgroundColor: '#FFFFFF',
    },
    series: [
      { name: '', type: 'column', yAxis: 1, data: [], tooltip: { valueSuffix: '' } },
      { name: '', type: 'spline', data: [], tooltip: { valueSuffix: '' } },
    ],
  },
  options_pie: options,
  conf_pie: {
    chart: { type: 'variablepie' },
    title: { text: '' },
    tooltip: { headerFormat: '', pointFormat: '' },
    series: [{ minPointSize: 10, innerSize: '20%', zMin: 0, name: '', data: [] }],
  },
} satisfies Record<string, ChartTree>;

/** Unlike `s.list` it keeps nulls: a gap must not shift the later values to other categories. */
const positional =
  <Value>(read: s.Shape<Value>): s.Shape<Value[]> =>
  (value) =>
    Array.isArray(value) ? value.map(read) : [];

const point: s.Shape<ChartValue> = (value) => (typeof value === 'string' ? toNumber(value) : (value as ChartValue));

export const columnChartPayload = s.record({
  Title: s.text,
  Subtitle: s.text,
  X_Categories: positional(s.text),
  Y_Axis_Title: s.text,
  ToolTipvalueSuffix: s.text,
  Series: s.list({ name: s.text, data: positional(point) }),
});
export type ColumnChartPayload = s.Of<typeof columnChartPayload>;

type NamedValues = { Name: string; Data: readonly (number | string | null)[] };

/** The response for columns with a line over them. */
export type DualChartPayload = {
  Title: string;
  Subtitle: string;
  xaxisCategories: { Data: readonly string[] };
  /** The columns. */
  yaxisCategories1: NamedValues;
  /** The line. */
  yaxisCategories2: NamedValues;
};

/** The response for a pie. */
export type PieChartPayload = {
  title: string;
  series_title: string;
  tooltip_y_title: string;
  tooltip_z_title?: string;
  series: readonly ChartTree[];
};

const isTree = (value: ChartValue | undefined): value is ChartTree =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && !isCode(value);

/** A new tree: `base` with the values of `changes` in place of its own. Lists are replaced whole. */
function withChartOptions(base: ChartTree, changes: ChartTree): ChartTree {
  const merged: Record<string, ChartValue | undefined> = { ...base };
  for (const [key, value] of Object.entries(changes)) {
    const before = merged[key];
    merged[key] = isTree(before) && isTree(value) ? withChartOptions(before, value) : value;
  }
  return merged;
}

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
  return { options, config: withChartOptions(filled, look) };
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
      { ...columnSeries, name: columns.Name, data: columns.Data.map(toNumber) },
      { ...lineSeries, name: line.Name, data: line.Data.map(toNumber) },
    ],
  });
  return { options, config: withChartOptions(filled, look) };
}

/** Some operations return numbers as text, which the chart library rejects. */
const toNumber = (value: number | string | null) => (typeof value === 'string' ? Number.parseFloat(value) : value);

/** A pie whose slices vary in radius. */
export function pieChart(payload: PieChartPayload, look: ChartTree = {}): Chart {
  const { conf_pie: template } = ChartStructures;
  const lines = [
    '<span style="color:{point.color}">●</span> <b> {point.name}</b><br/>',
    `${tooltipText(payload.tooltip_y_title)}: <b>{point.y}</b><br/>`,
    payload.tooltip_z_title ? `${tooltipText(payload.tooltip_z_title)}: <b>{point.z}</b><br/>` : '',
  ];
  const filled = withChartOptions(template, {
    title: { text: payload.title },
    tooltip: { pointFormat: lines.join('') },
    series: [{ ...template.series[0], name: payload.series_title, data: payload.series }],
  });
  return { options, config: withChartOptions(filled, look) };
}

/** A text inside a tooltip's format, where braces would be read as fields. */
const tooltipText = (text: string) => escapeMarkup(text).replace(/[{}]/g, (brace) => `&#${brace.charCodeAt(0)};`);
