import { type AndroidNativeProps, DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { act, render } from '@testing-library/react-native';
import { ToastAndroid } from 'react-native';
import { DateTimePicker, type DateTimePickerProps } from './DateTimePicker';

jest.mock('@react-native-community/datetimepicker', () => ({
  DateTimePickerAndroid: { open: jest.fn(), dismiss: jest.fn(() => Promise.resolve(true)) },
}));

const open = jest.mocked(DateTimePickerAndroid.open);
const dialog = () => open.mock.lastCall?.[0] as AndroidNativeProps;
const pick = (date: Date) =>
  act(() => dialog().onValueChange?.({ nativeEvent: { timestamp: +date, utcOffset: 0 } }, date));

const start = new Date(2026, 0, 1, 8, 15);
const fifthOfMarch = new Date(2026, 2, 5, 8, 15);
const halfPastNine = new Date(2026, 0, 1, 9, 30);

function show(mode: DateTimePickerProps['mode']) {
  const onChange = jest.fn();
  const onCancel = jest.fn();
  render(<DateTimePicker showPicker mode={mode} value={start} onChange={onChange} onCancel={onCancel} />);
  return { onChange, onCancel };
}

beforeEach(() => open.mockClear());

test('date and time are chosen one after the other and come back as one', () => {
  const { onChange, onCancel } = show('datetime');
  expect(dialog()).toMatchObject({ mode: 'date', value: start });
  pick(fifthOfMarch);
  expect(onChange).not.toHaveBeenCalled();
  expect(dialog()).toMatchObject({ mode: 'time', value: fifthOfMarch });
  pick(halfPastNine);
  expect(onChange.mock.calls).toEqual([[new Date(2026, 2, 5, 9, 30)]]);
  expect(onCancel).not.toHaveBeenCalled();
});

test.each([undefined, null, new Date(Number.NaN)])('opens at the current time for the value %s', (value) => {
  render(<DateTimePicker showPicker value={value} />);
  expect(Math.abs(+dialog().value - Date.now())).toBeLessThan(5000);
});

test('leaving the second dialog drops the date', () => {
  const { onChange, onCancel } = show('datetime');
  pick(fifthOfMarch);
  act(() => dialog().onDismiss?.());
  expect(onCancel).toHaveBeenCalledTimes(1);
  expect(onChange).not.toHaveBeenCalled();
});

test('a single dialog reports its value at once', () => {
  const { onChange } = show('time');
  pick(halfPastNine);
  expect(open).toHaveBeenCalledTimes(1);
  expect(onChange).toHaveBeenCalledWith(halfPastNine);
});

test("a dialog that can't open says so and leaves the field usable", () => {
  jest.spyOn(console, 'log').mockImplementation();
  const { onCancel } = show('date');
  act(() => dialog().onError?.(new Error('Not attached to an Activity')));
  expect(ToastAndroid.show).toHaveBeenCalledTimes(1);
  expect(onCancel).toHaveBeenCalledTimes(1);
});
