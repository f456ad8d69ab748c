import { beginPending } from '@/core/backend/pending';
import * as feedback from '@/platform/feedback';
import { updates } from '@/platform/updates';
import { synchronise } from './updateCheck';

jest.mock('@/platform/updates', () => jest.requireActual('@/platform/updates.web'));
jest.spyOn(console, 'log').mockImplementation(() => {});

const check = jest.spyOn(updates, 'check');
const restart = jest.spyOn(updates, 'restart');
jest.spyOn(updates, 'download').mockImplementation(async (onProgress) => {
  onProgress(0.5);
  return true;
});

test('the restart waits for what is pending', async () => {
  restart.mockClear();
  check.mockResolvedValue({});
  jest.spyOn(feedback, 'confirm').mockResolvedValue(true);
  const endings = ['action', 'change'].map((kind) => beginPending({ kind: kind as 'change' }));
  const update = synchronise(() => {});
  for (const end of endings) {
    await new Promise((resolve) => setTimeout(resolve, 10));
    expect(restart).not.toHaveBeenCalled();
    end();
  }
  await update;
  expect(restart).toHaveBeenCalledTimes(1);
});

const unreachable = () => Promise.reject(new Error('No network'));

test.each([
  ['nothing new', async () => undefined, true, 'checking upToDate', 0],
  [
    'an update that the user wants',
    async () => ({}),
    true,
    'checking awaiting downloading downloading installing installed',
    1,
  ],
  ['one that the user puts off', async () => ({}), false, 'checking awaiting ignored', 0],
  ['no service', unreachable, true, 'checking failed', 0],
])('%s', async (_, offer, isWanted, course, restarts) => {
  restart.mockClear();
  check.mockImplementation(offer);
  jest.spyOn(feedback, 'confirm').mockResolvedValue(isWanted);
  const reported: string[] = [];
  await synchronise((status) => reported.push(status));
  expect(reported.join(' ')).toBe(course);
  expect(restart).toHaveBeenCalledTimes(restarts);
});
