import { get, post } from '@/core/backend/requests';
import { envelope, listUnder, type PageOf, pageOf } from '@/core/backend/responses';
import { dataOr } from '@/core/backend/result';
import { EnumTypes } from '@/core/constants/enums';
import { matching } from '@/core/lists/matching';
import type { PageRequest } from '@/core/lists/usePagedList';
import { currentUser } from '@/core/session/session';
import * as s from '@/core/values/shape';
import type { Tone } from '@/core/widgets/Badge';
import type { StockScreens } from '../screens';

const { Pending, ScanInProcess, Completed, Stock_Updated, Expired } = EnumTypes.STOCK_AUDIT_STATUS;

const stockAudit = s.record({
  guid_id: s.text,
  row_id: s.number,
  facility_row_id: s.number,
  status: s.optional(s.number),
});
export type StockAuditRecord = s.Of<typeof stockAudit>;

/** The backend sends a style in the record of a box. */
const styleRow = s.record({
  box_id: s.number,
  box_code: s.text,
  image_url: s.text,
  total_items: s.number,
  quantity: s.number,
});
export type AuditStyleRow = s.Of<typeof styleRow>;

const skuLine = s.record({
  the_sku: s.text,
  name: s.text,
  /** One or more, separated by commas. */
  the_ean: s.text,
  the_sku_image: s.text,
  color: s.text,
  size: s.text,
  order_quantity: s.number,
  received_quantity: s.number,
  short_quantity: s.number,
});
export type AuditSkuLine = s.Of<typeof skuLine>;

/** A line with the audit's status, as its page reported it. */
export type StyleLine = AuditSkuLine & { status?: number };

export type AuditStyle = Extract<StockScreens['BPMStockAudit'], { flag: 'Variants' }>;

export const statusTones: Record<number, Tone> = {
  [Pending]: 'warning',
  [ScanInProcess]: 'brand',
  [Completed]: 'good',
  [Stock_Updated]: 'good',
  [Expired]: 'danger',
};

/** What an audit offers in a status. The count is blind: system quantities are hidden until it has ended. */
export function offersOf(status: number | undefined) {
  const isClosed = status === Completed || status === Stock_Updated;
  return {
    counting: !isClosed,
    variances: status !== Pending && status !== ScanInProcess,
    mail: isClosed,
    stockUpdate: status === Completed,
  };
}

/** What the codes that are scanned into an audit count as, for those who wait for them. */
export const codesOf = (auditId: number | undefined) => `audit ${auditId}`;

export const auditBody = ({ guid_id, facility_row_id }: Pick<StockAuditRecord, 'guid_id' | 'facility_row_id'>) => ({
  guid_id,
  company_code: currentUser().CompanyCode,
  facility_row_id,
});

export const loadAudit = (guid: string) => get('GetDynamicCycleCountByGuid', guid, envelope(stockAudit));

export const loadStyles = (guid_id: string, facility_row_id: number) =>
  post('bring_dynamic_styles', auditBody({ guid_id, facility_row_id }), listUnder('Boxes', styleRow));

const linesOperation = 'load_dynamic_style_items';

const pageIn = (facility_row_id: number, { page, size }: PageRequest) => ({
  page_number: page,
  page_limit: size,
  company_code: currentUser().CompanyCode,
  facility_row_id,
});

export const loadAllLines = ({ guid_id, facility_row_id }: StockAuditRecord, request: PageRequest) =>
  post(linesOperation, { guid: guid_id, ...pageIn(facility_row_id, request) }, pageOf(skuLine));

/** The operation can't search, so a search loads every page of the style and filters here. */
export async function loadStyleLines(style: AuditStyle, request: PageRequest): Promise<PageOf<StyleLine>> {
  if (!request.search.trim()) return loadStylePage(style, request);
  const lines: StyleLine[] = [];
  for (let page = 1; ; page++) {
    const loaded = await loadStylePage(style, { ...request, page });
    if ('failed' in loaded) return loaded;
    lines.push(...loaded.rows);
    if (loaded.rows.length === 0 || lines.length >= (loaded.total ?? 0)) break;
  }
  return searched(lines, request.search, ({ the_sku, name, the_ean }) => [the_sku, name, the_ean]);
}

function loadStylePage({ stockAuditGuid, styleId, styleCode, facilityId }: AuditStyle, request: PageRequest) {
  const body = { guid: stockAuditGuid, row_id: styleId, search_text: styleCode, ...pageIn(facilityId, request) };
  return post(linesOperation, body, (result): PageOf<StyleLine> => {
    const page = pageOf(skuLine)(result);
    const status = dataOr(envelope({ voucher_status: s.number })(result), undefined)?.voucher_status;
    return 'failed' in page ? page : { ...page, rows: page.rows.map((line) => ({ ...line, status })) };
  });
}

/** The rows that contain the search text, as one page. */
export function searched<Row>(all: Row[], search: string, textsOf: (row: Row) => string[]): PageOf<Row> {
  const rows = matching(all, search, textsOf);
  return { rows, total: rows.length };
}
