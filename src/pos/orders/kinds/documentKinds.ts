import { get } from '@/core/backend/requests';
import { envelope, type PageOf } from '@/core/backend/responses';
import type { APICallResult } from '@/core/backend/result';
import type { PageRequest } from '@/core/lists/usePagedList';
import type { PdfDocument } from '../documentPdf';
import {
  type OmniOrderDetail,
  type OmniOrderRow,
  omniDetail,
  orderDetail,
  type POSOrderDetail,
  type POSOrderRow,
  type POSReturnDetail,
  returnDetail,
} from '../records';
import { type FilterFields, loadOmniOrders, loadStoreDocuments } from '../requests';
import type { DocumentDetails, DocumentFlag, DocumentRows } from '../screens';
import { omniCard, omniItems, omniSummary } from './omniTexts';
import { orderItems, orderSummary, returnItems, returnSummary, storeCard } from './storeTexts';
import type { CardTexts, ItemTexts, SummaryTexts } from './texts';

export type DocumentRow = POSOrderRow | OmniOrderRow;
type DocumentDetail = POSOrderDetail | POSReturnDetail | OmniOrderDetail;

export type RowAction = 'Return' | 'Recall' | 'Remove' | 'Print';

/** A kind's functions only ever get what its own loaders returned, so the screens can treat all kinds alike. */
export type DocumentKind<Row = DocumentRow, Detail = DocumentDetail> = {
  /** The route parameters that carry the list row and the loaded detail. */
  rowParam: keyof DocumentRows;
  detailParam: keyof DocumentDetails;
  actions: readonly RowAction[];
  loadPage(request: PageRequest, filter: FilterFields): Promise<PageOf<Row>>;
  loadDetail(guid: string): Promise<APICallResult<Detail>>;
  title(row: Row | undefined, detail: Detail | undefined): string | undefined;
  card(row: Row, currency: string): CardTexts;
  summary(row: Row, detail: Detail | undefined, currency: string): SummaryTexts;
  items(detail: Detail, currency: string): ItemTexts[];
  pdf?(row: Row): PdfDocument;
};

const pdfAs =
  (flag: PdfDocument['flag']) =>
  (row: POSOrderRow): PdfDocument => ({ flag, guid: row.guid_id, number: row.pos_invoicenumber });

const order: DocumentKind<POSOrderRow, POSOrderDetail> = {
  rowParam: 'orderDetailsFromList',
  detailParam: 'orderDetails',
  actions: ['Return', 'Print'],
  loadPage: (request, filter) => loadStoreDocuments('order', request, filter),
  loadDetail: (guid) => get('get_posorder_data_for_web', guid, envelope(orderDetail)),
  title: (row) => row?.pos_invoicenumber,
  card: storeCard,
  summary: orderSummary,
  items: orderItems,
  pdf: pdfAs('order'),
};

const holdBill: typeof order = {
  ...order,
  rowParam: 'holdBillDetailsFromList',
  actions: ['Recall', 'Remove', 'Print'],
  loadPage: (request, filter) => loadStoreDocuments('holdBill', request, filter),
  // An invoice would pass for proof of payment.
  pdf: undefined,
};

const posReturn: DocumentKind<POSOrderRow, POSReturnDetail> = {
  rowParam: 'returnDetailsFromList',
  detailParam: 'returnDetails',
  actions: ['Print'],
  loadPage: (request, filter) => loadStoreDocuments('return', request, filter),
  loadDetail: (guid) => get('get_posreturn_data', guid, envelope(returnDetail)),
  title: (row, detail) => detail?.CreditnoteNumber || row?.pos_invoicenumber,
  card: storeCard,
  summary: returnSummary,
  items: returnItems,
  pdf: pdfAs('return'),
};

const omniOrder: DocumentKind<OmniOrderRow, OmniOrderDetail> = {
  rowParam: 'omniOrderDetailsFromList',
  detailParam: 'omniOrderDetails',
  actions: ['Return', 'Print'],
  loadPage: loadOmniOrders,
  loadDetail: (guid) => get('get_online_order_details_by_guid', guid, envelope(omniDetail)),
  title: (row) => row?.channel_order_id,
  card: omniCard,
  summary: omniSummary,
  items: omniItems,
};

/** The backend has no operation that lists omni returns. */
const omniReturn: typeof omniOrder = {
  ...omniOrder,
  rowParam: 'omniReturnDetailsFromList',
  detailParam: 'omniReturnDetails',
  actions: ['Print'],
  loadPage: async () => ({ rows: [] }),
  loadDetail: (guid) => get('get_posreturn_data', guid, envelope(omniDetail)),
};

/** The backend has no operations at all for credit bills. */
export const documentKinds: Record<DocumentFlag, { title: string; kind?: DocumentKind }> = {
  order: { title: 'Orders', kind: order },
  return: { title: 'Returns', kind: posReturn },
  holdBill: { title: 'Hold Bills', kind: holdBill },
  omniOrder: { title: 'Omni Orders', kind: omniOrder },
  omniReturn: { title: 'Omni Returns', kind: omniReturn },
  creditBill: { title: 'Credit Bills' },
};
