import { act, renderHook } from '@testing-library/react-native';
import { SetGlobalConstants } from '@/core/session/session';
import { recallAnswer } from './keptAnswers';
import type { APICallResult } from './requests';
import { useRequest } from './useRequest';

type Answering = (result: APICallResult<string>) => void;

const good = (Response: string) => ({ StatusId: 200, StatusMessage: '', Response }) as APICallResult<string>;
const bad = { StatusId: 400, StatusMessage: 'Closed', Response: null } as APICallResult<string>;

function open() {
  const waiting: Answering[] = [];
  const { result } = renderHook(() =>
    useRequest((_: string) => new Promise<APICallResult<string>>((resolve) => waiting.push(resolve)), {
      keptAs: 'count',
    }),
  );
  return {
    now: () => result.current,
    ask: (question: string) => act(() => void result.current.load(question)),
    answer: (place: number, given: APICallResult<string>) => act(async () => waiting[place]?.(given)),
  };
}

test('an answer to an earlier question is dropped', async () => {
  const { now, ask, answer } = open();
  ask('today');
  ask('month');
  await answer(1, good('31'));
  await answer(0, good('1'));
  expect(now()).toMatchObject({ answer: '31', isLoading: false });
});

test('the old answer stays while the same question is asked again, but not for another', async () => {
  const { now, ask, answer } = open();
  ask('today');
  await answer(0, good('1'));
  ask('today');
  expect(now()).toMatchObject({ answer: '1', isLoading: true });
  await answer(1, bad);
  expect(now()).toMatchObject({ answer: '1', isLoading: false, message: 'Closed' });
  ask('month');
  expect(now().answer).toBeUndefined();
});

test('an answer is kept for the user who asked, not for the next one', async () => {
  const { ask, answer } = open();
  SetGlobalConstants({ ApiTokenValue: 'first' });
  ask('today');
  await answer(0, good('1'));
  expect(await recallAnswer('count', 'today')).toBe('1');
  SetGlobalConstants({ DBName: 'another company' });
  expect(await recallAnswer('count', 'today')).toBeUndefined();
  ask('month');
  SetGlobalConstants({ ApiTokenValue: 'second' });
  await answer(1, good('31'));
  expect(await recallAnswer('count', 'month')).toBeUndefined();
});
