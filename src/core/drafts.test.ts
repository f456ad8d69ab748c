import { currentUser, ResetAllGlobalVariables, SetGlobalConstants } from '@/core/session/session';
import { localStore } from '@/platform/localStore';
import { openDraft } from './drafts';

const signIn = (UserId: number, DBName = 'shop') =>
  SetGlobalConstants({ GlobalUrl: 'https://tenant/', DBName, UserData: { ...currentUser(), UserId } });

const recall = async () => (await openDraft('task 5').recall())?.content;

beforeEach(async () => {
  jest.useFakeTimers();
  await localStore.clear();
  signIn(1);
});

test('a draft comes back to the user who wrote it, and to nobody else', async () => {
  const draft = openDraft('task 5');
  draft.change(() => 'too early');
  draft.change(() => 'half an answer');
  expect(await recall()).toBeUndefined();
  // The session ends while the input still waits.
  ResetAllGlobalVariables();
  expect(draft.flush()).toBe(true);

  for (const [user, company, found] of [
    [2, 'shop', undefined],
    [1, 'other', undefined],
    [1, 'shop', 'half an answer'],
  ] as const) {
    signIn(user, company);
    expect(await recall()).toBe(found);
  }
});

test('a change is kept after a moment, however fast the next ones follow', async () => {
  const draft = openDraft('task 5');
  for (let typed = 0; typed < 12; typed++) {
    draft.change(() => typed);
    jest.advanceTimersByTime(100);
  }
  expect(await recall()).toBe(9);
});

test('what was sent stays gone, and what nobody came back for goes', async () => {
  const draft = openDraft('task 5');
  draft.change(() => 'sent');
  draft.drop();
  jest.runAllTimers();
  expect(draft.flush()).toBe(false);
  expect(await recall()).toBeUndefined();

  draft.change(() => 'forgotten');
  draft.flush();
  signIn(2);
  jest.setSystemTime(Date.now() + 15 * 24 * 60 * 60 * 1000);
  await recall();
  expect(await localStore.getAllKeys()).toEqual([]);
});
