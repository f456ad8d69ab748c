import { type Chart, chartOptions } from '@/core/charts/charts';

/** The visit insights and the charts service use "." as both the decimal and the thousands separator. */
export const withPointSeparators = (chart: Chart): Chart => ({
  ...chart,
  options: chartOptions({ decimalPoint: '.', thousandsSep: '.' }),
});
