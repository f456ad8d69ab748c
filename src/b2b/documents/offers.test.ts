import { GetGlobalVariables } from '@/core/session/variables';
import { GetGlobalB2BVariables, SetGlobalB2BVariables } from '@/product/portal/variables';
import { loadOffers } from './offers';

test("loading offers copies the distributor's variables for the store screens", async () => {
  globalThis.fetch = jest.fn().mockResolvedValue({ text: async () => '{"api_status_id":200}' });
  SetGlobalB2BVariables({ portalGuid: 'portal', StoreId: 7, PType: 'Customer' });
  await loadOffers({ voucherType: 105, masterType: 2 }, { page: 1, size: 20, search: '' }, 0);
  const expected = { portalGuid: 'portal', StoreId: 7, voucherType: 105, masterType: 2, PType: undefined };
  expect(GetGlobalB2BVariables()).toMatchObject(expected);
  expect(GetGlobalVariables()).toMatchObject(expected);
});
