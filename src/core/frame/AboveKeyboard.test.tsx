import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, StyleSheet, Text } from 'react-native';
import { AboveKeyboard } from './AboveKeyboard';

const bars = { top: 24, bottom: 48 };
const height = 800;

/** Android tells where the window's free part ends while the keyboard is open, and how high that part is afterwards. */
const emit = (event: string, screenY: number) =>
  act(async () => {
    DeviceEventEmitter.emit(event, { endCoordinates: { screenX: 0, screenY, width: 360, height: 0 }, duration: 0 });
  });

const roomBelow = () => StyleSheet.flatten(screen.root.props.style).paddingBottom;

test('gives way to the keyboard, and to nothing once it has gone', async () => {
  render(
    <AboveKeyboard top={bars.top} foot={bars.bottom}>
      <Text>Content</Text>
    </AboveKeyboard>,
  );
  const layout = { x: 0, y: 0, width: 360, height: height - bars.top };
  await act(async () => fireEvent(screen.root, 'layout', { persist() {}, nativeEvent: { layout } }));

  await emit('keyboardDidShow', height - 300);
  expect(roomBelow()).toBe(300 - bars.bottom);
  await emit('keyboardDidHide', height - bars.top - bars.bottom);
  expect(roomBelow()).toBe(0);
});
