import { dataOr } from '@/core/backend/result';
import { currentUser } from '@/core/session/session';
import { GetGlobalB2BVariables, loadPortalSettings, lookUpPortal, SetGlobalB2BVariables } from '@/product/public';

/** Sets the portal, its settings and the user's store for the distributor screens. A failure changes nothing. */
export async function preparePortal() {
  if (dataOr(await lookUpPortal(), '')) SetGlobalB2BVariables({ StoreId: Number(currentUser().StoreId) });
  await loadPortalSettings(GetGlobalB2BVariables().portalGuid);
}
