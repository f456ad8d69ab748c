import { chartOptions } from '@/core/charts/chartTemplates';
import type { Chart } from '@/core/charts/chartTree';

/** The visit insights and the charts service use "." as both the decimal and the thousands separator. */
export const withPointSeparators = (chart: Chart): Chart => ({
  ...chart,
  options: chartOptions({ decimalPoint: '.', thousandsSep: '.' }),
});
