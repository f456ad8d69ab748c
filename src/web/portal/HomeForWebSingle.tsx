import { shareDownloads } from '@/core/files/sharing';
import { ScreenBody } from '@/core/frame/Screen';
import { log } from '@/core/log';
import { go } from '@/core/navigation/navigation';
import { useBackKey } from '@/core/navigation/useBackKey';
import { useAuth } from '@/core/session/auth';
import { signInAddress } from '@/core/session/portal';
import type { CaptureResult } from '../screens';
import { readDeviceData } from './deviceData';
import { type CaptureOptions, captureOptions, captureResponse, type PageBridgeMessage, productShare } from './messages';
import { PortalView, usePortalPage } from './PortalView';

/** The whole portal in one web view, starting at its sign-in page. */
export function HomeForWebSingle() {
  const { clearConfig } = useAuth();
  const page = usePortalPage({ clears: true });
  useBackKey(() => page.view.current?.goBack());

  const receive = (request: PageBridgeMessage) => {
    const services = { send: page.send, clearConfig };
    handlers.get(request.elementtype)?.(request, services);
  };

  return (
    <ScreenBody header={null}>
      <PortalView page={page} address={page.portal && signInAddress(page.portal)} onMessage={receive} />
    </ScreenBody>
  );
}

type Services = { send(response: PageBridgeMessage): void; clearConfig(): unknown };
type Handler = (request: PageBridgeMessage, services: Services) => unknown;

const respondTo =
  (request: PageBridgeMessage, { send }: Services) =>
  (result: CaptureResult) => {
    const response = captureResponse(request, result);
    if (!response) return;
    // Not the value: a download URL gives access to its file.
    log('ToWeb : ', response.elementtype, response.doc_file_name ?? '');
    send(response);
  };

const capture =
  (optionsOf: (request: PageBridgeMessage) => CaptureOptions): Handler =>
  (request, services) =>
    go('ScanForWeb', { ...optionsOf(request), scanResultBackF: respondTo(request, services) });

const sign: Handler = (request, services) =>
  go('SignatureCapture', { sendBackData: request, signatureDataBackF: respondTo(request, services) });

const share: Handler = (request) => {
  const { shared, files } = productShare(request);
  return shareDownloads(shared, files, { skipFailed: true });
};

/** By `elementtype`. */
const handlers = new Map<unknown, Handler>([
  ['apptestdata', async (request, { send }) => send({ ...request, ...(await readDeviceData()) })],
  ['filegallary', capture(captureOptions.filegallary)],
  ['camimage', capture(captureOptions.camimage)],
  ['barcode', capture(captureOptions.barcode)],
  ['signature', sign],
  // The reset itself ends on the configuration screen.
  ['gotoconfig', (_, { clearConfig }) => clearConfig()],
  ['share', share],
]);
