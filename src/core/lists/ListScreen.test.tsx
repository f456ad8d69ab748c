import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { noteChange } from '@/core/backend/changes';
import { chipFilter, type RegisterFilter, registerFilter } from '@/core/filters/listFilters';
import { Text } from '@/core/widgets/Text';
import { ListScreen } from './ListScreen';
import { useFilteredList } from './useFilteredList';
import type { PageRequest } from './usePagedList';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

const load = jest.fn(async (_request: PageRequest, _filter: object) => ({ rows: ['TKT-12'], total: 1 }));
const settle = () => act(() => jest.advanceTimersByTimeAsync(300));

function Tickets() {
  const tickets = useFilteredList(chipFilter('BPMTicketListFilter', { status: { id: 2, name: 'Pending' } }), load);
  return (
    <ListScreen title="Ticket" list={tickets} search={{ prefix: 'TKT-' }} renderRow={(row) => <Text>{row}</Text>} />
  );
}

const shiftFilter = { ...registerFilter(), afterSearch: undefined, afterFinishedSearch: () => ({}) };

function Shifts() {
  const shifts = useFilteredList(shiftFilter, load);
  return <ListScreen title="Shift" list={shifts} renderRow={(row) => <Text>{row}</Text>} />;
}

beforeEach(() => {
  jest.useFakeTimers();
  load.mockClear();
});

test('the title shows its count only once it is known', async () => {
  render(<Tickets />);
  expect(screen.getByText('Ticket')).toBeTruthy();
  await settle();
  expect(screen.getByText('Ticket(1)')).toBeTruthy();
});

test('a list is renewed once after a write, also when its form was left before', async () => {
  render(<Tickets />);
  await settle();
  act(() => noteChange('done'));
  await settle();
  expect(load).toHaveBeenCalledTimes(2);
});

test('a search prefix appears on focus and before a first character, and a search keeps the chips', async () => {
  render(<Tickets />);
  await settle();
  const field = screen.getByLabelText('Search...');
  fireEvent(field, 'focus');
  expect(field.props.value).toBe('TKT-');
  for (const typed of ['TKT-1 ', '', '5', 'TKT-tkt-701']) {
    fireEvent.changeText(field, typed);
    await settle();
  }
  expect(load.mock.calls.map(([{ search }]) => search)).toEqual(['', 'TKT-1', '', 'TKT-5', 'TKT-701']);
  expect(screen.getByLabelText('Remove filter Pending')).toBeTruthy();
});

test('a list can keep its filter until the search field is left', async () => {
  render(<Shifts />);
  await settle();
  const field = screen.getByLabelText('Search...');
  fireEvent(field, 'blur');
  fireEvent.changeText(field, 'mor');
  await settle();
  fireEvent(field, 'blur');
  expect(screen.getByText('TKT-12')).toBeTruthy();
  await settle();
  expect(load.mock.calls.map(([{ search }, filter]) => [search, 'StatusId' in filter])).toEqual([
    ['', true],
    ['mor', true],
    ['mor', false],
  ]);
});

test('a search key that resets the filter loads anew, also during another load', async () => {
  const { result } = renderHook(() => useFilteredList(registerFilter(), load));
  await settle();
  load.mockReturnValueOnce(new Promise(() => {}));
  act(() => result.current.applyFilter({ StatusId: 3 }));
  await settle();
  act(() => {
    result.current.setSearch('');
    result.current.submitSearch();
  });
  await settle();
  expect(load.mock.calls.map(([, filter]) => filter)).toMatchObject([{ StatusId: 1 }, { StatusId: 3 }, {}]);
});

test('the default period ends at each load, and later pages keep that of the first', async () => {
  jest.setSystemTime(new Date(2026, 2, 31, 14));
  const rows = Array.from({ length: 20 }, String);
  const loadPage = jest.fn(async (_request: PageRequest, _filter: RegisterFilter) => ({ rows, total: 40 }));
  const { result } = renderHook(() => useFilteredList(registerFilter(), loadPage));
  await settle();
  for (const step of ['loadMore', 'renew'] as const) {
    jest.setSystemTime(new Date(2026, 2, 31, 15));
    act(result.current[step]);
    await settle();
  }
  expect(loadPage.mock.calls.map(([{ page }, { EndDate }]) => `${page} ${EndDate}`)).toEqual([
    '1 03/31/2026 02:00:00 PM',
    '2 03/31/2026 02:00:00 PM',
    '1 03/31/2026 03:00:00 PM',
  ]);
});

// Checked by the compiler, which fails if one of these is accepted.
// @ts-expect-error: a period filter screen for a list with chips
chipFilter('BPMVisitListFilter');
// @ts-expect-error: a date-range filter screen for a register
registerFilter('BPMStockAuditListFilter');
