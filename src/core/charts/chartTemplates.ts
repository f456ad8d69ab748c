/*
 * Holds the base option trees that the chart builders fill with titles, categories and series,
 * each next to the library options it goes with. The builders merge into new trees, which matters
 * because the templates share nested objects: a write through one entry would show in others.
 * `satisfies` checks every entry as a chart tree and still keeps its own keys and inferred type,
 * so builders can reach a particular axis or series.
 */
import type { ChartTree } from './chartTree';

/** The library's options: local time, and the given separators in numbers. */
export const chartOptions = (lang: { decimalPoint: string; thousandsSep: string }) => ({
  global: { useUTC: false },
  lang,
});

/**
 * One object serves all the templates' option entries. With these separators, a grouped 1234567.5
 * reads 1,234,567.5.
 */
const options = chartOptions({ decimalPoint: '.', thousandsSep: ',' });

/**
 * Used for both title and subtitle of the single-column template. A builder that supplies only `{
 * text: 'Sales' }` keeps this colour and size, since the merge goes into the tree.
 */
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

/**
 * This is the template's own object under a second name, not a copy. The configuration below is a
 * new object, but its spread is shallow: the axes, tooltip and legend are still the template's,
 * while `colors`, `title` and `subtitle` are replaced whole, which is how the title style goes
 * away.
 */
export const { options_bar_single } = ChartStructures;

/** The column template in other colours and with unstyled titles. */
export const conf_bar_single = {
  ...ChartStructures.conf_bar_single,
  colors: ['#7cb5ec', '#434348', '#90ed7d'],
  title: { text: '' },
  subtitle: { text: '' },
};
