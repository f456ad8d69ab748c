import { act, renderHook, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { noteChange } from '@/core/backend/changes';
import type { PageOf } from '@/core/backend/responses';
import { type ListAction, type ListState, listReducer, openList, statusOf } from './listState';
import { pageKeys, usePagedList } from './usePagedList';

type State = ListState<number>;
const numbers = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);
const pageOf45 = (page: number) => ({ rows: numbers(page * 20 - 19, Math.min(page * 20, 45)), total: 45 });

const after = (state: State, ...actions: ListAction<number>[]) => actions.reduce(listReducer<number>, state);
function responded(state: State, response?: PageOf<number>, needed = 0): State {
  if (!state.request) throw new Error('No request is pending');
  return after(state, {
    type: 'response',
    request: state.request,
    response: response ?? pageOf45(state.request.page),
    pageSize: 20,
    needed,
  });
}
const offline: PageOf<number> = { failed: 'lost', reason: 'Offline' };
const more = (state: State) => after(state, { type: 'more' });
const firstPage = () => responded(openList<number>());

test('pages follow one another until all rows are there', () => {
  const all = responded(more(responded(more(firstPage()))));
  expect(all).toMatchObject({ rows: numbers(1, 45), total: 45, request: null });
  expect(more(all).request).toBeNull();
});

test.each([
  ['a short page', numbers(21, 25), 25],
  ['an empty page', [], 20],
  ['the same page again', numbers(1, 20), 20],
])('without a total, a full page leads on and %s ends the list', (_, rows, total) => {
  const full = responded(openList<number>(), { rows: numbers(1, 20) });
  expect(full.total).toBeUndefined();
  const end = responded(more(full), { rows });
  expect(end).toMatchObject({ rows: numbers(1, total), total });
  expect(more(end).request).toBeNull();
});

test('a write with an unknown outcome renews the lists that have loaded', async () => {
  const load = jest.fn(async () => ({ rows: [1] }));
  const { result } = renderHook(() => [usePagedList(load), usePagedList(load, { lazy: true })]);
  const loading = () => result.current.map((list) => list.isLoading);
  await waitFor(() => expect(loading()).toEqual([false, false]));
  act(() => noteChange('done'));
  expect(loading()).toEqual([false, false]);
  act(() => noteChange('unknown'));
  expect(loading()).toEqual([true, false]);
});

test('a failed page is requested again', () => {
  const failed = responded(more(firstPage()), offline);
  expect(failed).toMatchObject({ rows: numbers(1, 20), failure: { failed: 'lost', reason: 'Offline' }, request: null });
  expect(responded(more(failed))).toMatchObject({ rows: numbers(1, 40), failure: undefined });
});

test.each<[string, ListAction<number>[]]>([
  ['renewed on return', [{ type: 'renew' }]],
  ['pulled down', [{ type: 'refresh' }]],
  ['renewed at its last page', [{ type: 'renewLast' }]],
])('a list that is %s keeps its rows and total when that fails', (_, actions) => {
  const loaded = responded(more(firstPage()));
  const failed = responded(after(loaded, ...actions), offline);
  expect(failed).toEqual({ ...loaded, failure: expect.objectContaining(offline) });
  expect(responded(after(failed, ...actions)).failure).toBeUndefined();
});

test.each<[string, ListAction<number>[]]>([
  ['filter', [{ type: 'reload' }]],
  ['filter, applied on the way back', [{ type: 'reload' }, { type: 'renew' }, { type: 'sent' }]],
  ['search', [{ type: 'search', text: 'shoe' }]],
])("a new %s that fails doesn't bring back the rows of the last one", (_, actions) => {
  const failed = responded(after(firstPage(), ...actions), offline);
  expect(failed).toMatchObject({ rows: [], total: undefined });
  expect(statusOf(failed)).toBe('failed');
});

test('rows that failed to renew stay marked while more are loaded, until page 1 has come', () => {
  const failed = responded(after(firstPage(), { type: 'renew' }), offline);
  const longer = responded(more(failed));
  expect(longer).toMatchObject({ rows: numbers(1, 40), failure: offline });
  expect(responded(after(longer, { type: 'renew' })).failure).toBeUndefined();
});

test('a refused change is told beside the rows until page 1 is requested again', () => {
  const refused = after(responded(more(firstPage())), { type: 'refuse', reason: 'The bin is not empty' });
  expect(refused).toMatchObject({ rows: numbers(1, 40), total: 45, refusal: 'The bin is not empty' });
  expect(responded(more(refused)).refusal).toBe('The bin is not empty');
  expect(after(refused, { type: 'renew' })).toMatchObject({ rows: numbers(1, 40), refusal: '' });
});

test('a superseded response changes nothing', () => {
  const old = openList<number>();
  const searching = after(old, { type: 'search', text: 'shoe' });
  const late: ListAction<number> = {
    type: 'response',
    pageSize: 20,
    needed: 0,
    request: old.request ?? fail(),
    response: pageOf45(1),
  };
  expect(after(searching, late)).toBe(searching);
});

