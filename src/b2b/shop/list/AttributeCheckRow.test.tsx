import { fireEvent, render, screen } from '@testing-library/react-native';
import { AttributeCheckRow } from './AttributeCheckRow';

test('an attribute row toggles its own mark', () => {
  render(<AttributeCheckRow dataRow={{ attribute_value: 'Red' }} />);
  fireEvent.press(screen.getByText('Red'));
  expect(screen.getByRole('checkbox')).toBeChecked();
  fireEvent.press(screen.getByText('Red'));
  expect(screen.getByRole('checkbox')).not.toBeChecked();
});
