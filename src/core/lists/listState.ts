import type { PageOf } from '@/core/backend/responses';

export type PendingRequest = {
  page: number;
  search: string;
  /** Milliseconds until it is sent; further typing replaces it meanwhile. */
  delay: number;
  /** Repeats a page that is on screen, which stays if the request fails. */
  isRepeat?: boolean;
};

/** A list that loads page by page. */
export type ListState<Row> = {
  rows: Row[];
  /** Undefined until the backend has reported it, or the last page has loaded. */
  total: number | undefined;
  /** Why there are no (more) rows. */
  message: string;
  search: string;
  /** The page that loaded last, and the index of its first row. */
  page: number;
  start: number;
  /** Rows were added or removed locally, so the backend's page boundaries have moved. */
  isShifted: boolean;
  hasMore: boolean;
  /** The request in flight. Responses to any other are dropped. */
  request: PendingRequest | null;
  isRefreshing: boolean;
  /** The data changed while page 1 was loading, so it loads once more. */
  isOutdated: boolean;
};

export type ListAction<Row> =
  | { type: 'reload' | 'renew' | 'renewLast' | 'refresh' | 'more' | 'sent' }
  | { type: 'search'; text: string }
  | { type: 'fail'; message: string }
  | { type: 'response'; request: PendingRequest; response: PageOf<Row>; pageSize: number }
  | { type: 'change'; update: (rows: Row[]) => Row[] };

const typingPause = 300;

export const noDataMessage = 'No data found !!';

export function openList<Row>({ search = '', delay = 0, lazy = false } = {}): ListState<Row> {
  return {
    rows: [],
    total: undefined,
    message: '',
    search,
    page: 0,
    start: 0,
    isShifted: false,
    hasMore: false,
    request: lazy ? null : { page: 1, search, delay },
    isRefreshing: false,
    isOutdated: false,
  };
}

export function listReducer<Row>(state: ListState<Row>, action: ListAction<Row>): ListState<Row> {
  switch (action.type) {
    case 'reload':
      return openList({ search: state.search });
    case 'renew':
      // Replacing the request instead would show nothing new until a burst of changes ends.
      return state.request?.page === 1 ? { ...state, isOutdated: true } : requesting(state, 1);
    case 'renewLast':
      if (state.request) return state;
      if (state.page === 0) return requesting(state, 1);
      return { ...state, request: { page: state.page, search: state.search, delay: 0, isRepeat: true } };
    case 'sent':
      // Returning from a filter both reloads and renews; a request that leaves after both serves both.
      return state.isOutdated ? { ...state, isOutdated: false } : state;
    case 'refresh':
      return state.request ? state : { ...openList({ search: state.search }), isRefreshing: true };
    case 'search':
      return action.text === state.search ? state : openList({ search: action.text, delay: typingPause });
    case 'fail':
      return { ...openList<Row>({ search: state.search, lazy: true }), message: action.message };
    case 'more':
      if (state.request || !state.hasMore) return state;
      return requesting(state, state.isShifted ? state.page : state.page + 1);
    case 'response': {
      if (action.request !== state.request) return state;
      const loaded = withResponse(state, action.request.page, action.response, action.pageSize);
      return state.isOutdated ? requesting(loaded, 1) : loaded;
    }
    case 'change':
      return withRows(state, action.update(state.rows));
  }
}

const requesting = <Row>(state: ListState<Row>, page: number): ListState<Row> => ({
  ...state,
  request: { page, search: state.search, delay: 0 },
  isOutdated: false,
});

function withRows<Row>(state: ListState<Row>, rows: Row[]): ListState<Row> {
  const added = rows.length - state.rows.length;
  if (added === 0) return { ...state, rows };
  const total = state.total === undefined ? undefined : state.total + added;
  const changed = { ...state, rows, total, isShifted: true };
  // A response in flight may predate the change.
  if (state.request) return requesting(changed, Math.min(state.request.page, Math.max(state.page, 1)));
  // An emptied list may have more rows on the backend.
  return rows.length === 0 ? requesting(changed, 1) : changed;
}

function withResponse<Row>(state: ListState<Row>, page: number, response: PageOf<Row>, size: number): ListState<Row> {
  const settled = { ...state, request: null, isRefreshing: false };
  const emptied = openList<Row>({ search: state.search, lazy: true });
  if ('message' in response && state.request?.isRepeat) return settled;
  if ('message' in response) return { ...(page === 1 ? emptied : settled), message: response.message };
  if (page === 1 && response.rows.length === 0) return { ...emptied, total: 0, message: noDataMessage };
  if (response.rows.length === 0 || repeatsLastPage(state, page, response.rows)) {
    return { ...settled, total: state.total ?? state.rows.length, message: noDataMessage, hasMore: false };
  }

  const start = page === 1 ? 0 : page === state.page ? state.start : state.rows.length;
  // An unchanged row keeps its identity, so that a renewal renders only the rows that differ.
  const loaded = response.rows.map((row, index) => {
    const before = state.rows[start + index];
    return before !== undefined && isEqual(before, row) ? before : row;
  });
  const rows = [...state.rows.slice(0, start), ...loaded];
  // Some operations count only for page 1.
  const known = response.total ?? (page > 1 ? state.total : undefined);
  const hasMore = known === undefined ? response.rows.length >= size : known > rows.length;
  const total = known ?? (hasMore ? undefined : rows.length);
  return { ...settled, rows, total, message: '', page, start, isShifted: false, hasMore };
}

/** An operation that ignores paging returns the same rows for every page. */
const repeatsLastPage = <Row>(state: ListState<Row>, page: number, rows: Row[]) =>
  page > state.page && isEqual(rows, state.rows.slice(state.start));

const isEqual = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);
