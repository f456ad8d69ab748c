import { fireEvent, render, screen } from '@testing-library/react-native';
import { SelectPicker } from './SelectPicker';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

const data = [
  { id: 1, name: 'Cash' },
  { id: 2, name: 'Card' },
];

test.each([Number.NaN, null, 'x', 9])('with the id %s nothing is selected, and a choice is reported', (id) => {
  const onSelect = jest.fn();
  const picker = (selectedId: unknown) => (
    <SelectPicker label="Tender" data={data} selectedId={selectedId} itemSelectCallBackF={onSelect} />
  );
  render(picker(id));
  fireEvent.press(screen.getByRole('button', { name: 'Tender: Select' }));
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();

  fireEvent.press(screen.getByRole('radio', { name: 'Card' }));
  expect(onSelect.mock.calls).toEqual([[2, 1, { id: 2, name: 'Card' }]]);
  screen.rerender(picker(2));
  expect(screen.getByRole('button', { name: 'Tender: Card' })).toBeTruthy();
});
