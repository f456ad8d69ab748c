import { dataOr } from '@/core/backend/result';
import { sum } from '@/core/values/money';
import { loadOrder } from '../../binOrders/orders';
import type { BinItemLine } from './lines';
import { loadUnits } from './lookups';

/** A figure by which to tell whether a request was done. One is enough: the backend does all of a request or nothing. */
export type Effect = {
  read: () => Promise<number | undefined>;
  /** What the request adds to the figure. */
  change: number;
  /** The figure before the request, where the verification has just read it. */
  before?: number;
};

export const inBin = (line: BinItemLine, change: number, before?: number): Effect => ({
  read: async () => dataOr(await loadUnits(line), undefined)?.units,
  change,
  before,
});

export const pickedOf = (orderGuid: string, change: number): Effect => ({
  async read() {
    const order = dataOr(await loadOrder(orderGuid), undefined);
    return order && sum(order.order_items.map((item) => item.picked_quantity));
  },
  change,
});

/** Call it before the request. The returned check resolves with undefined when the figure doesn't tell. */
export async function watch({ read, change, before }: Effect) {
  const earlier = before ?? (await read());
  return async () => {
    const now = await read();
    if (now === undefined || earlier === undefined) return undefined;
    if (now === earlier) return false;
    return now === earlier + change ? true : undefined;
  };
}
