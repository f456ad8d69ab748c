import { here } from '../../server/http';
import type { TenantScope } from '../../server/module';
import { fixedGuid } from '../../server/random';
import type { Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { facilitiesOf } from '../catalogue/facilities';
import type { Product } from '../catalogue/products';

/** The tenant's one distributor portal. */
export const portal = {
  row_id: 1,
  guid_id: fixedGuid('b2b00001', 1),
  name: 'Dunvale B2B Portal',
  image_url: `${here}/pictures/logo.png`,
};

/** Refuses another portal's guid. The till's product search sends none: it opens the shop without a lookup. */
export const requirePortal = (guid: string) =>
  guid === '' || guid === portal.guid_id ? portal : refuse('There is no such portal');

/** The two warehouses that distributors order from. */
export const portalStoresOf = (scope: TenantScope) => facilitiesOf(scope).warehouses.slice(0, 2);

/** Id 0 stands for the first store. */
export const requirePortalStore = (scope: TenantScope, id: number) =>
  portalStoresOf(scope).find(({ row_id }) => id === 0 || row_id === id) ?? refuse('The portal has no such store');

/** What a distributor pays for one unit. `selling_price` includes tax; the margin is its discount on the list price. */
export function portalPrice({ mrp, wholesalePrice, taxPercent }: Product) {
  const selling_price = (wholesalePrice * (100 + taxPercent)) / 100;
  return {
    mrp,
    selling_price,
    taxableprice: wholesalePrice,
    marginpercentage: Math.round((1 - selling_price / mrp) * 100),
  };
}

export const portalOperations: Operations = {
  get_active_b2b_stores(request) {
    requirePortal(request.parameter);
    return { data: portalStoresOf(request).map(({ row_id, guid_id, name }) => ({ row_id, guid_id, name })) };
  },
  get_portal_settings_info_by_guid: (request) => ({
    portal_name: requirePortal(request.parameter).name,
    portal_logo: `${here}/files/wordmark.svg`,
    decimal_rounding: 2,
  }),
};
