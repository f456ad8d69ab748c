import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { useModal } from '@/core/modals/useModal';
import { SetGlobalConstants } from '@/core/session/session';
import { QuantitySheet } from './QuantitySheet';

// Jest's text input has no selection.
jest.mock('@/platform/ui/selectOnFocus');

const nothing = async () => undefined;
const frame = { x: 0, y: 0, width: 360, height: 640 };
const metrics = { frame, insets: { top: 0, right: 0, bottom: 0, left: 0 } };

const limits = { min: 0, max: 5, message: 'Only 5 left' };

const sheet = (quantity?: number, { onSave = nothing, onClose = () => {} } = {}) => (
  <SafeAreaProvider initialMetrics={metrics}>
    <QuantitySheet
      title="Shirt"
      label="Quantity:"
      quantity={quantity}
      rules={{ limits }}
      onSave={onSave}
      onClose={onClose}
    />
  </SafeAreaProvider>
);

let modal: ReturnType<typeof useModal<number>>;

function Lines({ onSave }: { onSave: () => Promise<undefined> }) {
  modal = useModal<number>();
  return modal.subject ? sheet(modal.subject, { onSave, onClose: modal.close }) : null;
}

test('a code scanned over a quantity that is still unknown leaves it to come', () => {
  const { rerender } = render(sheet());
  const field = () => screen.getByLabelText('Quantity');
  fireEvent(field(), 'change', { timeStamp: performance.now() });
  fireEvent.changeText(field(), '2000000021133');
  rerender(sheet(4));
  expect(field().props.value).toBe('4');
});

test('plus counts on from a quantity that comes late, and says where it stops', () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  const { rerender } = render(sheet());
  const plus = () => fireEvent.press(screen.getByRole('button', { name: 'Increase' }));
  plus();
  expect(screen.getByPlaceholderText('+1')).toBeTruthy();
  rerender(sheet(4));
  expect(screen.getByLabelText('Quantity').props.value).toBe('5');
  expect(alert).not.toHaveBeenCalled();
  plus();
  expect(screen.getByLabelText('Quantity').props.value).toBe('5');
  expect(alert.mock.lastCall?.[0]).toBe('Only 5 left');
});

test('a quantity that is saved late closes its own sheet only', async () => {
  // Or the closed sheet's work would stay pending for a minute.
  SetGlobalConstants({ APICallWaitFor: 0 });
  const saves: ((refusal: undefined) => void)[] = [];
  const onSave = () => new Promise<undefined>((resolve) => saves.push(resolve));
  render(<Lines onSave={onSave} />);
  const shown = () => screen.queryByLabelText('Quantity')?.props.value;
  for (const quantity of [2, 3]) {
    act(() => modal.close());
    act(() => modal.open(quantity));
    fireEvent(screen.getByLabelText('Quantity'), 'submitEditing', { nativeEvent: { text: String(quantity) } });
  }
  await act(async () => saves[0]?.(undefined));
  expect(shown()).toBe('3');
  await act(async () => saves[1]?.(undefined));
  expect(shown()).toBeUndefined();
});

test('a field that has the focus for a hand scanner opens no keyboard until it is touched', () => {
  SetGlobalConstants({ isScanDevice: true });
  render(sheet(4));
  const field = () => screen.getByLabelText('Quantity');
  expect(field().props).toMatchObject({ autoFocus: true, showSoftInputOnFocus: false });
  // It would open the keyboard all the same.
  expect(field().props.inputMode).toBeUndefined();
  fireEvent(field(), 'touchStart');
  expect(field().props.showSoftInputOnFocus).toBe(true);
});
