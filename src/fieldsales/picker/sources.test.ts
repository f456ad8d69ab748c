import { SetGlobalConstants } from '@/core/session/session';
import { type PickerFlag, sources } from './sources';

const backend = jest.fn();

beforeAll(() => {
  SetGlobalConstants({ GlobalUrl: 'https://tenant.test/', DBName: 'tenant' });
  globalThis.fetch = backend;
});

test.each<[PickerFlag, string, string, string, number, string?]>([
  ['Distributor', 'GetCustomerPrimaryPartners/', 'Data', '1', 1],
  ['Dealer', 'GetCustomerSecondaryPartners/', 'Data', '1', 1],
  ['User', 'get_dropdown_user/', 'list_model', '1', 1],
  ['PartnerFacility', 'GetCustomerFacilities/5', 'Data', '2', 1],
  ['UserFacility', 'GetUserMappedFacilities/', 'data', '2', 1],
  ['Facility', 'get_dropdown_facility/', 'list_model', '1', 1],
  ['Expenses', 'get_dropdown_expenses/', 'list_model', '1', 1],
  ['Partner', 'get_dropdown_company/', 'list_model', '1', 1],
  ['UserPartner', 'bring_user_companies_list', 'Data', '2', 45, '{"search_text":"o","page_number":2,"page_limit":20}'],
])('%s lists %s', async (flag, path, rowsKey, id, total, body = undefined) => {
  const rows = [{ id: 1, row_id: 2, code: 'D01', name: 'North' }];
  backend.mockResolvedValue(new Response(JSON.stringify({ api_status_id: 200, [rowsKey]: rows, total_count: 45 })));
  const source = flag === 'PartnerFacility' ? sources[flag]({ partnerId: 5 }) : sources[flag];

  expect(await source.load({ search: 'o', page: 2, size: 20 })).toMatchObject({
    rows: [{ id, label: 'D01(North)' }],
    total,
  });
  const [address, request] = backend.mock.lastCall;
  expect([address, request.body]).toEqual([`https://tenant.test/${path}`, body]);
});
