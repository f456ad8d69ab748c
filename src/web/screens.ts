import type { ScreenTable } from '@/core/navigation/navigation';
import { comingSoon } from '@/core/navigation/placeholder';
import type { CaptureResult } from '@/core/navigation/routeTypes';

export type CaptureRequest = {
  camOpenType: 'scan' | 'capture';
  /** The source of a file. Anything but "cam", "library" and "pdf" lets the user choose camera or gallery. */
  captureType?: 'cam' | 'library' | 'pdf' | 'both' | 'scan';
  /** Both give the uploaded file's URL. */
  captureResultType?: 'image_url' | 'image_data';
  scanResultBackF(result: CaptureResult): void;
};

export type WebScreens = {
  /** Home of tenants with several web modules. The first of all screens. */
  HomeForWebMulti: undefined;
  /** Home of tenants with one web app. */
  HomeForWebSingle: undefined;
  /** One module page; `link` is its path below the tenant's address. */
  HomeFullWeb: { link: string };
  NormalCalendar: undefined;
  /** Choose the dashboard and the colour of the app. */
  settingsForDashboards: undefined;
  MainHome: undefined;
  /** A page at any address, which can ask for the camera. */
  WebLinkView: { link: string };
  AutoSearch: undefined;
  HomeScan: undefined;
  HomeScanWebView: undefined;
  WebLinkViewTest: undefined;
  SignatureCapture: { sendBackData?: unknown; signatureDataBackF(result: CaptureResult): void };
  /** Scan a code, or take or pick a file. */
  ScanForWeb: CaptureRequest;
};

export const webScreens: ScreenTable<WebScreens> = {
  HomeForWebMulti: comingSoon,
  HomeForWebSingle: comingSoon,
  HomeFullWeb: comingSoon,
  NormalCalendar: comingSoon,
  settingsForDashboards: comingSoon,
  MainHome: comingSoon,
  WebLinkView: comingSoon,
  AutoSearch: comingSoon,
  HomeScan: comingSoon,
  HomeScanWebView: comingSoon,
  WebLinkViewTest: comingSoon,
  SignatureCapture: () => require('./capture/SignatureCapture').SignatureCapture,
  ScanForWeb: () => require('./capture/ScanForWeb').ScanForWeb,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends WebScreens {}
  }
}
