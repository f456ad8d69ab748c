import { createRandom } from '../../../demo-server/server/random';
import { customerCart } from '../cart/cart';
import { totalsOf } from '../cart/totals';
import { orderItem } from '../lines';
import { orderDetail } from '../orders/records';
import { orderBody, returnBody } from './bodies';
import {
  changeOf,
  emptyDraft,
  noTenders,
  type POSTenderLine,
  pendingOf,
  type TenderKind,
  type Tenders,
  typedAmount,
  withLine,
  withoutLine,
} from './tenders';

const till = { user_row_id: 7, facility_row_id: 3, terminal_row_id: 31 };

const line = (kind: TenderKind, amount: number, fields: Partial<POSTenderLine> = {}) => ({
  ...emptyDraft(kind),
  amount,
  ...fields,
});

test.each<[string, number, Partial<Tenders>, number, number]>([
  ['cash above the bill', 450, { cash: 500 }, -50, 50],
  ['cash below the bill', 450, { cash: 200 }, 250, 0],
  ['a hundredth short', 1000, { cash: 999.99 }, 0.01, 0],
  ['amounts without an exact binary form', 300.3, { lines: [line('card', 100.1)], cash: 200.2 }, 0, 0],
  ['a total that the backend added up in binary', 0.1 + 0.2, { cash: 0.3 }, 0, 0],
  ['a total with a third decimal', 2248.124, { cash: 2248.12 }, 0.01, 0],
  ['a credit note with a third decimal', 100, { lines: [line('creditNote', 99.995)] }, 0.01, 0],
  ['an oversized credit note', 450, { lines: [line('creditNote', 600)] }, -150, 0],
])('pending amount and change: %s', (_case, total, paid, pending, change) => {
  const tenders = { ...noTenders, ...paid };
  expect([pendingOf(total, tenders), changeOf(total, tenders)]).toEqual([pending, change]);
});

test.each([
  ['12.5', '12.5'],
  ['12.', '12.'],
  ['12.345', '12.34'],
  ['1,', '1'],
  ['-5', ''],
  ['1e3', ''],
])('typing %j over "12.34" leaves %j', (typed, shown) => {
  expect(typedAmount(typed, '12.34')).toBe(shown);
});

test('an order sends its fields in the order the backend expects', () => {
  const lines = [
    line('card', 400, { cardType: { id: 2, name: 'Debitcard' }, issuer: { id: 0, name: 'Harbour' }, number: '0042' }),
    line('wallet', 80),
    line('creditNote', 20, { number: 'CN-1', noteId: 9 }),
  ];
  const voucher = { code: 'GIFT', row_id: 5, gift_voucher_amount: 100, gift_voucher_name: null };
  const body = orderBody({ kind: 'order', customerId: 11, total: 1000, tenders: { lines, cash: 500, voucher } }, till);

  expect(JSON.stringify(body)).toBe(
    JSON.stringify({
      customerid: 11,
      sales_person_id: 7,
      user_row_id: 7,
      facility_row_id: 3,
      terminal_row_id: 31,
      order_items: [],
      pos_orderremarks: '',
      pos_order_status_id: 1,
      pos_order_type: 1,
      wallet_info: [{ wallet_provider: '', wallet_id: -1, mobile_number: '', wallet_amount: 80 }],
      card_payments_info: [
        {
          card_type: 'Debitcard',
          card_type_id: 2,
          bank_name: 'Harbour',
          bank_id: 0,
          card_number: '0042',
          amount_paid: 400,
        },
      ],
      credit_notes_info: [{ CreditNoteNumber: 'CN-1', Id: 9, CreditNoteAmount: 20 }],
      gift_vouchers_info: [{ row_id: 5, gift_voucher_amount: 100, gift_voucher_name: null }],
      total_wallet_amount: 80,
      total_card_amount: 400,
      total_creditnote_amount: 20,
      total_gift_vouchers_amount: 100,
      cash_amount: 500,
      total_amount_paid: 1100,
      total_amount_to_be_paid: 1000,
      gst_number: '',
      from_app: true,
    }),
  );
});

