import { type APICallResult, mapResult } from '@/core/backend/result';
import { type Refusal, refusalText } from '@/core/backend/write';
import { tell, toast } from '@/platform/feedback';
import { dropBenefits } from '../cart/benefits';
import { loadCart, type POSCartLine } from '../cart/cart';
import { loadOrderForReturn } from '../orders/requests';
import { changeReturnCart } from '../orders/returns/useReturnCart';
import { currentTill, orderBody, type POSOrder, type POSReturn, type Refund, returnBody, type Sale } from './bodies';

/** A write that moves money, and so must happen exactly once. */
export type Settlement = {
  kind: 'order' | 'holdBill' | 'return';
  operation: string;
  body: POSOrder | POSReturn;
  amount: number;
  /** Recognises an unconfirmed attempt that was made on an earlier payment screen. */
  identity: unknown;
  /** Finds out whether an attempt whose response was lost went through. */
  wasSaved(): Promise<APICallResult<boolean>>;
  onSaved(): void;
  onRefused(refusal: Refusal): void;
};

export const noCustomerMessage = 'Please, Select customer!!';

export const saleSettlement = (sale: Sale, lines: readonly POSCartLine[]): Settlement => ({
  kind: sale.kind,
  operation: 'insertposorder',
  body: orderBody(sale, currentTill()),
  amount: sale.total,
  // Not the body: other tenders don't make it another sale, and the next sale can have the same ones.
  identity: [sale.customerId, lines.map((line) => line.row_Id)],
  wasSaved: async () => mapResult(await loadCart(sale.customerId), (cart) => cart.shoppingItems.length === 0),
  onSaved: dropBenefits,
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
  wasSaved: async () =>
    mapResult(await loadOrderForReturn(refund.orderGuid), ({ order_items }) =>
      refund.lines.some(({ id, item_id, item_available_quantity: before }) => {
        const now = order_items.find((item) => item.id === id && item.item_id === item_id);
        return (now?.item_available_quantity ?? 0) < before;
      }),
    ),
  // The return checkout stays in the stack, from where the same lines could be refunded again.
  onSaved: () => changeReturnCart(() => []),
  onRefused: (refusal) => toast(refusalText('Failed to return!', refusal)),
});
