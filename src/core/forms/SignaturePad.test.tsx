import { fireEvent, render, screen } from '@testing-library/react-native';
import { Path } from 'react-native-svg';
import { SignaturePad } from './SignaturePad';

test('the line follows the finger that began it, though Android reports all fingers and other places', () => {
  render(<SignaturePad onSave={async () => true} />);
  const pad = screen.getByLabelText('Signature');
  const signing = { identifier: 0, pageX: 110, pageY: 220 };
  const other = { identifier: 1, pageX: 300, pageY: 500, locationX: 3, locationY: 5 };
  fireEvent(pad, 'responderGrant', { nativeEvent: { ...signing, locationX: 10, locationY: 20 } });
  const moved = { ...signing, pageX: 130, pageY: 240 };
  fireEvent(pad, 'responderMove', { nativeEvent: { ...other, touches: [moved, other] } });
  fireEvent(pad, 'responderMove', { nativeEvent: { ...other, touches: [other] } });
  expect(screen.UNSAFE_getByType(Path).props.d).toBe('M10 20h0.1Q10 20 20 30');
});
