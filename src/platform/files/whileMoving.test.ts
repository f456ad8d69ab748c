import { whileMoving } from './whileMoving';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['a slow transfer that moves gets through', 25_000, 'done', false],
  ['a transfer that stands still is cancelled', 35_000, 'The transfer no longer moves', true],
])('%s', async (_, gap, outcome, isCancelled) => {
  const cancel = jest.fn();
  const sleep = () => new Promise((resolve) => setTimeout(resolve, gap));
  const transfer = whileMoving(async (moved) => {
    for (const _part of [1, 2, 3, 4]) {
      await sleep();
      moved();
    }
    return 'done';
  }, cancel).catch(({ message }: Error) => message);
  await jest.advanceTimersByTimeAsync(4 * gap);
  expect(await transfer).toBe(outcome);
  expect(cancel.mock.calls.length > 0).toBe(isCancelled);
});
