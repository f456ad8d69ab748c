import * as s from './shape';

const values = [null, undefined, '', '12', ' -1.5 ', '1,20,500.50', '1,2', 'abc', 0, 7, true, 'True', 'false', [5], {}];

test.each([
  [
    'text',
    s.text,
    ['', '', '', '12', ' -1.5 ', '1,20,500.50', '1,2', 'abc', '0', '7', 'true', 'True', 'false', '', ''],
  ],
  ['number', s.number, [0, 0, 0, 12, -1.5, 120_500.5, 0, 0, 0, 7, 1, 0, 0, 0, 0]],
  [
    'boolean',
    s.boolean,
    [false, false, false, true, true, true, false, false, false, true, true, true, false, false, false],
  ],
])('%s converts whatever arrives', (_name, shape: s.Shape<unknown>, expected) => {
  expect(values.map(shape)).toEqual(expected);
});

const order = s.record({
  total: s.number,
  discount: s.optional(s.number),
  customer: { name: s.text },
  lines: s.list({ quantity: s.number }),
  byDay: s.dictionary(s.list(s.text)),
});

test.each([[null], ['text'], [[]], [{ total: null, discount: null, customer: null, lines: 'none', byDay: [] }]])(
  'a record made from %j has every field, empty',
  (value) => {
    expect(order(value)).toEqual({ total: 0, discount: undefined, customer: { name: '' }, lines: [], byDay: {} });
  },
);

test('a record drops null rows, keeps unknown fields and leaves its input alone', () => {
  const input = Object.freeze({
    note: null,
    discount: '0',
    lines: [null, { quantity: '2', sku: 'A' }],
    byDay: { Mon: null },
  });
  expect(order(input)).toMatchObject({
    note: null,
    discount: 0,
    lines: [{ quantity: 2, sku: 'A' }],
    byDay: { Mon: [] },
  });
});

test('a round-trip record keeps its nulls, its gaps and its field order', () => {
  const document = s.roundTrip({ id: s.number, remarks: s.text, missing: s.text });
  expect(JSON.stringify(document({ other: 1, remarks: null, id: '4' }))).toBe('{"other":1,"remarks":null,"id":4}');
});
