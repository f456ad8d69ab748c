import { act, render } from '@testing-library/react-native';
import type { CameraViewProps } from 'expo-camera';
import { BarcodeLens } from './barcodeCamera';

let mockSee: CameraViewProps['onBarcodeScanned'];
jest.mock('expo-camera', () => ({
  CameraView: ({ onBarcodeScanned }: CameraViewProps) => {
    mockSee = onBarcodeScanned;
    return null;
  },
}));
let mockIsAwake = false;
jest.mock('expo-keep-awake', () => ({
  activateKeepAwakeAsync: async () => {
    mockIsAwake = true;
  },
  deactivateKeepAwake: async () => {
    mockIsAwake = false;
  },
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the screen stays on while codes come, and may go dark some minutes after the last', async () => {
  const { unmount } = await render(<BarcodeLens front={false} torch={false} onSeen={() => {}} onFail={() => {}} />);
  const wait = (minutes: number) => act(() => jest.advanceTimersByTimeAsync(minutes * 60_000));
  const seeCode = () => act(async () => mockSee?.({ data: '4006381333931' } as never));
  for (const _code of ['first', 'second', 'third']) {
    await wait(3);
    expect(mockIsAwake).toBe(true);
    await seeCode();
  }
  await wait(6);
  expect(mockIsAwake).toBe(false);
  await seeCode();
  expect(mockIsAwake).toBe(true);
  await unmount();
  expect(mockIsAwake).toBe(false);
});
