import type { PageFailure, PageOf } from '@/core/backend/responses';

export type PendingRequest = {
  page: number;
  search: string;
  /** Milliseconds until it is sent; further typing replaces it meanwhile. */
  delay: number;
};

/** A list that loads page by page. */
export type ListState<Row> = {
  rows: Row[];
  /** Undefined until the backend has reported it, or the last page has loaded. */
  total: number | undefined;
  /** The first page that failed to load or to renew. The rows that were there stay. */
  failure: (PageFailure & { page: number }) | undefined;
  /** Why the last action on a row was refused or failed, until page 1 is requested again; '' otherwise. */
  refusal: string;
  search: string;
  /** The page that loaded last, and the index of its first row. */
  page: number;
  start: number;
  /** Rows were added or removed locally, so the backend's page boundaries have moved. */
  isShifted: boolean;
  hasMore: boolean;
  /** The request in flight. Responses to any other are dropped. */
  request: PendingRequest | null;
  /** Page 1 was pulled down: its rows are out of sight until the response, and return if it is a failure. */
  isRefreshing: boolean;
  /**
   * A renewal's pages so far. They replace the rows at once, when those on screen are among them: the user keeps his
   * place, and no row is doubled or lost where old and new pages meet.
   */
  renewal: ListState<Row> | undefined;
  /** The data changed during a renewal or an opening load, so the list is renewed once more. */
  isOutdated: boolean;
};

/** The rows on screen; none while the list isn't rendered. */
export type Shown = { startIndex: number; endIndex: number };

const noneShown: Shown = { startIndex: 0, endIndex: -1 };

/** Pages above the one on screen that a renewal loads. Further up the rows stay, or it would take ever longer. */
const pagesAbove = 4;

export type ListAction<Row> = { shown?: Shown } & (
  | { type: 'reload' | 'renew' | 'renewLast' | 'refresh' | 'submit' | 'more' | 'sent' }
  | { type: 'search'; text: string }
  | { type: 'refuse'; reason: string }
  | { type: 'response'; request: PendingRequest; response: PageOf<Row>; pageSize: number }
  | { type: 'change'; update: (rows: Row[]) => Row[] }
);

const typingPause = 300;

export const noDataMessage = 'No data found !!';

/**
 * What stands in the list's place. Rows stay "ready" while they are loaded again, and when that fails. "idle" is a list
 * that hasn't been asked for.
 */
export type ListStatus = 'idle' | 'loading' | 'ready' | 'empty' | 'failed';

export function statusOf({
  rows,
  failure,
  total,
  request,
}: Pick<ListState<unknown>, 'rows' | 'failure' | 'total' | 'request'>): ListStatus {
  if (rows.length > 0) return 'ready';
  if (failure) return 'failed';
  if (total === 0) return 'empty';
  return request ? 'loading' : 'idle';
}

export function openList<Row>({ search = '', delay = 0, lazy = false } = {}): ListState<Row> {
  return {
    rows: [],
    total: undefined,
    failure: undefined,
    refusal: '',
    search,
    page: 0,
    start: 0,
    isShifted: false,
    hasMore: false,
    request: lazy ? null : { page: 1, search, delay },
    isRefreshing: false,
    renewal: undefined,
    isOutdated: false,
  };
}

export function listReducer<Row>(state: ListState<Row>, action: ListAction<Row>): ListState<Row> {
  const { shown = noneShown } = action;
  switch (action.type) {
    case 'reload':
      return openList({ search: state.search });
    case 'renew':
      // Starting anew instead would show nothing until a burst of changes ends.
      return state.renewal || state.request?.page === 1 ? { ...state, isOutdated: true } : renewing(state, shown);
    case 'renewLast':
      return state.request ? state : requesting(state, Math.max(state.page, 1));
    case 'sent':
      // Returning from a filter both reloads and renews; a request that leaves after both serves both.
      return state.isOutdated && !state.renewal?.page ? { ...state, isOutdated: false } : state;
    case 'refresh':
      // A renewal in the background serves the user's own pull, or "Try again" would seem dead until it ends.
      if (state.request?.page === 1) return { ...state, isRefreshing: true };
      return state.request && !state.renewal ? state : { ...renewing(state, noneShown), isRefreshing: true };
    case 'search':
      return action.text === state.search ? state : openList({ search: action.text, delay: typingPause });
    case 'submit':
      // Already on its way: starting anew with each impatient press would only put the response off.
      if (state.request?.page === 1 && state.request.delay === 0 && !state.isOutdated) return state;
      return state.rows.length > 0 ? renewing(state, shown) : openList({ search: state.search });
    case 'refuse':
      return { ...state, refusal: action.reason };
    case 'more':
      if (state.request || !state.hasMore) return state;
      return requesting(state, state.isShifted ? state.page : state.page + 1);
    case 'response': {
      const { request, response, pageSize } = action;
      if (request !== state.request) return state;
      const loaded = state.renewal
        ? withRenewedPage(state, state.renewal, { page: request.page, response, size: pageSize, shown })
        : withResponse(state, request.page, response, pageSize);
      return state.isOutdated && !loaded.request ? renewing(loaded, shown) : loaded;
    }
    case 'change':
      return withRows(state, action.update(state.rows), shown);
  }
}

