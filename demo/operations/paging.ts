import type { Ask } from './ask';

/** What operations call the page's number and its size. */
const pageKeys = [
  ['page_number', 'page_limit'],
  ['PageNumber', 'PageSize'],
  ['page_number', 'page_size'],
  ['pagenumber', 'pagesize'],
] as const;

/** The rows whose texts hold what was searched for; all of them when nothing was. */
export function found<Row extends object>(
  ask: Ask,
  rows: Row[],
  textsOf: (row: Row) => unknown[] = Object.values,
): Row[] {
  const wanted = ask.text('search_text').toLowerCase();
  return wanted ? rows.filter((row) => textsOf(row).join('\n').toLowerCase().includes(wanted)) : rows;
}

/** The page that was asked for, or everything where the request knows no pages. */
export function paged<Row extends object>(ask: Ask, rows: Row[]) {
  const [numberKey, sizeKey] = pageKeys.find(([, size]) => ask.number(size)) ?? ['', ''];
  const size = ask.number(sizeKey) || rows.length;
  const start = (Math.max(ask.number(numberKey), 1) - 1) * size;
  return { Data: rows.slice(start, start + size), total_count: rows.length };
}
