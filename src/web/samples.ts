import { ignore, notBuilt, type Samples } from '@/testing/samples';
import { type WebScreens, webScreens } from './screens';

export const samples: Samples<WebScreens> = {
  table: webScreens,
  app: 'multi',
  user: 'manager',
  screens: {
    HomeFullWeb: notBuilt,
    WebLinkView: notBuilt,
    SignatureCapture: { params: { signatureDataBackF: ignore }, main: true },
    ScanForWeb: { params: { camOpenType: 'scan', scanResultBackF: ignore }, main: true },
  },
};
