import { fireEvent, render, screen } from '@testing-library/react-native';
import { type RadioButton, RadioGroup } from './RadioGroup';

test('entries get defaults, and only the first selected one stays selected', () => {
  const entries: RadioButton[] = [
    {},
    { label: 'A', value: 0, selected: true },
    { label: 'B', selected: true, size: 18 },
  ];
  render(<RadioGroup radioButtons={entries} />);
  const defaults = { selected: false, disabled: false, color: '#444', size: 24, layout: 'row' };
  const missing = 'You forgot to give label';
  expect(entries).toEqual([
    { ...defaults, label: missing, value: missing },
    { ...defaults, label: 'A', value: 'A', selected: true },
    { ...defaults, label: 'B', value: 'B', size: 18 },
  ]);
});

test('a tap moves the choice; one on the chosen or a disabled entry does nothing', () => {
  const onPress = jest.fn();
  const entries: RadioButton[] = [
    { label: 'Yes', selected: true },
    { label: 'No' },
    { label: 'Later', disabled: true },
  ];
  render(<RadioGroup radioButtons={entries} onPress={onPress} />);
  const radio = (name: string) => screen.getByRole('radio', { name });

  fireEvent.press(radio('Yes'));
  fireEvent.press(radio('Later'));
  expect(onPress).not.toHaveBeenCalled();

  fireEvent.press(radio('No'));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(onPress.mock.lastCall[0].map((entry: RadioButton) => entry.selected)).toEqual([false, true, false]);
  expect(radio('No')).toBeChecked();
  expect(radio('Yes')).not.toBeChecked();
});
