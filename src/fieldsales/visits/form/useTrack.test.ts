import { renderHook } from '@testing-library/react-native';
import { getCurrentPositionAsync } from 'expo-location';
import { SetGlobalConstants } from '@/core/session/session';
import { toast } from '@/platform/feedback';
import { requestPermission } from '@/platform/runtimePermission';
import { blankAttendance } from './attendance';
import { useTrack } from './useTrack';

jest.mock('@/platform/feedback');
jest.mock('@/platform/runtimePermission', () => ({
  hasPermission: async () => true,
  requestPermission: jest.fn(async () => true),
}));
jest.mock('expo-location', () => ({
  Accuracy: {},
  getLastKnownPositionAsync: async () => null,
  getCurrentPositionAsync: jest.fn(async () => ({ coords: { latitude: 10, longitude: 70 } })),
}));

const checkedIn = { ...blankAttendance({ id: 7, name: 'Asha' }), isCheckedIn: true };
let statusId = 200;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  SetGlobalConstants({ GlobalUrl: 'https://tenant.test/', DBName: 'tenant' });
  globalThis.fetch = jest.fn(async () => new Response(JSON.stringify({ api_status_id: statusId })));
});
afterEach(() => jest.useRealTimers());

test('a run of refused points shows one toast, and no reading opens a system dialog', async () => {
  await renderHook(() => useTrack({ ...checkedIn, guid: 'g' }, () => {}));
  const toastCounts = [];
  for (statusId of [400, 400, 400, 200, 400]) {
    await jest.advanceTimersByTimeAsync(10_000);
    toastCounts.push(jest.mocked(toast).mock.calls.length);
  }
  expect(toastCounts).toEqual([1, 1, 1, 1, 2]);
  expect(requestPermission).toHaveBeenCalledTimes(1);
  expect(getCurrentPositionAsync).toHaveBeenLastCalledWith({ mayShowUserSettingsDialog: false });
});

test('an unknown guid is looked up with every point until it is known', async () => {
  const lookUp = jest.fn();
  const { rerender } = await renderHook((guid?: string) => useTrack({ ...checkedIn, guid }, lookUp));
  await jest.advanceTimersByTimeAsync(20_000);
  await rerender('g');
  await jest.advanceTimersByTimeAsync(10_000);
  expect(fetch).toHaveBeenCalledTimes(3);
  expect(lookUp).toHaveBeenCalledTimes(2);
});
