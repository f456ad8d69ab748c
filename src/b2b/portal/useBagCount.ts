import { post } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { useRequest } from '@/core/backend/useRequest';
import * as s from '@/core/values/shape';
import { useB2BVariables } from '@/product/public';

const loadBagCount = (portal_guid: string) =>
  post('bring_web_cart_items', { portal_guid }, envelope({ total_items: s.number }));

/**
 * The number of items in the portal's bag, reloaded when the user returns to the screen. A failure keeps the count.
 * Undefined until it is known.
 */
export function useBagCount({ enabled = true } = {}) {
  const portalGuid = useB2BVariables((b2b) => b2b.portalGuid);
  const { data } = useRequest(loadBagCount, portalGuid, { enabled, reloadOn: ['return'] });
  return data?.total_items;
}
