import { currentUser, SetGlobalConstants } from '@/core/session/session';
import { emptyUser } from '@/core/session/user';
import { localStore } from '@/platform/storage/localStore';
import { loadBrandDashboard } from './brandDashboard';

const apps = [{ app_type: 10, app_name: 'Tasks' }];
const response = () => new Response(JSON.stringify({ api_status_id: 200, apps }));

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  SetGlobalConstants({ DBName: 'demo', ApiTokenValue: 'first', UserData: { ...emptyUser(), UserName: 'Priya' } });
});

test('a user whose permissions failed at sign-in gets them here, also for the next start', async () => {
  global.fetch = async () => response();
  await loadBrandDashboard();
  expect(currentUser()).toMatchObject({ UserName: 'Priya', Permissions: apps });
  expect(JSON.parse((await localStore.getItem('ASYUserData')) ?? '')).toMatchObject({ Permissions: apps });
});

test('a response to an earlier session grants the next user nothing', async () => {
  global.fetch = async () => response();
  void loadBrandDashboard();
  SetGlobalConstants({ ApiTokenValue: 'second', UserData: emptyUser() });
  await new Promise(setImmediate);
  expect(currentUser().Permissions).toEqual([]);
});
