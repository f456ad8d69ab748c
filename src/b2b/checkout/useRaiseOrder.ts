import { useState } from 'react';
import { envelope } from '@/core/backend/responses';
import { isSuccess } from '@/core/backend/result';
import * as s from '@/core/backend/shape';
import { useSubmit } from '@/core/backend/useSubmit';
import { perform } from '@/core/backend/write';
import { go } from '@/core/navigation/navigation';
import { GetGlobalB2BVariables } from '@/core/session/variables';
import { tell, toast } from '@/platform/feedback';
import { loadBag } from '../bag/bag';
import { type Order, orderBody } from './order';

/**
 * Raises the order at most once. An order empties the bag, so after one that was or may have been raised, the bag
 * decides whether there is anything left to send.
 */
export function useRaiseOrder(onAlreadyRaised: () => void) {
  const { busy, submit } = useSubmit();
  const [sent, setSent] = useState<'done' | 'unknown'>();

  async function isStillInBag() {
    const bag = await loadBag(GetGlobalB2BVariables().portalGuid);
    if (!isSuccess(bag)) {
      toast(bag.StatusMessage);
      return false;
    }
    if (bag.Response.shoppingItems.length > 0) return true;
    await tell('This order has been raised', 'Your bag is empty now. You will find the order under Purchase Orders.');
    onAlreadyRaised();
    return false;
  }

  const raise = (order: Order) =>
    submit(async () => {
      if (sent && !(await isStillInBag())) return;
      const body = await orderBody(order);
      const result = await perform('InsertCartItemsPO', body, {
        read: envelope({ guid_id: s.text }),
        // The bag is the order: other notes don't make it another one, and the same body may order another bag.
        identity: [body.portal_guid, order.amounts.total],
      });
      if (result.outcome === 'done' || result.outcome === 'unknown') setSent(result.outcome);
      if (result.outcome === 'done') go('Thanq', { OrderNo: result.data.guid_id });
    });

  return { raise, busy, isUnconfirmed: sent === 'unknown' };
}
