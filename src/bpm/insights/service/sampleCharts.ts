import { chartOptions } from '@/core/charts/chartTemplates';
import { type Chart, type ChartTree, withChartOptions } from '@/core/charts/chartTree';
import { phoneLook } from '@/core/charts/phoneLook';
import { chartColors } from '@/core/theme';

const sample = (config: ChartTree): Chart => ({
  options: chartOptions({ decimalPoint: ',', thousandsSep: '.' }),
  config: withChartOptions(phoneLook, config),
});

export const sampleLegend = [
  'Garnd opening status! (10)',
  'Okay not great (3)',
  'Very clean (1)',
  'Good (7)',
  'it was filthy (2)',
  'Other (1)',
];

export const samplePie = sample({
  colors: chartColors.survey,
  chart: { type: 'pie', spacing: [0, 0, 0, 0] },
  title: { text: '' },
  tooltip: { pointFormat: '{series.name}: <b>{point.percentage:.1f}%</b>' },
  accessibility: { point: { valueSuffix: '%' } },
  plotOptions: { pie: { allowPointSelect: true, dataLabels: { enabled: false }, showInLegend: false } },
  series: [
    {
      name: 'Brands',
      colorByPoint: true,
      data: [
        { name: 'Chrome', y: 61.41, sliced: true, selected: true },
        { name: 'Internet Explorer', y: 11.84 },
        { name: 'Firefox', y: 10.85 },
        { name: 'Edge', y: 4.67 },
        { name: 'Safari', y: 4.18 },
        { name: 'Other', y: 7.05 },
      ],
    },
  ],
});

export const sampleColumns = sample({
  chart: { type: 'column' },
  title: { text: 'Monthly Average Sales' },
  subtitle: { text: 'Average Sales' },
  xAxis: {
    categories: ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'],
    crosshair: true,
  },
  yAxis: { min: 0, title: { text: 'Sales (L)' } },
  tooltip: { shared: true, valueDecimals: 1, valueSuffix: ' mm' },
  plotOptions: { column: { borderWidth: 0, groupPadding: 0.12, pointPadding: 0 } },
  series: [
    { name: 'Tokyo', data: [62.4, 58.1, 71.9, 80.3, 77.6, 69.2, 84.5, 88.7, 79.4, 91.8, 104.2, 121.6] },
    { name: 'New York', data: [74.8, 66.3, 70.5, 75.1, 82.9, 86.4, 81.2, 90.6, 85.3, 88.9, 118.7, 132.4] },
    { name: 'London', data: [55.2, 47.6, 52.8, 58.4, 61.7, 66.9, 70.3, 63.5, 60.1, 68.2, 87.5, 109.3] },
    { name: 'Berlin', data: [41.7, 38.9, 45.3, 49.6, 54.2, 51.8, 56.4, 53.1, 57.9, 62.6, 73.4, 90.2] },
  ],
});
