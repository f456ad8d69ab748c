import type { PageOf } from '@/core/backend/responses';

export type Ask = {
  page: number;
  search: string;
  /** Milliseconds until it is sent; a text still being typed replaces it before. */
  wait: number;
};

/** A list that arrives page by page. */
export type ListState<Row> = {
  rows: Row[];
  total: number;
  /** Why there are no (more) rows. */
  message: string;
  search: string;
  /** The page that came last, and where its rows begin. */
  page: number;
  start: number;
  /** Rows were added or removed here, so the backend's pages have moved against ours. */
  isShifted: boolean;
  hasMore: boolean;
  /** The load under way. Only its answer counts. */
  ask: Ask | null;
  isRefreshing: boolean;
};

export type ListAction<Row> =
  | { type: 'reload' | 'renew' | 'refresh' | 'more' }
  | { type: 'search'; text: string }
  | { type: 'answer'; ask: Ask; answer: PageOf<Row> }
  | { type: 'change'; update: (rows: Row[]) => Row[] };

const typingPause = 300;

export function openList<Row>({ search = '', wait = 0, lazy = false } = {}): ListState<Row> {
  return {
    rows: [],
    total: 0,
    message: '',
    search,
    page: 0,
    start: 0,
    isShifted: false,
    hasMore: false,
    ask: lazy ? null : { page: 1, search, wait },
    isRefreshing: false,
  };
}

export function listReducer<Row>(state: ListState<Row>, action: ListAction<Row>): ListState<Row> {
  switch (action.type) {
    case 'reload':
      return openList({ search: state.search });
    case 'renew':
      return state.ask?.page === 1 ? state : { ...state, ask: { page: 1, search: state.search, wait: 0 } };
    case 'refresh':
      return state.ask ? state : { ...openList({ search: state.search }), isRefreshing: true };
    case 'search':
      return action.text === state.search ? state : openList({ search: action.text, wait: typingPause });
    case 'more': {
      if (state.ask || !state.hasMore) return state;
      const page = state.isShifted ? state.page : state.page + 1;
      return { ...state, ask: { page, search: state.search, wait: 0 } };
    }
    case 'answer':
      return action.ask === state.ask ? withAnswer(state, action.ask.page, action.answer) : state;
    case 'change': {
      const rows = action.update(state.rows);
      const added = rows.length - state.rows.length;
      if (added === 0) return { ...state, rows };
      const changed = { ...state, rows, total: state.total + added, isShifted: true };
      if (state.ask) {
        // The answer on its way may not know of the change.
        const page = Math.min(state.ask.page, Math.max(state.page, 1));
        return { ...changed, ask: { page, search: state.search, wait: 0 } };
      }
      // Without its last row the list asks again: there may be more, or nothing left to say so.
      return rows.length === 0 ? { ...changed, ask: { page: 1, search: state.search, wait: 0 } } : changed;
    }
  }
}

function withAnswer<Row>(state: ListState<Row>, page: number, answer: PageOf<Row>): ListState<Row> {
  const settled = { ...state, ask: null, isRefreshing: false };
  if ('message' in answer) {
    return page === 1
      ? { ...openList({ search: state.search, lazy: true }), message: answer.message }
      : { ...settled, message: answer.message };
  }
  if (!answer.rows.length) {
    const message = 'No data found !!';
    return page === 1
      ? { ...settled, rows: [], total: 0, message, hasMore: false }
      : { ...settled, message, hasMore: false };
  }
  const start = page === 1 ? 0 : page === state.page ? state.start : state.rows.length;
  const rows = [...state.rows.slice(0, start), ...answer.rows];
  return {
    ...settled,
    rows,
    total: answer.total ?? rows.length,
    message: '',
    page,
    start,
    isShifted: false,
    hasMore: (answer.total ?? 0) > rows.length,
  };
}
