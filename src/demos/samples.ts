import type { Samples } from '@/testing/samples';
import { type DemoScreens, demoScreens } from './screens';

export const samples: Samples<DemoScreens> = {
  table: demoScreens,
  app: 'bpm',
  user: 'manager',
  screens: {
    pagesNeedToUse: { main: true },
    DateTimePickerWithReusableCode: [{}, { name: 'datetime', params: { flag: 'datetime' } }],
  },
};
