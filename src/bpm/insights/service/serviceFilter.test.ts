import { categoriesOf, defaultFilter, filterOf, openingSelection, withChoice } from './serviceFilter';

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 10, 15, 4, 5) }));
afterEach(() => jest.useRealTimers());

const last30Days = { start_date: '2026-02-09', end_date: '2026-03-10' };

test('the default filter ends at the moment of opening', () => {
  expect(JSON.stringify(defaultFilter())).toBe(
    '{"start_date":"02/09/2026 03:04:05 PM","end_date":"03/10/2026 03:04:05 PM","task_status_id":1}',
  );
  jest.setSystemTime(new Date(2026, 2, 12, 9));
  expect(defaultFilter().end_date).toBe('03/12/2026 09:00:00 AM');
});

test.each<[response: unknown, names: string[]]>([
  [{ Id: 1, UniqueID: 'a', Regions: [], Tasks: null }, ['Regions', 'Tasks', 'Status', 'Date Range']],
  [{ Status: [], Regions: [] }, ['Status', 'Regions', 'Date Range']],
  [{ StatusId: 401, StatusMessage: 'Sign in first' }, ['Status', 'Date Range']],
])('the categories of %j are %j', (response, names) => {
  const categories = categoriesOf(response);
  expect([...categories.keys()]).toEqual(names);
  expect(categories.get('Status')?.map(({ name }) => name)).toEqual([
    'Open',
    'Active',
    'MoreInfo',
    'Resolved',
    'Closed',
  ]);
});

test('the default period is marked only when its category comes first', () => {
  expect([...openingSelection(['Date Range', 'Status']).ids]).toEqual([['Date Range', [4]]]);
  expect([...openingSelection(['Status', 'Date Range']).ids]).toEqual([]);
});

test.each<[string, Record<string, number[]>, object]>([
  ['no categories give only the dates', {}, {}],
  ['names match in any case', { Tasks: [], storeGroups: [], Status: [] }, { tasks_ids: '', store_group_ids: '' }],
  ['a name with a space matches nothing', { 'Store Groups': [2] }, {}],
  ['ids keep their order and repeats', { Regions: [7, 2, 7] }, { region_ids: '7,2,7' }],
  ['the last status wins', { Status: [1, 5] }, { task_status_id: 5 }],
  ['a month runs to its end', { 'Date Range': [1, 5] }, { start_date: '2026-03-01', end_date: '2026-03-31' }],
])('applying the filter: %s', (_, taps, fields) => {
  const names = Object.keys(taps);
  let selection = openingSelection(names);
  for (const [name, ids] of Object.entries(taps)) for (const id of ids) selection = withChoice(selection, name, id);
  expect(filterOf(names, selection)).toStrictEqual({ ...last30Days, ...fields });
});
