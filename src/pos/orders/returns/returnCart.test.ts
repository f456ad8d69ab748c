import { orderItem, orderItems } from '../../lines';
import { atFullQuantities, isValidQuantity, returnTotals, withItemToggled, withQuantity } from './returnCart';

const item = (id: number, item_available_quantity: number, effective_selling_price = 10) =>
  orderItem({ id, item_id: 7, item_available_quantity, effective_selling_price });

const [shirt, cap, socks] = [item(1, 2, 100), item(2, 1, 50), item(3, 5, 20)];
const cartOf = (...items: (typeof shirt)[]) => items.reduce(withItemToggled, []);
const quantities = (cart: ReturnType<typeof cartOf>) => cart.map((line) => [line.id, line.cartQuantity]);

test('lines are kept once, in the order of selection, and only while something is left of them', () => {
  expect(quantities(cartOf(shirt, socks, shirt, item(4, 0), shirt))).toEqual([
    [3, 5],
    [1, 2],
  ]);
});

test('a line whose two ids are repeated in its order is returned by itself', () => {
  const [first, second] = orderItems([item(1, 2), item(1, 3)]) as [typeof shirt, typeof shirt];
  const cart = cartOf(first, second);
  expect(quantities(withItemToggled(cart, first))).toEqual([[1, 3]]);
  expect(quantities(withQuantity(cart, second, 1))).toEqual([
    [1, 2],
    [1, 1],
  ]);
});

test('the totals follow the quantities, exactly', () => {
  const cart = cartOf(shirt, cap, socks);
  expect(returnTotals(cart)).toEqual({ quantity: 8, amount: 350 });
  expect(returnTotals(withQuantity(cart, shirt, 1))).toEqual({ quantity: 7, amount: 250 });
  expect(returnTotals(cartOf(item(1, 3, 100.1)))).toEqual({ quantity: 3, amount: 300.3 });
  expect(returnTotals([])).toEqual({ quantity: 0, amount: 0 });
});

test('a new checkout starts from what the order has left', () => {
  const edited = withQuantity(cartOf(shirt, cap, socks), shirt, 1);
  expect(quantities(atFullQuantities(edited, [shirt, item(2, 0), item(3, 4)]))).toEqual([
    [1, 2],
    [3, 4],
  ]);
});

test.each([
  [3, 1, true],
  [3, 3, true],
  [3, 4, false],
  [3, 0, false],
  [3, 1.5, false],
  [3, Number.NaN, false],
  [0, 0, false],
  [0, 1, false],
  [0.5, 0.5, true],
])('with %d available, returning %d is valid: %s', (available, quantity, isValid) => {
  expect(isValidQuantity(item(1, available), quantity)).toBe(isValid);
});
