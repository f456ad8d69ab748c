import { notBuilt, type Samples } from '@/testing/samples';
import { type WebScreens, webScreens } from './screens';

export const samples: Samples<WebScreens> = {
  table: webScreens,
  app: 'multi',
  user: 'manager',
  screens: {
    HomeFullWeb: notBuilt,
    WebLinkView: notBuilt,
    SignatureCapture: notBuilt,
    ScanForWeb: notBuilt,
  },
};
