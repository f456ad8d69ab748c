import type { Samples } from '@/testing/samples';
import { sampleRow } from './relatedItem/sampleRow';
import { type DemoScreens, demoScreens } from './screens';

export const samples: Samples<DemoScreens> = {
  table: demoScreens,
  app: 'bpm',
  user: 'manager',
  screens: {
    EarningCharts: { main: true },
    NewInsights: { main: true },
    ScanEcom: { main: true },
    RelatedItem: [{}, { name: 'soldOut', params: (data) => ({ dataRow: { ...sampleRow(data), available_qty: 0 } }) }],
    pagesNeedToUse: { main: true },
    DateTimePickerWithReusableCode: [{}, { name: 'datetime', params: { flag: 'datetime' } }],
  },
};
