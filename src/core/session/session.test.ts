import { localStore } from '@/platform/localStore';
import * as session from './session';

jest.mock('@/platform/localStore', () => {
  const texts = new Map<string, string>();
  return {
    localStore: {
      getItem: async (key: string) => texts.get(key) ?? null,
      setItem: async (key: string, text: string) => void texts.set(key, text),
    },
  };
});

beforeEach(() => jest.spyOn(console, 'log').mockImplementation());

test('a setter lays its patch over the record and leaves the old record to its holders', () => {
  const before = session.GetGlobalVariables();
  session.SetGlobalVariables({ ...session.GetGlobalB2BVariables(), portalGuid: 'p-1' });
  expect(session.GetGlobalVariables()).toMatchObject({ CurrencySymbol: '₹', portalGuid: 'p-1', StoreId: 0 });
  expect(before).not.toHaveProperty('portalGuid');
});

test('no sign-out brings back what was changed in place', () => {
  const initial = structuredClone(session.GetGlobalPROVariables());
  for (const proOrderId of [7, 8]) {
    session.GetGlobalPROVariables().proOrderData.proOrderId = proOrderId;
    session.GetGlobalPOSVariables().POSCartItemsData.push({});
    session.ResetAllGlobalVariables();
    expect(session.GetGlobalPROVariables()).toEqual(initial);
    expect(session.GetGlobalPOSVariables().POSCartItemsData).toEqual([]);
  }
});

test('a saved store comes back; once its key was reset, loading fails and changes nothing', async () => {
  session.SetGlobalPOSVariables({ POSStoreData: { row_id: 5 } });
  await session.SetAsyncPOSStoreData();
  session.ResetAllGlobalVariables();
  expect(await session.SetPOSGlobalVarsPOSStoreData()).toBe(true);
  expect(session.GetGlobalPOSVariables().POSStoreData).toEqual({ row_id: 5 });

  await localStore.setItem('POSStoreData', '');
  expect(await session.SetPOSGlobalVarsPOSStoreData()).toBe(false);
  expect(session.GetGlobalPOSVariables().POSStoreData).toEqual({ row_id: 5 });
});

test('a stored production order keeps the fields that it lacks', async () => {
  session.SetGlobalPROOrderData({ proFacilityId: 3, proOrderId: 1 });
  await localStore.setItem('PROOrderData', '{"proOrderId":9}');
  await session.SetPROGlobalVarsPROOrderData();
  expect(session.GetGlobalPROVariables().proOrderData).toMatchObject({ proFacilityId: 3, proOrderId: 9 });
});

test('before the first sign-in there is no user record, and readers find empty fields', async () => {
  expect(await session.SetGlobalConstantsUserData()).toBe(true);
  expect(session.GetGlobalConstants().UserData).toBeNull();
  expect(session.currentUser().Permissions).toEqual([]);
  expect(await session.SetGlobalConstantsUserMessages()).toBe(false);
});
