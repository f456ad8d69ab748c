import { fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { QuantitySheet } from './QuantitySheet';

// Jest's text input has no selection.
jest.mock('@/platform/ui/selectOnFocus');

const nothing = async () => undefined;
const frame = { x: 0, y: 0, width: 360, height: 640 };
const metrics = { frame, insets: { top: 0, right: 0, bottom: 0, left: 0 } };

const sheet = (quantity?: number) => (
  <SafeAreaProvider initialMetrics={metrics}>
    <QuantitySheet title="Shirt" label="Quantity:" quantity={quantity} onSave={nothing} onClose={nothing} />
  </SafeAreaProvider>
);

test('a code scanned over a quantity that is still unknown leaves it to come', () => {
  const { rerender } = render(sheet());
  const field = () => screen.getByLabelText('Quantity');
  fireEvent(field(), 'change', { timeStamp: performance.now() });
  fireEvent.changeText(field(), '2000000021133');
  rerender(sheet(4));
  expect(field().props.value).toBe('4');
});
