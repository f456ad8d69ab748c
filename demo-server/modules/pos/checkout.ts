/*
 * Turns a cart into an order and takes goods back. An order is checked against the cart, the
 * customer's points and the tenders before anything moves; then stock, tenders, ledger and cart
 * change in that order. A return is judged by the ledger first, and only then does the stock go
 * back. Both start from a store and a terminal that must belong together.
 */
import { minus, sum } from '../../../src/core/values/money';
import { byId } from '../../server/lists';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { moveStock } from '../catalogue/stock';
import { storeById } from '../organisation/data';
import { cartOf, cartTotal, emptyCart } from './cart';
import { ledgerOf } from './orders/data';
import { orderStatuses } from './orders/ledger';
import { customerById, loyaltyPointsOf } from './people';
import { usableGiftVoucher } from './redemptions';
import { terminalById } from './stores';

/**
 * Each entry names the list of tender lines, the amount field within a line, and the request's
 * field for their total.
 */
const tenderKeys = [
  ['wallet_info', 'wallet_amount', 'total_wallet_amount'],
  ['card_payments_info', 'amount_paid', 'total_card_amount'],
  ['credit_notes_info', 'CreditNoteAmount', 'total_creditnote_amount'],
  ['gift_vouchers_info', 'gift_voucher_amount', 'total_gift_vouchers_amount'],
] as const;

/**
 * Wraps each row as a request of its own, so that its fields are read with the same `number` and
 * `text` methods.
 */
const rowsOf = (request: BackendRequest, list: string) => request.list(list).map((row) => request.with(row));

function requestedStore(request: BackendRequest) {
  const store = storeById(request, request.number('facility_row_id'));
  const terminal = terminalById(request, request.number('terminal_row_id'));
  return terminal.facility_row_id === store.row_id ? store : refuse('The terminal belongs to another store');
}

/** Refuses tenders that don't add up or can't be spent. Returns the function that spends them. */
function checkTenders(request: BackendRequest, customerId: number, due: number) {
  const totals = tenderKeys.map(([list, amount, total]) => {
    const lineSum = sum(rowsOf(request, list).map((row) => row.number(amount)));
    // Card lines of 200 and 300 need a `total_card_amount` of exactly 500.
    return lineSum === request.number(total) ? lineSum : refuse(`${total} differs from its lines`);
  });
  // Cash has no lines, so its amount joins the sum directly.
  const paid = sum([...totals, request.number('cash_amount')]);
  if (paid !== request.number('total_amount_paid')) refuse('total_amount_paid differs from the tenders');
  // Paying more than is due is accepted: 600 settles a bill of 599.
  if (paid < due) refuse('The bill is not fully paid');

  const ledger = ledgerOf(request);
  const notes = rowsOf(request, 'credit_notes_info').map((row) => {
    const note = ledger.usableCreditNote(customerId, row.text('CreditNoteNumber'));
    const amount = row.number('CreditNoteAmount');
    // A note may be spent in part, but a listed note must contribute something.
    return amount > 0 && amount <= note.balance
      ? { note, amount }
      : refuse(`Only ${note.balance} is left of ${note.number}`);
  });
  // Each line was checked against the full balance, so a note of 100 listed twice at 80 would pass
  // both checks. Comparing the notes themselves also catches a number that is typed in different
  // cases.
  if (new Set(notes.map(({ note }) => note)).size < notes.length) refuse('A credit note is listed twice');
  // A voucher has to match by id and by its exact amount, so it is spent whole.
  const vouchers = rowsOf(request, 'gift_vouchers_info').map((row) =>
    usableGiftVoucher(
      request,
      ({ row_id, amount }) => row_id === row.number('row_id') && amount === row.number('gift_voucher_amount'),
    ),
  );
  // Spending waits in a function so that the caller can move the stock first. If that throws, no
  // note or voucher has been used up.
  return () => {
    for (const { note, amount } of notes) ledger.spendCreditNote(note, amount);
    for (const voucher of vouchers) voucher.isSpent = true;
  };
}

export const checkoutOperations: Operations = {
  get_available_banks: () => ['Harbour Bank', 'Meadow Savings', 'Northgate Bank'],
  get_available_wallets: () => ['PocketPay', 'QuickCash', 'TapWallet'],

  insertposorder(request) {
    const store = requestedStore(request);
    const customer = customerById(request, request.number('customerid'));
    const cart = cartOf(request, customer.id);
    if (cart.lines.length === 0) refuse('The cart is empty');
    const total = request.number('total_amount_to_be_paid');
    // No field names the redeemed points: they only show as a total below the cart's.
    const redeemed = minus(cartTotal(cart), total);
    // One point covers one unit of currency: a cart of 599 with a total of 549 needs at least 50
    // points. A total above the cart's is refused, and a customer without points must match it
    // exactly.
    if (redeemed < 0 || redeemed > (loyaltyPointsOf(request).get(customer.id) ?? 0)) {
      refuse('The total differs from the cart');
    }

    const status = request.number('pos_order_status_id');
    // Only a placed order needs tenders and takes stock. A held one is recorded without either,
    // but still empties the cart.
    if (status === orderStatuses.placed) {
      const spendTenders = checkTenders(request, customer.id, total);
      moveStock(request, { from: store }, cart.lines);
      spendTenders();
    } else if (status !== orderStatuses.held) {
      refuse('The status is not valid');
    }
    // Copies the price as it is now, so that the order keeps what the customer was charged.
    const lines = cart.lines.map(({ sku, quantity }) => ({ sku, quantity, price: sku.product.price }));
    const order = ledgerOf(request).addOrder({ store, customer, lines, total, status });
    // Comes last because the lines and the total are read from the cart. It also makes a repeated
    // request fail with an empty cart.
    emptyCart(request, customer.id);
    return { common_name: order.number, guid_id: order.guid_id };
  },

  insertposreturn(request) {
    const store = requestedStore(request);
    const ledger = ledgerOf(request);
    const order = byId(ledger.orders, request.number('pos_order_row_id')) ?? refuse('There is no such order');
    if (order.customer.id !== request.number('customerid')) refuse('The order belongs to another customer');
    // Throws on an invalid return, so the stock below moves only for units that the ledger has
    // accepted.
    const { number, guid_id, lines } = ledger.addReturn(order, {
      mode: request.number('mode_of_return'),
      lines: rowsOf(request, 'order_items').map((row) => ({
        id: row.number('id'),
        quantity: row.number('order_quantity'),
      })),
    });
    // The units go to the store that takes them back, whichever store sold them.
    moveStock(
      request,
      { to: store },
      lines.map(({ line, quantity }) => ({ sku: line.sku, quantity })),
    );
    return { common_name: number, guid_id };
  },
};
