import * as s from '@/core/backend/shape';
import { escapeMarkup } from '@/platform/webView/pageText';

/** A function for the chart page, as source text: Hermes can't stringify compiled functions. */
type ChartCode = { readonly $code: string };

export type ChartValue = string | number | boolean | null | ChartCode | readonly ChartValue[] | ChartTree;
/** A tree of chart options. */
export type ChartTree = { readonly [key: string]: ChartValue | undefined };

/** What the chart view renders: the chart's own options, and the library's. */
export type Chart = { readonly options: ChartTree; readonly config: ChartTree };

/** The app's own functions, by identity, so that a look-alike in a response is never executed. */
const written = new Set<string>();

/** The only way to get a function into a chart. */
export function code(source: string): ChartCode {
  written.add(source);
  return { $code: source };
}

export const isCode = (value: object): value is ChartCode =>
  '$code' in value && typeof value.$code === 'string' && written.has(value.$code);

/** The library's options: local time, and the given separators in numbers. */
export const chartOptions = (lang: { decimalPoint: string; thousandsSep: string }) => ({
  global: { useUTC: false },
  lang,
});

const options = chartOptions({ decimalPoint: '.', thousandsSep: ',' });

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
  soptions_crl: options,
  sconf_crl: {
    chart: { type: 'column' },
    title: { text: 'City populations (sample)' },
    xAxis: { categories: ['Delhi', 'Mumbai', 'Kolkata'] },
    series: [{ name: 'Millions', data: [33, 21, 15] }],
  },
  options_pie_sample: options,
  conf_pie_sample: {
    chart: { type: 'pie' },
    title: { text: 'Browser shares (sample)' },
    series: [
      {
        name: 'Share',
        data: [
          ['Chrome', 65],
          ['Safari', 20],
          ['Others', 15],
        ],
      },
    ],
  },
} satisfies Record<string, ChartTree>;

export const { options_bar_single } = ChartStructures;

/** The column template in other colours and with unstyled titles. */
export const conf_bar_single = {
  ...ChartStructures.conf_bar_single,
  colors: ['#7cb5ec', '#434348', '#90ed7d'],
  title: { text: '' },
  subtitle: { text: '' },
};

/** Unlike `s.list` it keeps nulls: a gap must not shift the later values to other categories. */
const positional =
  <Value>(read: s.Shape<Value>): s.Shape<Value[]> =>
  (value) =>
    Array.isArray(value) ? value.map(read) : [];

/** Some operations return numbers as text, which the chart library rejects. */
const point: s.Shape<ChartValue> = (value) =>
  typeof value === 'string' ? Number.parseFloat(value) : (value as ChartValue);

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

/** The response for a pie: `y` is a slice's share and `z` its radius. */
export const pieChartPayload = s.record({
  title: s.text,
  series_title: s.text,
  tooltip_y_title: s.text,
  tooltip_z_title: s.text,
  series: s.list({ name: s.text, y: s.number, z: s.number }),
});
export type PieChartPayload = s.Of<typeof pieChartPayload>;

const isTree = (value: ChartValue | undefined): value is ChartTree =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && !isCode(value);

/** A new tree: `base` with the values of `changes` in place of its own. A list replaces a list whole. */
export function withChartOptions(base: ChartTree, changes: ChartTree): ChartTree {
  const merged: Record<string, ChartValue | undefined> = { ...base };
  for (const [key, value] of Object.entries(changes)) {
    merged[key] = isTree(value) ? mergedInto(merged[key], value) : value;
  }
  return merged;
}

/** Options that meet a list, such as the two y-axes, apply to each of its entries. */
function mergedInto(before: ChartValue | undefined, changes: ChartTree): ChartValue {
  if (Array.isArray(before)) return before.map((entry) => mergedInto(entry, changes));
  return isTree(before) ? withChartOptions(before, changes) : changes;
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
      { ...columnSeries, name: columns.Name, data: columns.Data },
      { ...lineSeries, name: line.Name, data: line.Data },
    ],
  });
  return { options, config: withChartOptions(filled, look) };
}

/** A pie whose slices vary in radius. A `negative` one renders the sizes of its values, and signs them in the tooltip. */
export function pieChart(payload: PieChartPayload, look: ChartTree = {}, { negative = false } = {}): Chart {
  const { conf_pie: template } = ChartStructures;
  const sign = negative ? '-' : '';
  const data = negative
    ? payload.series.map((slice) => ({ ...slice, y: Math.abs(slice.y), z: Math.abs(slice.z) }))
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
  return { options, config: withChartOptions(filled, look) };
}

/** A text inside a tooltip's format, where braces would be read as fields. */
const tooltipText = (text: string) => escapeMarkup(text).replace(/[{}]/g, (brace) => `&#${brace.charCodeAt(0)};`);

const plotted = s.list({ data: s.list(s.unknown) });

/** Whether any series has a point to plot. */
export const hasPoints = ({ config }: Chart) => plotted(config.series).some(({ data }) => data.length > 0);
