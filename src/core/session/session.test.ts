import { act, renderHook } from '@testing-library/react-native';
import { localStore } from '@/platform/storage/localStore';
import * as persistence from './persistence';
import * as session from './session';
import { emptyUser } from './user';

beforeEach(() => jest.spyOn(console, 'log').mockImplementation());

test('before the first sign-in there is no user record, and readers find empty fields', async () => {
  expect(await persistence.SetGlobalConstantsUserData()).toBe(true);
  expect(session.GetGlobalConstants().UserData).toBeNull();
  expect(session.currentUser().Permissions).toEqual([]);
  expect(await persistence.SetGlobalConstantsUserMessages()).toBe(false);
});

test('a stored user is read through its shape', async () => {
  await localStore.setItem('ASYUserData', '{"UserName":null,"UserId":"7","StoreId":"3","Modules":null}');
  await persistence.SetGlobalConstantsUserData();
  expect(session.currentUser()).toMatchObject({ UserName: '', UserId: 7, StoreId: 3, Modules: [], Permissions: [] });
});

test('useUser re-renders on a change', async () => {
  const signIn = (UserId: number) => session.SetGlobalConstants({ UserData: { ...emptyUser(), UserId } });
  signIn(1);
  const { result } = await renderHook(() => session.useUser().UserId);
  expect(result.current).toBe(1);
  await act(async () => signIn(2));
  expect(result.current).toBe(2);
});
