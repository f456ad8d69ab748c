import { ignore, type Samples } from '@/testing/samples';
import { type WebScreens, webScreens } from './screens';

export const samples: Samples<WebScreens> = {
  table: webScreens,
  app: 'multi',
  user: 'manager',
  screens: {
    HomeForWebMulti: { main: true },
    HomeForWebSingle: { app: 'single', main: true },
    HomeFullWeb: { params: { link: 'web/help' } },
    SignatureCapture: { params: { signatureDataBackF: ignore }, main: true },
    ScanForWeb: { params: { camOpenType: 'scan', scanResultBackF: ignore }, main: true },
    MainHome: { app: 'bpm' },
    WebLinkView: { params: { link: '/pages/catalogue' } },
  },
};
