import { chooseStore, loadPortalSettings, lookUpPortal } from '@/b2b/public';
import { dataOr } from '@/core/backend/result';
import { currentUser } from '@/core/session/session';
import { GetGlobalB2BVariables } from '@/core/session/variables';

/** Sets the portal, its settings and the user's store for the distributor screens. A failure changes nothing. */
export async function preparePortal() {
  if (dataOr(await lookUpPortal(), '')) chooseStore(Number(currentUser().StoreId));
  await loadPortalSettings(GetGlobalB2BVariables().portalGuid);
}
