import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Composer } from './Composer';

test('two taps before a render send once, and a refused text can be sent again', async () => {
  const onSend = jest.fn().mockResolvedValue(false);
  render(<Composer onSend={onSend} />);
  fireEvent.changeText(screen.getByPlaceholderText('Type a message...'), 'Hi');
  const tap = () => fireEvent.press(screen.getByLabelText('Send'));

  await act(async () => [tap(), tap()]);
  expect(onSend.mock.calls).toEqual([['Hi']]);
  await act(async () => tap());
  expect(onSend.mock.calls).toEqual([['Hi'], ['Hi']]);
});