test("a return goes to the order's customer, with exact subtotals and the order's tax", () => {
  const taxbreakup = { taxable_price: 90, cgst_amount: 5, cgst_percentage: 6, sgst_amount: null, sgst_percentage: 6 };
  const item = orderItem({ item_id: 4, id: 8, effective_selling_price: 100.1, taxbreakup: { igst: 0, ...taxbreakup } });
  const order = orderDetail({ customerid: 12, pos_order_row_id: 77 });

  expect(JSON.stringify(returnBody({ order, lines: [{ ...item, cartQuantity: 3 }], mode: 1 }, till))).toBe(
    JSON.stringify({
      pos_orderremarks: '',
      order_items: [
        { item_id: 4, id: 8, order_quantity: 3, effective_selling_price: 100.1, item_subtotal: 300.3, taxbreakup },
      ],
      customerid: 12,
      pos_order_row_id: 77,
      pos_order_type: 1,
      pos_order_status_id: 1,
      mode_of_return: 1,
      user_row_id: 7,
      facility_row_id: 3,
      terminal_row_id: 31,
    }),
  );
});

// The expected values are kept in whole hundredths, where plain arithmetic is exact.
test('for any basket and tenders, paid less change is the total and the sums agree with their lines', () => {
  const { between, pick } = createRandom(17);
  const add = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);
  const added = (amounts: number[]) => add(amounts.map((amount) => Math.round(amount * 100))) / 100;

  for (let round = 0; round < 1000; round++) {
    const basket = add(Array.from({ length: between(1, 8) }, () => between(1, 500_000) * between(1, 5)));
    const points = pick([0, between(1, 5000)]);
    const total = Math.max(0, basket - points * 100);
    const { payable } = totalsOf({ ...customerCart({}), total_amount: basket / 100 }, { points });

    const gift = pick([0, between(0, total)]);
    const voucher = { code: 'GIFT', row_id: 1, gift_voucher_amount: gift / 100, gift_voucher_name: '' };
    let tenders: Tenders = { ...noTenders, voucher: gift ? voucher : undefined };
    let due = total - gift;
    for (let step = between(0, 8); step > 0; step--) {
      const action = pick(['add', 'add', 'edit', 'remove']);
      const old = action === 'add' ? undefined : pick(tenders.lines);
      due += Math.round((old?.amount ?? 0) * 100);
      expect(pendingOf(payable, withoutLine(tenders, old))).toBe(due / 100);
      const amount = action === 'remove' ? 0 : between(0, due);
      const kind = pick(['card', 'wallet', 'creditNote'] as const);
      tenders = amount ? withLine(tenders, line(kind, amount / 100), old) : withoutLine(tenders, old);
      due -= amount;
    }
    expect(pendingOf(payable, { ...tenders, cash: (due - 1) / 100 })).toBe(0.01);
    const change = pick([0, between(1, 50_000)]);
    tenders = { ...tenders, cash: (due + change) / 100 };

    const body = orderBody({ kind: 'order', customerId: 1, total: payable, tenders }, till);
    const lineAmounts = [
      body.card_payments_info.map((one) => one.amount_paid),
      body.wallet_info.map((one) => one.wallet_amount),
      body.credit_notes_info.map((one) => one.CreditNoteAmount),
      body.gift_vouchers_info.map((one) => one.gift_voucher_amount),
    ];
    expect(changeOf(payable, tenders)).toBe(change / 100);
    expect(body).toMatchObject({ total_amount_to_be_paid: total / 100, total_amount_paid: (total + change) / 100 });
    expect(body.total_amount_paid).toBe(added([...lineAmounts.flat(), body.cash_amount]));
    expect([
      body.total_card_amount,
      body.total_wallet_amount,
      body.total_creditnote_amount,
      body.total_gift_vouchers_amount,
    ]).toEqual(lineAmounts.map(added));
  }
});
