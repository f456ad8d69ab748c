/*
 * Joins six operation maps into the insights module: record counts, sales, summaries, resources,
 * top sellers and visit charts.
 */
import type { DemoModule } from '../../server/module';
import { countOperations } from './counts';
import { resourceOperations } from './resources';
import { salesOperations } from './sales';
import { summaryOperations } from './summary';
import { topSellingOperations } from './topSelling';
import { visitChartOperations } from './visits';

export const insights: DemoModule = {
  operations: [
    countOperations,
    salesOperations,
    summaryOperations,
    resourceOperations,
    topSellingOperations,
    visitChartOperations,
  ],
};
