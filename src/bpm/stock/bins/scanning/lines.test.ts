import { linesToPick, lineToRaise, scannedLine, totalWith, withKept, withUnits } from './lines';

const item = { item_id: '890', item_description: '', diff1: '', diff2: '', image_url: '' };
const order = linesToPick([
  { ...item, bin_id: 'A', order_quantity: 3, picked_quantity: 2 },
  { ...item, bin_id: 'B', order_quantity: 1, picked_quantity: 0 },
  { ...item, bin_id: 'A', order_quantity: 2, picked_quantity: 0 },
]);

test.each([
  ['raises the first line of its bin', ['A'], [1, 0, 0], undefined],
  ['goes on to the next line with room', ['A', 'A', 'B'], [1, 1, 1], undefined],
  ['stops at what is left to pick', ['A', 'A', 'A', 'A'], [1, 0, 2], 'Already reached full qty!'],
  ['from another bin is refused', ['C'], [0, 0, 0], 'Item not concerned to this order!'],
])('a scan for an order %s', (_, bins, units, lastRefusal) => {
  let lines = order;
  const refusals = bins.map((binId) => {
    const { line, refusal } = lineToRaise(lines, { barcode: '890', itemId: '890', binId }, { isOrder: true });
    if (line) lines = withUnits(lines, line, line.units + 1);
    return refusal;
  });
  expect([lines.map((line) => line.units), refusals.at(-1)]).toEqual([units, lastRefusal]);
});

test('0 units remove one line, not its twin', () => {
  expect(order.map((line) => withUnits(order, line, 0).map(({ binId }) => binId))).toEqual([
    ['B', 'A'],
    ['A', 'A'],
    ['A', 'B'],
  ]);
});

test('units that were kept of an order return to their lines, unless they have been picked since', () => {
  const kept = order.slice(0, 2).map((line, index) => ({ ...line, units: 2 - index }));
  expect(withKept(order, kept).map(({ units }) => units)).toEqual([0, 1, 0]);
});

test('an item has one line for all its codes, and its lines share the stock of their bin', () => {
  const lines = [scannedLine({ itemId: 'shirt' }, 'SKU', 'A'), scannedLine({ itemId: '' }, 'other', 'A')];
  const raised = ['shirt', '', 'cap'].map(
    (itemId) => lineToRaise(lines, scannedLine({ itemId }, 'EAN', 'A'), { isOrder: false }).line?.barcode,
  );
  expect(raised).toEqual(['SKU', undefined, undefined]);

  const [first, , twin] = order.map((line) => ({ ...line, units: 1 }));
  if (!first || !twin) throw new Error('The order lacks lines');
  expect(totalWith([first, twin], twin, 2)).toBe(3);
});
