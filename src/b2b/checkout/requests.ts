import { get, post } from '@/core/backend/requests';
import { envelope, listUnder } from '@/core/backend/responses';
import { mapResult } from '@/core/backend/result';
import { idAndName } from '@/core/lists/pickerSources';
import * as s from '@/core/values/shape';
import { GetGlobalB2BVariables } from '@/product/public';
import { promotionRecord } from './amounts';

const choiceRows = listUnder('Data', idAndName);

export const loadDistributors = () => get('GetCustomerPrimaryPartners', '', choiceRows);
export const loadRetailers = () => get('GetCustomerSecondaryPartners', '', choiceRows);
export const loadFacilities = (partnerId: number) => get('GetCustomerFacilities', partnerId, choiceRows);

export const loadLoyalty = () => get('get_partner_loyalty_info', '', envelope({ loyalty_points: s.number }));

export const loadLedger = (partnerId: number) =>
  get('GetPartnerLedgerDetails', partnerId, envelope({ CurrentBalance: s.text, GSTNumber: s.text, State: s.text }));

/** The two address operations name the same six fields differently. */
const addressFrom = (operation: string, keys: readonly string[]) => async (id: number) =>
  mapResult(await get(operation, id, envelope(s.dictionary(s.text))), (fields) => keys.map((key) => fields[key] ?? ''));

export const loadBillTo = addressFrom('get_supplier_address_details_for_voucher', [
  'email',
  'address1',
  'address2',
  'city_name',
  'state_name',
  'mobilenumber',
]);

export const loadShipTo = addressFrom('get_billing_address_details_for_voucher', [
  'Email',
  'AddressLine1',
  'AddressLine2',
  'CityName',
  'StateName',
  'MobileNumber',
]);

/** Only checks the code; the order carries the discount. */
export function loadPromotion(promo_code: string, total_amount: number) {
  const { portalGuid, StoreId } = GetGlobalB2BVariables();
  return post(
    'apply_promocode_for_pos_order',
    { promo_code, total_amount, guid_id: portalGuid, facility_row_id: StoreId },
    envelope(promotionRecord),
  );
}
