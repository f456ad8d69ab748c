import { omniRow, orderRow, returnDetail } from '../records';
import { omniCard, omniSummary } from './omniTexts';
import { returnSummary, storeCard } from './storeTexts';
import type { Labelled } from './texts';

const lines = (facts: readonly Labelled[]) => facts.map((fact) => fact.join(''));

describe('a return', () => {
  const row = orderRow({ pos_invoicenumber: 'R-1', pos_ordertotal: 12.346, created_on_utc: '2024-03-05 14:07:09' });

  test('is rounded in the list, and shown as received in its details', () => {
    const card = storeCard(row, '₹');
    expect(card.date).toBe('05/03/2024 2:07 PM');
    expect(lines(card.rows.flat())).toEqual(expect.arrayContaining(['Qty:0', 'Total:₹\u00a012.35']));

    const { band, details } = returnSummary(row, undefined, '₹');
    expect(lines(band)).toEqual(['Number : R-1', 'Amount : ₹\u00a012.35', 'Raised on : 2024/03/05 14:07:09 PM']);
    expect(lines(details)).toEqual(expect.arrayContaining(['Raised On : 05/03/2024 14:07:09 PM', 'InvoiceDate : ']));
  });

  test.each([
    [0, []],
    [40, ['Payment Mode : Credit Note of ₹\u00a040', 'Credit Note : ₹\u00a040']],
  ])('with %d due as credit shows %j', (Creditdueamount, expected) => {
    const { band, details } = returnSummary(row, returnDetail({ Creditdueamount }), '₹');
    expect(lines([...band, ...details]).filter((line) => line.includes('Credit Note'))).toEqual(expected);
  });
});

describe('an omni order', () => {
  const allocated = { row_id: 1, product_row_id: 5 };
  const open = { row_id: 0, product_row_id: 5 };
  const unmatched = { row_id: 0, product_row_id: 0 };

  test.each([
    ['Allocated', []],
    ['Allocated', [allocated, { row_id: 2, product_row_id: 0 }]],
    ['Partially Allocated', [allocated, open]],
    ['Un Allocated', [allocated, unmatched]],
    ['Un Allocated', [open]],
    ['UnFulfillable', [unmatched]],
  ])('is %s with the lines %j', (name, orderitems) => {
    expect(omniCard(omniRow({ orderitems })).badges?.[0]?.text).toBe(name);
  });

  test.each([
    [{ reference_order_number: 'A1' }, ['Back Order : NO', 'Stock Recieved : NO']],
    [{ back_order_status_id: 2 }, ['Back Order : YES', 'Stock Recieved : NO']],
    [
      { back_order_status_id: 4, reference_order_number: 'A1' },
      [' Ref Order No.A1', 'Back Order : NO', 'Stock Recieved : YES'],
    ],
    [
      { order_status_id: 3, shipping_provider: 'Post', tracking_number: 'T9' },
      ['Update Package Info', 'Back Order : NO', 'Stock Recieved : NO', 'AWB : T9', 'Logistics : Post'],
    ],
  ])('with %j shows %j', (row, expected) => {
    const { action, reference, details } = omniSummary(omniRow(row), undefined, '₹');
    const notes = [action, reference].filter(Boolean);
    expect([...notes, ...lines(details).filter((line) => /^(Back|Stock|AWB|Logistics)/.test(line))]).toEqual(expected);
  });
});
