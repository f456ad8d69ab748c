/*
 * Records sales, returns and credit notes and guards what may still be refunded or spent.
 * `addOrder` fixes the refundable price of each line; `addReturn` counts units against those lines
 * and may issue a credit note, which `usableCreditNote` finds and `spendCreditNote` draws down.
 * Returns share the order's line objects, so a return shows on the order at once. Callers move the
 * stock themselves.
 */
import { minus, times } from '../../../../src/core/values/money';
import { sumOf } from '../../../server/amounts';
import type { Random } from '../../../server/random';
import { refuse } from '../../../server/responses';
import { timeStamp } from '../../../server/time';
import type { Sku } from '../../catalogue/products';
import type { Store } from '../../organisation/data';

/**
 * Only a placed order can be returned.
 */
export const orderStatuses = { placed: 1, held: 2 } as const;
export const returnModes = { cash: 1, creditNote: 2 } as const;

type Buyer = { id: number; name: string; phone: string };

export type OrderLine = {
  /** Unique across all orders. */
  id: number;
  sku: Sku;
  quantity: number;
  /** The unit price before the bill's own discount. */
  price: number;
  /** The unit price after it, which is what a return refunds. */
  paidPrice: number;
  /**
   * Units given back so far, from 0 up to `quantity`; only `addReturn` raises it.
   */
  returned: number;
};

type Header = { row_id: number; guid_id: string; number: string; createdAt: string; total: number };

export type PosOrder = Header & {
  status: number;
  store: Store;
  customer: Buyer;
  lines: OrderLine[];
};

/**
 * `balance` starts as the full refund and falls to 0 as the note is spent. A spent note stays in
 * the list.
 */
type CreditNote = { row_id: number; number: string; customerId: number; balance: number };

export type PosReturn = Header & {
  order: PosOrder;
  lines: { line: OrderLine; quantity: number }[];
  /** Missing when the refund was in cash. */
  creditNote?: CreditNote;
};

type Sale = Pick<PosOrder, 'store' | 'customer'> & {
  lines: readonly Pick<OrderLine, 'sku' | 'quantity' | 'price'>[];
  /** What was due after promotions and points; the sum of the lines unless given. */
  total?: number;
  status?: number;
  createdAt?: string;
};

type Refund = { mode: number; lines: readonly { id: number; quantity: number }[]; createdAt?: string };

/**
 * A line of 3 with 2 returned has 1 left.
 */
export const availableOf = (line: OrderLine) => line.quantity - line.returned;

/** The orders, returns and credit notes of all stores, oldest first. It moves no stock. */
export class Ledger {
  /**
   * The next `row_id` comes from the length of each list, so entries must not be removed: a later
   * one would repeat an id.
   */
  readonly orders: PosOrder[] = [];
  readonly returns: PosReturn[] = [];
  readonly creditNotes: CreditNote[] = [];
  private lastLineId = 0;

  constructor(private readonly random: Random) {}

  addOrder({ store, customer, lines, total, status = orderStatuses.placed, createdAt = timeStamp() }: Sale) {
    const undiscounted = sumOf(lines, ({ price, quantity }) => times(price, quantity));
    // A given total of 0 counts as given and makes every paid price 0. With 300 undiscounted and
    // 250 due, a unit at 100 was paid at 83.33, and three units refund 249.99. Without a discount
    // the price is used unchanged, which also avoids dividing by zero on a free bill.
    const due = total ?? undiscounted;
    // Rounded down, so that returning everything never refunds more than was paid.
    const paid = (price: number) =>
      due < undiscounted ? Math.floor(times(price, due * 100) / undiscounted) / 100 : price;
    const row_id = this.orders.length + 1;
    const order: PosOrder = {
      row_id,
      guid_id: this.random.guid(),
      number: `${status === orderStatuses.held ? 'HB' : 'INV'}-${1000 + row_id}`,
      createdAt,
      total: due,
      status,
      store,
      customer,
      lines: lines.map(({ sku, quantity, price }) => ({
        id: ++this.lastLineId,
        sku,
        quantity,
        price,
        paidPrice: paid(price),
        returned: 0,
      })),
    };
    this.orders.push(order);
    return order;
  }

  /** Refuses, and changes nothing, unless every unit can still be returned. */
  addReturn(order: PosOrder, { mode, lines: requested, createdAt = timeStamp() }: Refund) {
    if (order.status !== orderStatuses.placed) refuse('Only a placed order can be returned');
    if (mode !== returnModes.cash && mode !== returnModes.creditNote) refuse('The mode of return is not valid');
    if (requested.length === 0) refuse('There is nothing to return');
    // Each entry is checked on its own, so a line with 3 units listed twice at 2 would pass and
    // return 4.
    if (new Set(requested.map(({ id }) => id)).size < requested.length) refuse('A line is listed twice');
    // Checks every line before the loop below changes one. Otherwise a refusal at the second line
    // would leave the first counted as returned.
    const lines = requested.map(({ id, quantity }) => {
      const line = order.lines.find((one) => one.id === id) ?? refuse('The order has no such line');
      // Written as a negation so that NaN is refused as well; `quantity <= 0` would let it
      // through.
      if (!(quantity > 0)) refuse(`The quantity of ${line.sku.code} is not valid`);
      if (quantity > availableOf(line)) refuse(`Only ${availableOf(line)} of ${line.sku.code} can be returned`);
      return { line, quantity };
    });

    for (const { line, quantity } of lines) line.returned += quantity;
    const row_id = this.returns.length + 1;
    // Two units paid at 66.66 refund 133.32.
    const total = sumOf(lines, ({ line, quantity }) => times(line.paidPrice, quantity));
    const posReturn: PosReturn = {
      row_id,
      guid_id: this.random.guid(),
      number: `RET-${2000 + row_id}`,
      createdAt,
      total,
      order,
      lines,
      creditNote: mode === returnModes.creditNote ? this.addCreditNote(order.customer, total) : undefined,
    };
    this.returns.push(posReturn);
    return posReturn;
  }

  /** Refuses a note that is unknown, another customer's, or spent. */
  usableCreditNote(customerId: number, number: string) {
    // Numbers are issued in capitals, so " cn-3001 " finds "CN-3001".
    const wanted = number.trim().toUpperCase();
    const note = this.creditNotes.find((one) => one.number === wanted && one.customerId === customerId);
    // Gives the same answer for an unknown number and for another customer's note.
    if (!note) refuse('The customer has no such credit note');
    return note.balance > 0 ? note : refuse('The credit note has been spent');
  }

  spendCreditNote(note: CreditNote, amount: number) {
    // Checks the balance again at the moment of spending. Zero is allowed, and NaN fails the
    // comparison.
    if (!(amount >= 0 && amount <= note.balance)) refuse(`Only ${note.balance} is left of ${note.number}`);
    note.balance = minus(note.balance, amount);
  }

  /**
   * Runs while the return is being built, after all its checks, so a refused return issues no
   * note.
   */
  private addCreditNote(customer: Buyer, balance: number) {
    const row_id = this.creditNotes.length + 1;
    const note: CreditNote = { row_id, number: `CN-${3000 + row_id}`, customerId: customer.id, balance };
    this.creditNotes.push(note);
    return note;
  }
}
