import { fireEvent, render, screen } from '@testing-library/react-native';
import { RadioGroup } from './RadioGroup';

const radio = (name: string) => screen.getByRole('radio', { name });

test('reports a new list with defaults filled in, and leaves the given table alone', () => {
  const table = [{}, { label: 'A', value: 0, selected: true }, { label: 'B', value: '2', selected: true }];
  const before = JSON.stringify(table);
  const onPress = jest.fn();
  const { rerender } = render(<RadioGroup radioButtons={table} onPress={onPress} />);
  expect(screen.getAllByRole('radio', { checked: true })).toEqual([radio('A')]);

  fireEvent.press(radio('B'));
  const missing = 'You forgot to give label';
  expect(onPress.mock.lastCall[0]).toEqual([
    { label: missing, value: missing, selected: false, disabled: false },
    { label: 'A', value: 'A', selected: false, disabled: false },
    { label: 'B', value: '2', selected: true, disabled: false },
  ]);
  expect(JSON.stringify(table)).toBe(before);

  rerender(<RadioGroup radioButtons={onPress.mock.lastCall[0]} />);
  expect(radio('B')).toBeChecked();
});

test('ignores a tap on the selected or a disabled entry', () => {
  const onPress = jest.fn();
  const table = [
    { label: 'Yes', selected: true },
    { label: 'Later', disabled: true },
  ];
  render(<RadioGroup radioButtons={table} onPress={onPress} />);
  fireEvent.press(radio('Yes'));
  fireEvent.press(radio('Later'));
  expect(onPress).not.toHaveBeenCalled();
});
