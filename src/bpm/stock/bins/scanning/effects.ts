import { type APICallResult, dataOr, isSuccess, mapResult, success } from '@/core/backend/result';
import { sum } from '@/core/values/money';
import { loadOrder } from '../../binOrders/orders';
import type { BinItemLine } from './lines';
import { loadUnits } from './lookups';

/** A figure by which to tell whether a request was done. One is enough: the backend does all of a request or nothing. */
export type Effect = {
  read: () => Promise<APICallResult<number>>;
  /** What the request adds to the figure. */
  change: number;
  /** The figure before the request, where the verification has just read it. */
  before?: number;
};

export const inBin = (line: BinItemLine, change: number, before?: number): Effect => ({
  read: async () => mapResult(await loadUnits(line), ({ units }) => units),
  change,
  before,
});

export const pickedOf = (orderGuid: string, change: number): Effect => ({
  read: async () =>
    mapResult(await loadOrder(orderGuid), (order) => sum(order.order_items.map((item) => item.picked_quantity))),
  change,
});

/**
 * Call it before the request, which can't be sent either when this fails. Call the function that it returns after a lost
 * response: it resolves with whether the request was done, or undefined when the figure doesn't tell.
 */
export async function watch({ read, change, before }: Effect) {
  const first = before === undefined ? await read() : success(before);
  if (!isSuccess(first) && first.cause === 'lost') return first;
  const earlier = dataOr(first, undefined);
  return success(async function wasDone() {
    const now = dataOr(await read(), undefined);
    if (now === undefined || earlier === undefined) return undefined;
    if (now === earlier) return false;
    return now === earlier + change ? true : undefined;
  });
}
