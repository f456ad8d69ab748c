import { type APICallResult, isSuccess, mapResult, success } from '@/core/backend/result';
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
 * Call it before the request, and the function that it returns after a lost response: that resolves with whether the
 * request was done, or undefined when the figure doesn't tell. Both fail only without a connection.
 */
export async function watch({ read, change, before }: Effect) {
  const first = before === undefined ? await figureOf(read) : success(before);
  return mapResult(first, (earlier) => async () => {
    const now = await figureOf(read);
    return mapResult(now, (figure) => {
      if (figure === undefined || earlier === undefined) return undefined;
      if (figure === earlier) return false;
      return figure === earlier + change ? true : undefined;
    });
  });
}

/** Succeeds without a figure when the backend refuses to tell it. */
async function figureOf(read: Effect['read']): Promise<APICallResult<number | undefined>> {
  const result = await read();
  return isSuccess(result) || result.cause === 'lost' ? result : success(undefined);
}
