import type { CallOptions } from '@/core/backend/requests';
import { type APICallResult, dataOr, mapResult } from '@/core/backend/result';
import { type Refusal, refusalText } from '@/core/backend/write';
import { payable } from '@/core/values/money';
import { tell, toast } from '@/platform/feedback';
import { loadCartAndSale, type POSCartLine } from '../cart/cart';
import { isSameLine } from '../lines';
import { loadOrderForReturn } from '../orders/requests';
import { changeReturnCart } from '../orders/returns/useReturnCart';
import { currentTill, orderBody, type POSOrder, type POSReturn, type Refund, returnBody, type Sale } from './bodies';
import { endSale, keepUnconfirmed, tellSaved, unconfirmedSale } from './unconfirmedSales';

type SettlementKind = 'order' | 'holdBill' | 'return';

/** A write that moves money, and so must happen exactly once. */
export type Settlement = {
  kind: SettlementKind;
  operation: string;
  body: POSOrder | POSReturn;
  amount: number;
  /** Recognises a return whose unconfirmed attempt was made on an earlier payment screen. */
  identity?: unknown;
  /** Whether an earlier attempt is unconfirmed, where that is known outside the screen. */
  isRepeat?: boolean;
  onUnconfirmed?(): void;
  /** Finds out whether the unconfirmed attempt went through, and as what. If it did, the user is told. */
  findSaved(options?: CallOptions): Promise<APICallResult<SettlementKind | undefined>>;
  onSaved(): void;
  onRefused(refusal: Refusal): void;
};

export const noCustomerMessage = 'Please, Select customer!!';

export const saleSettlement = (sale: Sale, lines: readonly POSCartLine[]): Settlement => ({
  kind: sale.kind,
  operation: 'insertposorder',
  body: orderBody(sale, currentTill()),
  amount: payable(sale.total),
  isRepeat: unconfirmedSale(sale.customerId) !== undefined,
  onUnconfirmed: () =>
    keepUnconfirmed(sale.customerId, {
      kind: sale.kind,
      amount: payable(sale.total),
      lineIds: new Set(lines.map((line) => line.row_Id)),
    }),
  findSaved: async (options) => mapResult(await loadCartAndSale(sale.customerId, options), ({ soldAs }) => soldAs),
  onSaved: () => endSale(sale.customerId),
  onRefused: ({ message }) => void tell('Unable to place order!!', message),
});

export const returnSettlement = (refund: Refund & { orderGuid: string; amount: number }): Settlement => ({
  kind: 'return',
  operation: 'insertposreturn',
  body: returnBody(refund, currentTill()),
  amount: refund.amount,
  // While a timed-out return is still being processed, the order offers the same quantities again. So any
  // return from the unchanged order counts as a repeat, whichever lines it takes.
  identity: [refund.orderGuid, refund.order?.order_items.map((item) => item.item_available_quantity)],
  async findSaved(options) {
    const found = mapResult(await loadOrderForReturn(refund.orderGuid, options), ({ order_items }) => {
      const isReturned = refund.lines.some((line) => {
        const now = order_items.find(isSameLine(line));
        return (now?.item_available_quantity ?? 0) < line.item_available_quantity;
      });
      return isReturned ? 'return' : undefined;
    });
    if (dataOr(found, undefined)) tellSaved('return', refund.amount);
    return found;
  },
  // The return checkout stays in the stack, from where the same lines could be refunded again.
  onSaved: () => changeReturnCart(() => []),
  onRefused: (refusal) => toast(refusalText('Failed to return!', refusal)),
});
