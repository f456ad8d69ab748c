import { dataOr } from '@/core/backend/result';
import { currentUser } from '@/core/session/session';
import { chooseStore, GetGlobalB2BVariables, loadPortalSettings, lookUpPortal } from '@/product/public';

/** Sets the portal, its settings and the user's store for the distributor screens. A failure changes nothing. */
export async function preparePortal() {
  if (dataOr(await lookUpPortal(), '')) chooseStore(Number(currentUser().StoreId));
  await loadPortalSettings(GetGlobalB2BVariables().portalGuid);
}
