import { fireEvent, render, screen } from '@testing-library/react-native';
import { LabelledCheckBox } from './LabelledCheckBox';

test('each tap flips the state and reports it with the flag', async () => {
  const onCheck = jest.fn();
  await render(<LabelledCheckBox isSelected label="Samples" flag="samples" checkCallBackF={onCheck} />);
  await fireEvent.press(screen.getByRole('checkbox', { checked: true }));
  await fireEvent.press(screen.getByRole('checkbox', { checked: false }));
  expect(onCheck.mock.calls).toEqual([
    ['samples', false],
    ['samples', true],
  ]);
});
