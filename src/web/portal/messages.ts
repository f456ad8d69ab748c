import type { RemoteFile } from '@/core/files/sharing';
import * as s from '@/core/values/shape';
import type { Shared } from '@/platform/files/share';
import type { CaptureRequest, CaptureResult } from '../screens';

/** A JSON object posted by a portal page. Pages add fields of their own to match responses to requests. */
export type PageBridgeMessage = Record<string, unknown>;

export type CaptureOptions = Omit<CaptureRequest, 'scanResultBackF'>;
type Share = { shared: Shared; files: RemoteFile[] };

const fileFrom = (captureType: CaptureOptions['captureType']): CaptureOptions => ({
  camOpenType: 'capture',
  captureType,
  captureResultType: 'image_url',
});

/** How the single home opens the capture screen, by `elementtype`. "filegallary" is how the portals spell it. */
export const captureOptions = {
  filegallary: ({ filetype }: PageBridgeMessage) => fileFrom(filetype === 'pdf' ? 'pdf' : 'library'),
  camimage: ({ islivecam }: PageBridgeMessage) => fileFrom(islivecam === true ? 'cam' : 'both'),
  barcode: (): CaptureOptions => ({ camOpenType: 'scan', captureType: 'scan' }),
};

/** The single home's response: the whole request plus what was captured. A cancelled capture has none. */
export function captureResponse(request: PageBridgeMessage, result: CaptureResult): PageBridgeMessage | undefined {
  if (!result.isSuccess) return undefined;
  const { url, fileName, fileType } = result.fileData;
  const name = request.elementtype === 'barcode' ? {} : { doc_file_name: fileName };
  return { ...request, value: url, ...name, doc_type: fileType };
}

const productInfo = s.record({
  title: s.text,
  description: s.text,
  currency: s.text,
  price: s.text,
  sku: s.text,
  pageurl: s.text,
  data: s.list({ imageurl: s.text }),
});

/** The single home's "share" request. */
export function productShare({ info }: PageBridgeMessage): Share {
  const { title, description, currency, price, sku, pageurl, data } = productInfo(info);
  const message = [title, description, currency + price, sku, pageurl].join('  ');
  return {
    shared: { title: 'title', subject: 'Subject', message },
    files: data.map(({ imageurl }) => ({ url: imageurl, mime: 'image/png' })),
  };
}

/** The page element that a capture is for. */
export type PageElement = { element_type: unknown; element_id: string };

type ModuleRequest =
  | { kind: 'logOut'; loginUrl: string }
  | ({ kind: 'share' } & Share)
  | { kind: 'capture'; element: PageElement; options: CaptureOptions };

const moduleMessage = s.record({
  logout_url: s.text,
  subject: s.text,
  email: s.text,
  phone_no: s.text,
  attachments: s.list({ url: s.text, mime: s.text }),
});

const isFilled = (value: unknown): value is string => typeof value === 'string' && value !== '';

/** What a module page wants. A message with several requests counts as the first of log-out, share and capture. */
export function moduleRequest(
  message: PageBridgeMessage,
  { canShare }: { canShare: boolean },
): ModuleRequest | undefined {
  const { retail_logout, share_type, element_id, element_type } = message;
  const { logout_url, subject, email, phone_no, attachments } = moduleMessage(message);

  if (retail_logout === true) return { kind: 'logOut', loginUrl: logout_url };
  if (canShare && isFilled(share_type)) {
    const app = share_type === 'choose' ? undefined : share_type;
    return { kind: 'share', shared: { subject, email, phone: phone_no, app }, files: attachments };
  }
  if (!isFilled(element_id)) return undefined;
  const isPicture = element_type === 'image_url' || element_type === 'image_data';
  return {
    kind: 'capture',
    element: { element_type, element_id },
    options: isPicture ? { camOpenType: 'capture', captureResultType: element_type } : { camOpenType: 'scan' },
  };
}