test('a refresh is ignored during a load, and takes the rows off the screen unless it fails', async () => {
  const loading = more(firstPage());
  expect(after(loading, { type: 'refresh' })).toBe(loading);

  const load = jest
    .fn<Promise<PageOf<number>>, []>()
    .mockResolvedValueOnce({ rows: [1] })
    .mockResolvedValue(offline);
  const { result } = renderHook(() => usePagedList(load));
  await waitFor(() => expect(result.current).toMatchObject({ rows: [1], status: 'ready', hasFailedToRenew: false }));
  act(result.current.refresh);
  expect(result.current).toMatchObject({ rows: [], total: undefined, status: 'loading', isRefreshing: true });
  await waitFor(() => expect(result.current).toMatchObject({ rows: [1], total: 1, hasFailedToRenew: true }));
});

test('a refresh joins the renewal of a list that had failed', () => {
  const renewing = after(responded(openList<number>(), offline), { type: 'renew' });
  expect(after(renewing, { type: 'refresh' })).toEqual({ ...renewing, isRefreshing: true });
});

test('the search key sends what was typed at once, and keeps the rows that it found', () => {
  const typed = after(firstPage(), { type: 'search', text: 'shoe' }, { type: 'submit' });
  expect(typed).toMatchObject({ rows: [], request: { search: 'shoe', delay: 0 } });
  expect(after(typed, { type: 'submit' })).toBe(typed);
  // Where the search key also resets the filter, the request in flight would bring the wrong rows.
  expect(after(typed, { type: 'renew' }, { type: 'submit' }).request).not.toBe(typed.request);
  const failed = responded(after(responded(typed), { type: 'submit' }), offline);
  expect(failed).toMatchObject({ rows: numbers(1, 20), failure: offline });
});

const without = (rows: number[], removed: number) => rows.filter((row) => row !== removed);

/** Loads until nothing is in flight, and tells which pages it took. `size` is how many rows the backend sends at once. */
function load(start: State, backend: number[], { size = 20, needed = 0 } = {}) {
  const pages: number[] = [];
  let list = start;
  while (list.request) {
    const { page } = list.request;
    pages.push(page);
    list = responded(list, { rows: backend.slice((page - 1) * size, page * size), total: backend.length }, needed);
  }
  return { list, pages };
}

const backend = numbers(1, 100);

function scrolledTo(page: number, size?: number) {
  let { list } = load(openList<number>(), backend, { size });
  while (list.page < page) list = load(more(list), backend, { size }).list;
  return list;
}

test.each<[string, { needed: number; now?: number[]; pages: number[]; rows: number[]; size?: number }]>([
  ['at the top', { needed: 13, pages: [1], rows: numbers(1, 20) }],
  ['on the third page', { needed: 55, pages: [1, 2, 3], rows: numbers(1, 60) }],
  ['of a removed row', { needed: 55, now: without(backend, 45), pages: [1, 2, 3], rows: without(numbers(1, 61), 45) }],
  ['below added rows', { needed: 55, now: numbers(-2, 100), pages: [1, 2, 3], rows: numbers(-2, 57) }],
  ['in what is left', { needed: 55, now: numbers(1, 30), pages: [1, 2], rows: numbers(1, 30) }],
  ['in smaller pages', { needed: 35, pages: [1, 2, 3, 4], rows: numbers(1, 40), size: 10 }],
])('a renewal keeps the place %s', (_, { needed, now = backend, pages, rows, size = 20 }) => {
  const before = scrolledTo(4, size);
  const renewing = after(before, { type: 'renew' });
  expect(renewing).toMatchObject({ rows: before.rows, total: 100 });
  const renewed = load(renewing, now, { size, needed });
  expect(renewed).toMatchObject({ pages, list: { rows, total: now.length } });
  const next = now.filter((row) => row > Number(rows.at(-1))).slice(0, size);
  expect(load(more(renewed.list), now, { size }).list.rows).toEqual([...rows, ...next]);
});

test('a renewal that fails on its way changes no row', () => {
  const before = scrolledTo(3);
  const half = responded(after(before, { type: 'renew' }), { rows: numbers(-2, 17), total: 103 }, 55);
  expect(half).toMatchObject({ rows: before.rows, request: { page: 2 } });
  expect(responded(half, offline)).toEqual({ ...before, failure: { ...offline, page: 1 } });
});

test('a renewal replaces only the rows that have changed', async () => {
  let count = 0;
  const { result } = renderHook(() => usePagedList(async () => ({ rows: [{ count: 5 }, { count: count++ }] })));
  await waitFor(() => expect(result.current.rows).toHaveLength(2));
  const [unchanged] = result.current.rows;
  act(result.current.renew);
  await waitFor(() => expect(result.current.rows[1]).toEqual({ count: 1 }));
  expect(result.current.rows[0]).toBe(unchanged);
});

