import { act, renderHook } from '@testing-library/react-native';
import { ResetAllGlobalVariables } from '@/core/session/createVars';
import { GetGlobalVariables, SetGlobalVariables, useModuleVariables } from '@/core/session/variables';
import { localStore } from '@/platform/storage/localStore';
import * as pos from '@/pos/variables';
import * as b2b from '@/product/portal/variables';
import * as production from '@/production/variables';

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
  const before = GetGlobalVariables();
  SetGlobalVariables({ ...b2b.GetGlobalB2BVariables(), portalGuid: 'p-1' });
  expect(GetGlobalVariables()).toMatchObject({ CurrencySymbol: '₹', portalGuid: 'p-1', StoreId: 0 });
  expect(before).not.toHaveProperty('portalGuid');
});

test('no sign-out brings back what was changed in place', () => {
  const initial = structuredClone(production.GetGlobalPROVariables());
  for (const proOrderId of [7, 8]) {
    production.GetGlobalPROVariables().proOrderData.proOrderId = proOrderId;
    pos.GetGlobalPOSVariables().POSCartItemsSKUBaseRowIdsArray.push(proOrderId);
    ResetAllGlobalVariables();
    expect(production.GetGlobalPROVariables()).toEqual(initial);
    expect(pos.GetGlobalPOSVariables().POSCartItemsSKUBaseRowIdsArray).toEqual([]);
  }
});

test('a saved store comes back; once its key was reset, loading fails and changes nothing', async () => {
  pos.SetGlobalPOSVariables({ POSStoreData: { row_id: 5 } });
  await pos.SetAsyncPOSStoreData();
  ResetAllGlobalVariables();
  expect(await pos.SetPOSGlobalVarsPOSStoreData()).toBe(true);
  expect(pos.GetGlobalPOSVariables().POSStoreData).toEqual({ row_id: 5 });

  await localStore.setItem('POSStoreData', '');
  expect(await pos.SetPOSGlobalVarsPOSStoreData()).toBe(false);
  expect(pos.GetGlobalPOSVariables().POSStoreData).toEqual({ row_id: 5 });
});

test('a stored production order keeps the fields that it lacks', async () => {
  production.SetGlobalPROOrderData({ proFacilityId: 3, proOrderId: 1 });
  await localStore.setItem('PROOrderData', '{"proOrderId":9}');
  await production.SetPROGlobalVarsPROOrderData();
  expect(production.GetGlobalPROVariables().proOrderData).toMatchObject({ proFacilityId: 3, proOrderId: 9 });
});

test.each<[string, () => unknown, (id: number) => unknown]>([
  [
    'useModuleVariables',
    () => useModuleVariables((vars) => vars.StoreId),
    (StoreId) => SetGlobalVariables({ StoreId }),
  ],
  [
    'usePOSVariables',
    () => pos.usePOSVariables((vars) => vars.terminalId),
    (terminalId) => pos.SetGlobalPOSVariables({ terminalId }),
  ],
  [
    'useB2BVariables',
    () => b2b.useB2BVariables((vars) => vars.StoreId),
    (StoreId) => b2b.SetGlobalB2BVariables({ StoreId }),
  ],
  [
    'usePROVariables',
    () => production.usePROVariables((vars) => vars.proOrderData.proOrderId),
    (proOrderId) => production.SetGlobalPROOrderData({ proOrderId }),
  ],
])('%s re-renders on a change', async (_, useValue, change) => {
  change(1);
  const { result } = await renderHook(useValue);
  expect(result.current).toBe(1);
  await act(async () => change(2));
  expect(result.current).toBe(2);
});
