import { ResetAllGlobalVariables } from '@/core/session/createVars';
import { SetGlobalConstants } from '@/core/session/session';
import { GetGlobalVariables } from '@/core/session/variables';
import { chooseStore, loadStores, lookUpPortal } from './portal';
import { GetGlobalB2BVariables } from './variables';

function respond(response: object) {
  global.fetch = jest.fn(async () => new Response(JSON.stringify({ api_status_id: 200, ...response })));
}

const portals = { Data: [{ guid_id: 'first', image_url: 'logo.png' }, { guid_id: 'second' }] };

beforeEach(async () => {
  jest.spyOn(console, 'log').mockImplementation();
  ResetAllGlobalVariables();
  SetGlobalConstants({ GlobalUrl: 'https://t.test/' });
  respond(portals);
  await lookUpPortal();
});

test('the first portal is taken, and its store reaches the module variables only with the next lookup', async () => {
  expect(jest.mocked(fetch).mock.lastCall?.[1]?.body).toBe(
    '{"search_text":"B2B Portal","page_number":1,"page_limit":10,"voucher_type":2050,"master_type":2}',
  );
  respond({ data: [{ row_id: 5 }, { row_id: 6 }] });
  await loadStores('first');
  expect(GetGlobalB2BVariables()).toMatchObject({ portalGuid: 'first', portalLogoUrl: 'logo.png', StoreId: 5 });
  expect(GetGlobalVariables()).toMatchObject({ portalGuid: 'first', StoreId: 0, CurrencySymbol: '₹' });

  respond(portals);
  await lookUpPortal();
  expect(GetGlobalVariables().StoreId).toBe(5);
});

test.each([
  ['empty', { Data: null, data: [] }],
  ['refused', { api_status_id: 500, Data: [{ guid_id: 'other' }], data: [{ row_id: 1 }] }],
])('%s: the response keeps the portal and the store', async (_name, response) => {
  chooseStore(6);
  respond(response);
  await lookUpPortal();
  await loadStores('first');
  expect(GetGlobalB2BVariables()).toMatchObject({ portalGuid: 'first', StoreId: 6 });
});

test('a chosen store stays chosen, also while the stores load and for the next launch, until the portal drops it', async () => {
  const chosenAfterLoading = async (...ids: number[]) => {
    respond({ data: ids.map((row_id) => ({ row_id })) });
    const loading = loadStores('first');
    chooseStore(6);
    await loading;
    const { StoreId } = GetGlobalB2BVariables();
    ResetAllGlobalVariables();
    await loadStores('first');
    expect(GetGlobalB2BVariables().StoreId).toBe(StoreId);
    return StoreId;
  };
  expect(await chosenAfterLoading(5, 6)).toBe(6);
  expect(await chosenAfterLoading(5, 7)).toBe(5);
  // A failed look-up says nothing about the store.
  expect(await chosenAfterLoading()).toBe(6);
});