test('returning from a filter, which reloads and renews, sends one request', async () => {
  const load = jest.fn(async () => ({ rows: [1] }));
  const { result } = renderHook(() => usePagedList(load, { lazy: true }));
  act(result.current.reload);
  act(result.current.renew);
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  expect(load).toHaveBeenCalledTimes(1);
});

test('a renewal during a load of page 1 shows that response, then loads once more', () => {
  const shown = responded(after(firstPage(), { type: 'renew' }, { type: 'renew' }, { type: 'renew' }), {
    rows: [7],
    total: 1,
  });
  expect(shown).toMatchObject({ rows: [7], request: { page: 1 } });
  expect(responded(shown)).toMatchObject({ rows: numbers(1, 20), request: null });
});

test("a later page without a total keeps page 1's, and loading it again doesn't double it", () => {
  const second = responded(more(firstPage()), { rows: numbers(21, 40) });
  const renewed = responded(after(second, { type: 'renewLast' }), { rows: numbers(22, 41) });
  expect(renewed).toMatchObject({ rows: [...numbers(1, 20), ...numbers(22, 41)], total: 45, hasMore: true });
});

test('an empty later page keeps the rows and ends the list', () => {
  const end = responded(more(firstPage()), { rows: [], total: 45 });
  expect(end).toMatchObject({ rows: numbers(1, 20), total: 45 });
  expect(more(end).request).toBeNull();
});

test('after a row was removed the last page is requested again, and no row is doubled or lost', () => {
  const twoPages = responded(more(firstPage()));
  const removed = after(twoPages, { type: 'change', update: (rows) => rows.filter((row) => row !== 30) });
  expect(removed.total).toBe(44);
  const loading = more(removed);
  expect(loading.request?.page).toBe(2);
  const left = numbers(1, 45).filter((row) => row !== 30);
  expect(responded(loading, { rows: left.slice(20, 40), total: 44 }).rows).toEqual(left.slice(0, 40));
});

test('a response that predates a removal neither restores the row nor loses another', () => {
  const without5 = (rows: number[]) => rows.filter((row) => row !== 5);
  const left = without5(numbers(1, 45));
  const removing: ListAction<number> = { type: 'change', update: without5 };

  const loading = after(more(firstPage()), removing);
  const first = responded(loading, { rows: left.slice(0, 20), total: 44 });
  expect(responded(more(first), { rows: left.slice(20, 40), total: 44 }).rows).toEqual(left.slice(0, 40));

  const renewing = after(firstPage(), { type: 'renew' });
  const late: ListAction<number> = {
    type: 'response',
    pageSize: 20,
    needed: 0,
    request: renewing.request ?? fail(),
    response: pageOf45(1),
  };
  expect(after(renewing, removing, late).rows).toEqual(without5(numbers(1, 20)));
});

test.each<[string, State]>([
  ['renewal', after(firstPage(), { type: 'renew' }, { type: 'renew' })],
  ['renewal on its way', responded(after(scrolledTo(2), { type: 'renew' }), undefined, 35)],
])("a %s that predates an edit doesn't undo it", (_, renewing) => {
  const edited = after(renewing, { type: 'change', update: (rows) => [-1, ...rows.slice(1)] });
  expect(edited.rows[0]).toBe(-1);
  expect(edited.request).toMatchObject({ page: 1 });
  expect(edited.request).not.toBe(renewing.request);
});

test('a list that loses its last row reloads', () => {
  const emptied = after(firstPage(), { type: 'change', update: () => [] });
  expect(statusOf(responded(emptied, { rows: [], total: 0 }))).toBe('empty');
});

test('a page is requested in the fields of its operation, in their order', () => {
  const request = { search: 'till', page: 2, size: 8 };
  expect(JSON.stringify(pageKeys('general', request))).toBe('{"search_text":"till","page_number":2,"page_limit":8}');
  expect(JSON.stringify(pageKeys('hierarchy', request))).toBe('{"search_text":"till","PageSize":8,"PageNumber":2}');
});

test('typing sends one request, and a reload already knows the filter set beside it', async () => {
  jest.useFakeTimers();
  const load = jest.fn(async (_body: object) => ({ rows: [1], total: 1 }));
  const { result } = renderHook(() => {
    const [filter, setFilter] = useState('a');
    return { setFilter, list: usePagedList((request) => load({ ...pageKeys('pos', request), filter })) };
  });
  const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
  await pass(0);
  expect(result.current.list).toMatchObject({ rows: [1], isLoading: false });

  for (const text of ['s', 'sh', 'sho']) {
    act(() => result.current.list.setSearch(text));
    await pass(200);
  }
  await pass(100);
  act(() => {
    result.current.setFilter('b');
    result.current.list.reload();
  });
  await pass(0);
  const paging = { pagenumber: 1, pagesize: 20 };
  expect(load.mock.calls).toEqual([
    [{ ...paging, searchtext: '', filter: 'a' }],
    [{ ...paging, searchtext: 'sho', filter: 'a' }],
    [{ ...paging, searchtext: 'sho', filter: 'b' }],
  ]);
  jest.useRealTimers();
});
