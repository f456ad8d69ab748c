import { ToastAndroid } from 'react-native';
import { scanToast } from './scanToast';

beforeAll(() => jest.useFakeTimers());

test.each([
  ['thirty successes', '+'.repeat(30), ['0 +', '2000 +', '4000 +', '6000 +']],
  ['a failure among successes', '++-++', ['0 +', '2000 -']],
  ['a success after a failure', '-+', ['0 -', '2000 +']],
])('toasts keep up with %s, 200 ms apart', (_, results, expected) => {
  const start = Date.now();
  const shown: string[] = [];
  jest.spyOn(ToastAndroid, 'show').mockImplementation((text) => shown.push(`${Date.now() - start} ${text}`));
  for (const result of results) {
    scanToast(result, { isCounted: result === '+' });
    jest.advanceTimersByTime(200);
  }
  jest.runAllTimers();
  expect(shown).toEqual(expected);
});
