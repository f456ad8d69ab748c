import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import type { PageOf } from '@/core/backend/responses';
import { success } from '@/core/backend/result';
import type { Choice } from '@/core/values/choice';
import { tell } from '@/platform/feedback';
import { pickerLists } from './PickerListScreen';
import { byName, pagedSource, wholeSource } from './pickerSources';

jest.mock('@/platform/feedback');
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

const asha = { id: 1, name: 'Asha' };
const bala = { id: 2, name: 'Bala' };
const load = jest.fn<Promise<PageOf<Choice>>, []>();
const loadAll = jest.fn(async () => success([asha, bala]));
const settle = () => act(() => jest.advanceTimersByTimeAsync(300));

const Picker = pickerLists({
  POSCommonList: {
    keyedBy: 'flag',
    searchPlaceholder: 'Search..',
    sources: {
      Customer: pagedSource(load, { ...byName, refuse: ({ id }) => (id === asha.id ? 'Blocked' : undefined) }),
      Cashier: wholeSource(loadAll, byName),
    },
  },
});

async function open(params: object) {
  jest.useFakeTimers();
  load.mockResolvedValue({ rows: [asha, bala] });
  const navigation = { goBack: jest.fn(), isFocused: () => true };
  render(<Picker navigation={navigation} route={{ name: 'POSCommonList', params: { flag: 'Customer', ...params } }} />);
  await settle();
}

test('the picker names what is picked, marks the current value and returns only rows that it allows', async () => {
  const callbackHandleF = jest.fn();
  await open({ current: bala.id, callbackHandleF });
  expect(screen.getByText('Customer')).toBeTruthy();
  const mark = screen.getByLabelText('current value');
  expect(within(screen.getByRole('button', { name: /Bala/ })).getByLabelText('current value')).toBe(mark);

  fireEvent.press(screen.getByText('Asha'));
  fireEvent.press(screen.getByText('Bala'));
  expect(tell).toHaveBeenCalledWith('Blocked');
  expect(callbackHandleF.mock.calls).toEqual([['Customer', bala]]);
});

test('typing narrows a whole list at once, without a request', async () => {
  await open({ flag: 'Cashier' });
  fireEvent.changeText(screen.getByLabelText('Search..'), ' BAL');
  expect(screen.getByText('Bala')).toBeTruthy();
  expect(screen.queryByText('Asha')).toBeNull();
  fireEvent.changeText(screen.getByLabelText('Search..'), 'Chitra');
  await settle();
  expect(screen.getByText('No data found !!')).toBeTruthy();
  expect(loadAll).toHaveBeenCalledTimes(1);
});

test.each<[string, PageOf<Choice>, string[][]]>([
  ['finds rows', { rows: [asha] }, []],
  ['is lost', { failed: 'lost', reason: 'Poor network' }, []],
  ['is refused', { failed: 'refused', reason: 'No records' }, [['98']]],
  ['comes back empty', { rows: [] }, [['98']]],
])('"Add" waits for the search, which %s', async (_, response, calls) => {
  const add = jest.fn();
  await open({ defaultBtnInfo: { showDefaultBtn: true, defaultBtnTxt: 'Add', defaultBtnOnPressF: add } });
  load.mockResolvedValue(response);
  fireEvent.changeText(screen.getByLabelText('Search..'), '98');
  fireEvent.press(screen.getByText('Add'));
  expect(add).not.toHaveBeenCalled();
  await settle();
  fireEvent.press(screen.getByText('Add'));
  expect(add.mock.calls).toEqual(calls);
});
