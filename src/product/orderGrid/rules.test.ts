import { openingOf, sizeEntry, variantMatrix, withQuantity } from './matrix';
import { parseQuantity, shopRules, storeRules } from './rules';

test.each([
  [['Blue', 'Red'], { Color: 'Red', Size: 'M' }, 1, 'M'],
  [['Blue', 'Red'], { Color: 'red', Size: 'M' }, 0, undefined],
  [['Blue', 'Red'], { Size: 'Red' }, 0, undefined],
  [['Blue', 'Red', 'Denim'], { Fabric: 'Denim', Color: 'Red' }, 2, undefined],
  [[null], { Size: 'M' }, 0, 'M'],
])('of the colours %j, the choices %j open colour %d, size %s', (colours, choices, colour, size) => {
  const named = Object.entries(choices).map(([name, value]) => ({ name, value }));
  expect(openingOf({ Color: colours.map((Name) => ({ Name })) }, named)).toEqual({ colour, size });
});

test('the matrix goes back as it came, apart from the typed quantity', () => {
  const response = (Quantity: unknown) => ({
    api_status_id: 200,
    ProductSKU: null,
    Color: [
      { Name: 'Blue', Size: null },
      { Size: [{ Id: '7', Price: '12.50', Quantity, Avlqty: '5', extra: null }, { Quantity: '0' }], Name: 1 },
    ],
  });
  expect(JSON.stringify(withQuantity(variantMatrix(response('0')), 1, 0, 3))).toBe(JSON.stringify(response(3)));
});

test('a field holds the whole number that its text begins with', () => {
  expect(['', '012', '2.7', '-3', 'x'].map(parseQuantity)).toEqual([0, 12, 2, 0, 0]);
});

test.each([
  [false, 5, undefined],
  [false, 12, { quantity: 5, message: 'Cant be greater than Avlqty: 5' }],
  [true, 12, undefined],
])('shop, 5 available, back orders %s: typing %d', (allow_back_orders, quantity, expected) => {
  expect(shopRules.checkTyping(sizeEntry({ Avlqty: 5, allow_back_orders }), quantity)).toEqual(expected);
});

const cleared = { quantity: 0, message: 'Avlqty 15 MaxQty 20 and MinQty 5' };
const kept = (quantity: number) => ({ quantity, message: 'MaxQty 20 and MinQty 5' });

test.each([
  // Back orders, quantity: while typing, when editing ends.
  [false, 0, undefined, undefined],
  [false, 1, undefined, cleared],
  [false, 15, undefined, undefined],
  [false, 16, cleared, cleared],
  [true, 4, undefined, kept(4)],
  [true, 20, undefined, undefined],
  [true, 21, kept(21), kept(21)],
])('store, 15 available, 5 to 20, back orders %s: %d', (allow_back_orders, quantity, typing, entry) => {
  const size = sizeEntry({ Avlqty: 15, allow_back_orders, minimum_order_quantity: 5, maximum_order_quantity: 20 });
  expect([storeRules.checkTyping(size, quantity), storeRules.checkEntry?.(size, quantity)]).toEqual([typing, entry]);
});

test('a limit that a size lacks is not tested', () => {
  expect(storeRules.checkEntry?.(sizeEntry({ Avlqty: 900, maximum_order_quantity: null }), 900)).toBeUndefined();
});
