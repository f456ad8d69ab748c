import { act, renderHook } from '@testing-library/react-native';
import { localStore } from '@/platform/storage/localStore';
import * as persistence from './persistence';
import * as session from './session';
import { emptyUser } from './user';
import * as variables from './variables';

jest.mock('@/platform/storage/localStore', () => {
  const texts = new Map<string, string>();
  return {
    localStore: {
      getItem: async (key: string) => texts.get(key) ?? null,
      setItem: async (key: string, text: string) => void texts.set(key, text),
    },
  };
});

beforeEach(() => jest.spyOn(console, 'log').mockImplementation());

test('a setter merges its patch into a new record and does not mutate the old one', () => {
  const before = variables.GetGlobalVariables();
  variables.SetGlobalVariables({ ...variables.GetGlobalB2BVariables(), portalGuid: 'p-1' });
  expect(variables.GetGlobalVariables()).toMatchObject({ CurrencySymbol: '₹', portalGuid: 'p-1', StoreId: 0 });
  expect(before).not.toHaveProperty('portalGuid');
});

test('no sign-out brings back what was changed in place', () => {
  const initial = structuredClone(variables.GetGlobalPROVariables());
  for (const proOrderId of [7, 8]) {
    variables.GetGlobalPROVariables().proOrderData.proOrderId = proOrderId;
    variables.GetGlobalPOSVariables().POSCartItemsSKUBaseRowIdsArray.push(proOrderId);
    variables.ResetAllGlobalVariables();
    expect(variables.GetGlobalPROVariables()).toEqual(initial);
    expect(variables.GetGlobalPOSVariables().POSCartItemsSKUBaseRowIdsArray).toEqual([]);
  }
});

test('a saved store comes back; once its key was reset, loading fails and changes nothing', async () => {
  variables.SetGlobalPOSVariables({ POSStoreData: { row_id: 5 } });
  await persistence.SetAsyncPOSStoreData();
  variables.ResetAllGlobalVariables();
  expect(await persistence.SetPOSGlobalVarsPOSStoreData()).toBe(true);
  expect(variables.GetGlobalPOSVariables().POSStoreData).toEqual({ row_id: 5 });

  await localStore.setItem('POSStoreData', '');
  expect(await persistence.SetPOSGlobalVarsPOSStoreData()).toBe(false);
  expect(variables.GetGlobalPOSVariables().POSStoreData).toEqual({ row_id: 5 });
});

test('a stored production order keeps the fields that it lacks', async () => {
  variables.SetGlobalPROOrderData({ proFacilityId: 3, proOrderId: 1 });
  await localStore.setItem('PROOrderData', '{"proOrderId":9}');
  await persistence.SetPROGlobalVarsPROOrderData();
  expect(variables.GetGlobalPROVariables().proOrderData).toMatchObject({ proFacilityId: 3, proOrderId: 9 });
});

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

test.each<[string, () => unknown, (id: number) => unknown]>([
  [
    'useUser',
    () => session.useUser().UserId,
    (UserId) => session.SetGlobalConstants({ UserData: { ...emptyUser(), UserId } }),
  ],
  [
    'useModuleVariables',
    () => variables.useModuleVariables((vars) => vars.StoreId),
    (StoreId) => variables.SetGlobalVariables({ StoreId }),
  ],
  [
    'usePOSVariables',
    () => variables.usePOSVariables((vars) => vars.terminalId),
    (terminalId) => variables.SetGlobalPOSVariables({ terminalId }),
  ],
  [
    'useB2BVariables',
    () => variables.useB2BVariables((vars) => vars.StoreId),
    (StoreId) => variables.SetGlobalB2BVariables({ StoreId }),
  ],
  [
    'usePROVariables',
    () => variables.usePROVariables((vars) => vars.proOrderData.proOrderId),
    (proOrderId) => variables.SetGlobalPROOrderData({ proOrderId }),
  ],
])('%s re-renders on a change', async (_, useValue, change) => {
  change(1);
  const { result } = await renderHook(useValue);
  expect(result.current).toBe(1);
  await act(async () => change(2));
  expect(result.current).toBe(2);
});
