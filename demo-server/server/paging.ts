import type { BackendRequest } from './request';

/** What operations call the page's number and its size. */
const pageKeys = [
  ['page_number', 'page_limit'],
  ['PageNumber', 'PageSize'],
  ['page_number', 'page_size'],
  ['pagenumber', 'pagesize'],
] as const;

/** The rows whose texts hold what was searched for; all of them when nothing was. */
export function found<Row extends object>(
  request: BackendRequest,
  rows: Row[],
  textsOf: (row: Row) => unknown[] = Object.values,
): Row[] {
  const wanted = request.text('search_text').toLowerCase();
  return wanted ? rows.filter((row) => textsOf(row).join('\n').toLowerCase().includes(wanted)) : rows;
}

/** The page that was asked for, or everything where the request knows no pages. */
export function paged<Row extends object>(request: BackendRequest, rows: Row[]) {
  const [numberKey, sizeKey] = pageKeys.find(([, size]) => request.number(size)) ?? ['', ''];
  const size = request.number(sizeKey) || rows.length;
  const start = (Math.max(request.number(numberKey), 1) - 1) * size;
  return { Data: rows.slice(start, start + size), total_count: rows.length };
}
