import { act, renderHook } from '@testing-library/react-native';
import { findPosition } from '../position';
import { useSimulatedTrack } from './useSimulatedTrack';

jest.mock('../position');
jest.useFakeTimers();

const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

test('readings move north from each start, skip failures and stop with the track', async () => {
  const read = jest.mocked(findPosition).mockResolvedValue({ latitude: 10, longitude: 70 });
  const { result, rerender, unmount } = renderHook(
    (isRunning: boolean) => useSimulatedTrack({ isAllowed: true, isRunning }),
    { initialProps: false },
  );
  await wait(10);
  rerender(true);
  read.mockResolvedValueOnce(undefined);
  await wait(20);
  rerender(false);
  await wait(10);
  rerender(true);
  await wait(5);
  expect(result.current.points).toEqual([10, 10.1, 10.2, 10.3, 10.1].map((latitude) => ({ latitude, longitude: 70 })));

  unmount();
  read.mockClear();
  await wait(10);
  expect(read).not.toHaveBeenCalled();
});
