import { post } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { GetGlobalVariables } from '@/core/session/variables';
import { variantMatrix } from '@/product/public';

/** The colours and sizes of the product that a code belongs to, for the order form. */
export function loadVariants(search_text: string) {
  const { StoreId, portalGuid } = GetGlobalVariables();
  const body = { FacilityId: StoreId, portal_guid: portalGuid, search_text };
  return post('BringVariantsBySearchText', body, envelope(variantMatrix));
}
