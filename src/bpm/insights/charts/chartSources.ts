import {
  columnChart,
  columnChartPayload,
  dualChart,
  dualChartPayload,
  pieChart,
  pieChartPayload,
} from '@/core/charts/charts';
import type { Chart } from '@/core/charts/chartTree';
import { phoneLook } from '@/core/charts/phoneLook';
import type { Shape } from '@/core/values/shape';

/** A chart's operation, and the shape that turns its response into the chart. */
export type ChartSource = { operation: string; fill: Shape<Chart> };

export const column = (operation: string, look = phoneLook): ChartSource => ({
  operation,
  fill: (response) => columnChart(columnChartPayload(response), look),
});

export const dual = (operation: string): ChartSource => ({
  operation,
  fill: (response) => dualChart(dualChartPayload(response), phoneLook),
});

export const pie = (operation: string, negative = false): ChartSource => ({
  operation,
  fill: (response) => pieChart(pieChartPayload(response), phoneLook, { negative }),
});