const requesting = <Row>(state: ListState<Row>, page: number): ListState<Row> => ({
  ...state,
  request: { page, search: state.search, delay: 0 },
});

function renewing<Row>(state: ListState<Row>, { startIndex }: Shown): ListState<Row> {
  const pageShown = Math.ceil((startIndex / (state.rows.length || 1)) * state.page);
  const page = Math.max(1, pageShown - pagesAbove);
  const renewal = openList<Row>({ search: state.search, lazy: true });
  return { ...requesting(state, page), renewal, refusal: '', isOutdated: false };
}

function withRows<Row>(state: ListState<Row>, rows: Row[], shown: Shown): ListState<Row> {
  const added = rows.length - state.rows.length;
  if (added === 0) return { ...state, rows };
  const total = state.total === undefined ? undefined : state.total + added;
  const changed = { ...state, rows, total, isShifted: true };
  // An emptied list may have more rows on the backend, and a renewal's pages may predate the change.
  if (rows.length === 0 || state.renewal) return renewing(changed, shown);
  // So may a page in flight.
  return state.request ? requesting(changed, Math.min(state.request.page, Math.max(state.page, 1))) : changed;
}

/** Adds a page to the renewal, and ends it once the rows reach a screenful below those shown. */
function withRenewedPage<Row>(
  state: ListState<Row>,
  renewal: ListState<Row>,
  { page, response, size, shown }: { page: number; response: PageOf<Row>; size: number; shown: Shown },
): ListState<Row> {
  if ('failed' in response) {
    return { ...state, request: null, isRefreshing: false, renewal: undefined, failure: { ...response, page: 1 } };
  }
  let earlier = renewal;
  if (renewal.page === 0 && page > 1) {
    const rows = rowsAbove(state.rows, response.rows[0], (page - 2) * size);
    // Too much has moved to tell where the page belongs.
    if (!rows) return renewing(state, noneShown);
    earlier = { ...renewal, rows, total: state.total, page: page - 1, start: rows.length };
  }
  const longer = withResponse(earlier, page, response, size);
  if (longer.hasMore && longer.rows.length <= 2 * shown.endIndex - shown.startIndex) {
    return { ...requesting(state, longer.page + 1), renewal: longer };
  }
  return { ...longer, rows: reusing(state.rows, longer.rows), refusal: state.refusal };
}

/** The rows above a page that begins with `first`; what was added or removed further up has moved it. */
function rowsAbove<Row>(rows: Row[], first: Row | undefined, from: number) {
  const index = rows.findIndex((row, at) => at >= from && isEqual(row, first));
  return index < 0 ? undefined : rows.slice(0, index);
}

function withResponse<Row>(state: ListState<Row>, page: number, response: PageOf<Row>, size: number): ListState<Row> {
  const isEarlierFailed = state.failure !== undefined && state.failure.page < page;
  const settled = {
    ...state,
    request: null,
    isRefreshing: false,
    failure: isEarlierFailed ? state.failure : undefined,
  };
  if ('failed' in response) return { ...settled, failure: settled.failure ?? { ...response, page } };
  if (page === 1 && response.rows.length === 0) {
    return { ...openList<Row>({ search: state.search, lazy: true }), total: 0 };
  }
  if (response.rows.length === 0 || repeatsLastPage(state, page, response.rows)) {
    return { ...settled, total: state.total ?? state.rows.length, hasMore: false };
  }

  const start = page === 1 ? 0 : page === state.page ? state.start : state.rows.length;
  const rows = [...state.rows.slice(0, start), ...reusing(state.rows.slice(start), response.rows)];
  // Some operations count only for page 1.
  const known = response.total ?? (page > 1 ? state.total : undefined);
  const hasMore = known === undefined ? response.rows.length >= size : known > rows.length;
  const total = known ?? (hasMore ? undefined : rows.length);
  return { ...settled, rows, total, page, start, isShifted: false, hasMore };
}

/** An unchanged row keeps its identity, so that a renewal renders only the rows that differ. */
function reusing<Row>(before: Row[], rows: Row[]): Row[] {
  const known = new Map(before.map((row) => [JSON.stringify(row), row]));
  return known.size > 0 ? rows.map((row) => known.get(JSON.stringify(row)) ?? row) : rows;
}

/** An operation that ignores paging returns the same rows for every page. */
const repeatsLastPage = <Row>(state: ListState<Row>, page: number, rows: Row[]) =>
  page > state.page && isEqual(rows, state.rows.slice(state.start));

const isEqual = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);
