import { fireEvent, render, screen } from '@testing-library/react-native';
import { InputRow } from './FormRows';

test.each([
  ['decimal', '1,20,500.50', '120500.50'],
  ['numeric', '1,250', '1250'],
  ['text', '1,250', '1,250'],
] as const)('a field for %s takes "%s" as "%s"', (inputMode, typed, taken) => {
  const onChange = jest.fn();
  render(<InputRow label="Charges" inputMode={inputMode} value="" onChange={onChange} />);
  fireEvent.changeText(screen.getByLabelText('Charges'), typed);
  expect(onChange).toHaveBeenCalledWith(taken);
});
