import type { ScreenTable } from '@/core/navigation/navigation';

/** What the capture and signature screens return. */
export type CaptureResult =
  | { isSuccess: false }
  | {
      isSuccess: true;
      /** Only from the signature screen: what it was opened with. */
      sendBackData?: unknown;
      fileData: {
        fileName: string;
        /** "barcode" for a code, whose text is then in `url`. */
        fileType: string;
        url: string;
        size: number;
        height?: number;
        width?: number;
        isVertical?: boolean | number;
        originalRotation?: number;
      };
    };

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
  /** A page at any address, which can request a bar code. */
  WebLinkView: { link: string };
  AutoSearch: undefined;
  HomeScan: undefined;
  /** Ignores what `WebLinkView` passes. */
  HomeScanWebView: { item: unknown[]; element_id: string } | undefined;
  WebLinkViewTest: undefined;
  SignatureCapture: { sendBackData?: unknown; signatureDataBackF(result: CaptureResult): void };
  /** Scan a code, or take or pick a file. */
  ScanForWeb: CaptureRequest;
  /** Shown instead of a web page that failed to load. */
  WebError: undefined;
};

export const webScreens: ScreenTable<WebScreens> = {
  HomeForWebMulti: () =>
    (require('./portal/HomeForWebMulti') as typeof import('./portal/HomeForWebMulti')).HomeForWebMulti,
  HomeForWebSingle: () =>
    (require('./portal/HomeForWebSingle') as typeof import('./portal/HomeForWebSingle')).HomeForWebSingle,
  HomeFullWeb: () => (require('./portal/HomeFullWeb') as typeof import('./portal/HomeFullWeb')).HomeFullWeb,
  NormalCalendar: () => (require('./tiles/NormalCalendar') as typeof import('./tiles/NormalCalendar')).NormalCalendar,
  settingsForDashboards: () =>
    (require('./tiles/DashboardSettings') as typeof import('./tiles/DashboardSettings')).DashboardSettings,
  MainHome: () => (require('./tiles/MainHome') as typeof import('./tiles/MainHome')).MainHome,
  WebLinkView: () => (require('./links/WebLinkView') as typeof import('./links/WebLinkView')).WebLinkView,
  AutoSearch: () => (require('./tiles/AutoSearch') as typeof import('./tiles/AutoSearch')).AutoSearch,
  HomeScan: () => (require('./links/HomeScan') as typeof import('./links/HomeScan')).HomeScan,
  HomeScanWebView: () =>
    (require('./links/HomeScanWebView') as typeof import('./links/HomeScanWebView')).HomeScanWebView,
  WebLinkViewTest: () =>
    (require('./links/WebLinkViewTest') as typeof import('./links/WebLinkViewTest')).WebLinkViewTest,
  SignatureCapture: () =>
    (require('./capture/SignatureCapture') as typeof import('./capture/SignatureCapture')).SignatureCapture,
  ScanForWeb: () => (require('./capture/ScanForWeb') as typeof import('./capture/ScanForWeb')).ScanForWeb,
  WebError: () => (require('./WebError') as typeof import('./WebError')).WebError,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends WebScreens {}
  }
}
