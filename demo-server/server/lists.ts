import type { BackendRequest, Operation } from './request';
import { day } from './time';

/** The names that operations use for the page number and the page size. */
const pageKeys = [
  ['page_number', 'page_limit'],
  ['PageNumber', 'PageSize'],
  ['page_number', 'page_size'],
  ['pagenumber', 'pagesize'],
] as const;

export const byId = <Row extends { row_id: number }>(rows: readonly Row[], id: unknown) =>
  rows.find(({ row_id }) => row_id === id);

export const byGuid = <Row extends { guid_id: string }>(rows: readonly Row[], guid: string) =>
  rows.find(({ guid_id }) => guid_id === guid);

/** The rows that match `search_text`. */
export function searched<Row extends object>(
  request: BackendRequest,
  rows: Row[],
  textsOf: (row: Row) => unknown[] = Object.values,
): Row[] {
  const wanted = request.text('search_text').toLowerCase();
  return wanted ? rows.filter((row) => textsOf(row).join('\n').toLowerCase().includes(wanted)) : rows;
}

/** The requested page, or all rows if the request has no page size. */
export function paged<Row extends object>(request: BackendRequest, rows: Row[]) {
  const [numberKey, sizeKey] = pageKeys.find(([, size]) => request.number(size)) ?? ['', ''];
  const size = request.number(sizeKey) || rows.length;
  const start = (Math.max(request.number(numberKey), 1) - 1) * size;
  return { Data: rows.slice(start, start + size), total_count: rows.length };
}

export const searchedPage = <Row extends object>(
  request: BackendRequest,
  rows: Row[],
  textsOf?: (row: Row) => unknown[],
) => paged(request, searched(request, rows, textsOf));

/** Whether a date is within the request's `start_date` and `end_date`, by whole days. */
export function periodOf(request: BackendRequest) {
  const [from, to] = [day(request.text('start_date')), day(request.text('end_date'))];
  return (date: string) => (!from || date.slice(0, 10) >= from) && (!to || date.slice(0, 10) <= to);
}

/**
 * A kind of `voucher_list_data`: searches and pages the rows, and filters those that have `created_date` or `status_id`
 * by the period and by `voucher_status`.
 */
export const voucherList =
  <Row extends object>(rowsOf: (request: BackendRequest) => Row[], textsOf?: (row: Row) => unknown[]): Operation =>
  (request) => {
    const status = request.number('voucher_status');
    const isInPeriod = periodOf(request);
    const matches = ({ created_date, status_id }: { created_date?: string; status_id?: number }) =>
      (!created_date || isInPeriod(created_date)) && (!status || !status_id || status_id === status);
    return searchedPage(request, rowsOf(request).filter(matches), textsOf);
  };

/** A `get_dropdown_*` response, whose rows have their guid in `parent_option_id`. */
export const dropdownOf = (rows: readonly { id: number; name: string; guid_id: string }[]) => ({
  list_model: rows.map((row) => ({ ...row, parent_option_id: row.guid_id })),
  total_count: rows.length,
});
