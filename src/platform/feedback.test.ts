import { toast } from './feedback';
import { toast as showToast } from './prompts';

jest.mock('./prompts', () => ({ toast: jest.fn() }));

test('a burst of the same toast shows once where the caller wants it merged', () => {
  jest.useFakeTimers();
  for (const text of ['Lost', 'Lost', 'Expired']) toast(text, { merges: true });
  for (const text of ['Added', 'Added']) toast(text);
  jest.advanceTimersByTime(1000);
  toast('Expired', { merges: true });
  expect(jest.mocked(showToast).mock.calls.map(([text]) => text)).toEqual([
    'Lost',
    'Expired',
    'Added',
    'Added',
    'Expired',
  ]);
});
