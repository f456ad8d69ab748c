import { act, renderHook } from '@testing-library/react-native';
import { useState } from 'react';
import type { PageOf } from '@/core/backend/legacy/responses';
import { type ListAction, type ListState, listReducer, openList } from './listState';
import { pageKeys, usePagedList } from './usePagedList';

type State = ListState<number>;
const numbers = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);
const pageOf45 = (page: number) => ({ rows: numbers(page * 20 - 19, Math.min(page * 20, 45)), total: 45 });

const after = (state: State, ...actions: ListAction<number>[]) => actions.reduce(listReducer<number>, state);
function answered(state: State, answer?: PageOf<number>): State {
  if (!state.ask) throw new Error('Nothing was asked');
  return after(state, { type: 'answer', ask: state.ask, answer: answer ?? pageOf45(state.ask.page) });
}
const more = (state: State) => after(state, { type: 'more' });
const firstPage = () => answered(openList<number>());

test('pages follow one another until all rows are there', () => {
  const all = answered(more(answered(more(firstPage()))));
  expect(all).toMatchObject({ rows: numbers(1, 45), total: 45, ask: null });
  expect(more(all).ask).toBeNull();
});

test('a failed page is asked again', () => {
  const failed = answered(more(firstPage()), { message: 'No network' });
  expect(failed).toMatchObject({ rows: numbers(1, 20), message: 'No network', ask: null });
  expect(answered(more(failed)).rows).toEqual(numbers(1, 40));
});

test('an overtaken answer changes nothing', () => {
  const old = openList<number>();
  const searching = after(old, { type: 'search', text: 'shoe' });
  const late: ListAction<number> = { type: 'answer', ask: old.ask ?? fail(), answer: pageOf45(1) };
  expect(after(searching, late)).toBe(searching);
});

test('a refresh is ignored during a load, and its own failure leaves no old rows', () => {
  const loading = more(firstPage());
  expect(after(loading, { type: 'refresh' })).toBe(loading);
  const refreshing = after(firstPage(), { type: 'refresh' });
  expect(refreshing).toMatchObject({ isRefreshing: true, ask: { page: 1 } });
  expect(answered(refreshing, { message: 'No' })).toMatchObject({ isRefreshing: false, rows: [], total: 0 });
});

test('coming back renews the list under the rows in sight', () => {
  const renewing = after(answered(more(firstPage())), { type: 'renew' });
  expect(renewing).toMatchObject({ rows: numbers(1, 40), total: 45, ask: { page: 1 } });
  expect(after(renewing, { type: 'renew' })).toBe(renewing);
  const renewed = answered(renewing);
  expect(renewed.rows).toEqual(numbers(1, 20));
  expect(answered(more(renewed)).rows).toEqual(numbers(1, 40));
  expect(answered(renewing, { message: 'No' })).toMatchObject({ rows: [], message: 'No' });
});

test('an empty later page keeps the rows and ends the list', () => {
  const end = answered(more(firstPage()), { rows: [], total: 45 });
  expect(end).toMatchObject({ rows: numbers(1, 20), message: 'No data found !!' });
  expect(more(end).ask).toBeNull();
});

test('after a row was removed the last page is asked again, and no row is doubled or lost', () => {
  const twoPages = answered(more(firstPage()));
  const removed = after(twoPages, { type: 'change', update: (rows) => rows.filter((row) => row !== 30) });
  expect(removed.total).toBe(44);
  const asked = more(removed);
  expect(asked.ask?.page).toBe(2);
  const left = numbers(1, 45).filter((row) => row !== 30);
  expect(answered(asked, { rows: left.slice(20, 40), total: 44 }).rows).toEqual(left.slice(0, 40));
});

test('an answer on its way when a row was removed brings it back no more, nor loses another', () => {
  const without5 = (rows: number[]) => rows.filter((row) => row !== 5);
  const left = without5(numbers(1, 45));
  const removing: ListAction<number> = { type: 'change', update: without5 };

  const asked = after(more(firstPage()), removing);
  const first = answered(asked, { rows: left.slice(0, 20), total: 44 });
  expect(answered(more(first), { rows: left.slice(20, 40), total: 44 }).rows).toEqual(left.slice(0, 40));

  const renewing = after(firstPage(), { type: 'renew' });
  const late: ListAction<number> = { type: 'answer', ask: renewing.ask ?? fail(), answer: pageOf45(1) };
  expect(after(renewing, removing, late).rows).toEqual(without5(numbers(1, 20)));
});

test('a list that loses its last row asks again', () => {
  const emptied = after(firstPage(), { type: 'change', update: () => [] });
  expect(answered(emptied, { rows: [], total: 0 })).toMatchObject({ total: 0, message: 'No data found !!' });
});

test('a page is asked for in the fields of its operation, in their order', () => {
  const ask = { search: 'till', page: 2, size: 8 };
  expect(JSON.stringify(pageKeys('general', ask))).toBe('{"search_text":"till","page_number":2,"page_limit":8}');
  expect(JSON.stringify(pageKeys('hierarchy', ask))).toBe('{"search_text":"till","PageSize":8,"PageNumber":2}');
});

test('typing asks once, and a reload already knows the filter set beside it', async () => {
  jest.useFakeTimers();
  const load = jest.fn(async (_body: object) => ({ rows: [1], total: 1 }));
  const { result } = renderHook(() => {
    const [filter, setFilter] = useState('a');
    return { setFilter, list: usePagedList((ask) => load({ ...pageKeys('pos', ask), filter })) };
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
