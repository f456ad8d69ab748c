import { SetGlobalConstants } from '@/core/session/session';
import { userData } from '@/core/session/user';
import { SetGlobalPOSVariables } from '@/pos/variables';
import { SetGlobalB2BVariables } from '../portal/variables';
import { shopLookup, storeLookup, tillLookup } from './lookups';

function signIn(AppType: string, CompanyCode = 'CO') {
  SetGlobalConstants({ AppType, UserData: userData({ CompanyCode, StoreGuid: 'own', StoreId: 1 }) });
  SetGlobalB2BVariables({ portalGuid: 'portal', StoreId: 2 });
  SetGlobalPOSVariables({ POSStoreData: { guid_id: 'till', row_id: 3 } });
}

const scan = { fromFlag: 'scan' } as const;
const audit = { fromFlag: 'audit', facilityId: 4, voucherGuid: 'audit' } as const;
const lookups = { store: storeLookup, till: tillLookup };

test.each([
  ['store', 'b2b', scan, { guid_id: 'own', portal_guid: 'portal', storeid: 2 }],
  ['store', 'pos', audit, { guid_id: 'till', storeid: 3 }],
  ['store', 'bpm', scan, { guid_id: 'own', storeid: 1 }],
  ['store', 'bpm', audit, { guid_id: 'audit', storeid: 4 }],
  ['store', 'bpm', { ...audit, facilityId: undefined }, { guid_id: 'own', storeid: 0 }],
  ['store', 'bpm', {}, {}],
  ['till', 'b2b', audit, { guid_id: 'own', portal_guid: 'portal', storeid: 2 }],
  ['till', 'pos', scan, { guid_id: 'own', storeid: 2 }],
  ['till', 'pos', audit, { guid_id: 'audit', storeid: 4 }],
  ['till', 'pos', {}, {}],
] as const)('the %s in the app %s looks up %j in %j', (member, app, params, place) => {
  signIn(app);
  const { operation, body } = lookups[member]({ params: { barcode: '890', ...params } });
  expect(operation).toBe('bring_admin_product_details_guid');
  expect(JSON.stringify(body)).toBe(JSON.stringify({ company_code: 'CO', search_text: '890', ...place }));
});

test('only the till uses the look-up of the company with external stock', () => {
  signIn('b2b', 'KANDREL');
  const { operation, body } = tillLookup({ params: audit });
  expect(operation).toBe('bring_product_details_by_search_text');
  expect(JSON.stringify(body)).toBe(
    '{"guid_id":"audit","company_code":"KANDREL","facility_row_id":4,"search_text":""}',
  );
  expect(storeLookup({ params: audit }).operation).toBe('bring_admin_product_details_guid');
});

test("the shop looks up the card's guid in the portal", () => {
  signIn('fieldsales');
  const { body } = shopLookup({ item: { guid_id: 'card', the_sku_name: 'Shirt' } });
  expect(JSON.stringify(body)).toBe('{"guid_id":"card","portal_guid":"portal","storeid":2}');
});
