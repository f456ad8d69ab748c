import type { Screens } from '@/core/navigation/navigation';
import { currentUser, GetGlobalConstants } from '@/core/session/session';
import { GetGlobalPOSVariables } from '@/pos/public';
import { settings } from '@/settings';
import { GetGlobalB2BVariables } from '../portal/variables';

export type DetailsParams = Screens['B2BProductDetails'];

export type Lookup = { operation: string; body: object };

const detailsOperation = 'bring_admin_product_details_guid';

export const shopLookup = ({ item }: DetailsParams): Lookup => ({
  operation: detailsOperation,
  body: { guid_id: item?.guid_id, ...portal() },
});

export function storeLookup({ params = {} }: DetailsParams): Lookup {
  const { guid_id, row_id } = GetGlobalPOSVariables().POSStoreData;
  const isAtTill = GetGlobalConstants().AppType === 'pos';
  return byCode(params, isAtTill ? { guid_id, storeid: row_id } : storeOf(params, currentUser().StoreId));
}

export function tillLookup({ params = {} }: DetailsParams): Lookup {
  const company_code = currentUser().CompanyCode;
  if (company_code !== settings.externalStockCompany) {
    return byCode(params, storeOf(params, GetGlobalB2BVariables().StoreId));
  }
  const { guid_id, storeid } = auditedStore(params);
  return {
    operation: 'bring_product_details_by_search_text',
    body: { guid_id, company_code, facility_row_id: storeid, search_text: params.barcode ?? '' },
  };
}

type CodeParams = NonNullable<DetailsParams['params']>;

/** A distributor always sees the portal's stock, wherever the code came from. */
function byCode({ barcode = '' }: CodeParams, store: object): Lookup {
  const { CompanyCode, StoreGuid } = currentUser();
  const place = GetGlobalConstants().AppType === 'b2b' ? { guid_id: StoreGuid, ...portal() } : store;
  return { operation: detailsOperation, body: { company_code: CompanyCode, search_text: barcode, ...place } };
}

function portal() {
  const { portalGuid, StoreId } = GetGlobalB2BVariables();
  return { portal_guid: portalGuid, storeid: StoreId };
}

function storeOf(params: CodeParams, scannedIn: number | '') {
  if (params.fromFlag === 'audit') return auditedStore(params);
  return params.fromFlag === 'scan' ? { guid_id: currentUser().StoreGuid, storeid: scannedIn } : {};
}

/** With a facility, `guid_id` is the audit's guid and not a store's. */
const auditedStore = ({ facilityId = 0, voucherGuid = '' }: CodeParams) => ({
  guid_id: facilityId ? voucherGuid : currentUser().StoreGuid,
  storeid: facilityId,
});
