import { act, renderHook } from '@testing-library/react-native';
import { customerCart } from './cart';
import { percentOff, totalsOf } from './totals';
import { useCountdown } from './useCountdown';

const cart = customerCart({
  shoppingItems: [
    { mrp: 100, quantity: 1, discount: 10.1, promocode_promotion: { promotion_amount: 5 } },
    { mrp: 50, quantity: '2', discount: 20.2, promocode_promotion: {} },
    { mrp: 10, quantity: 3, discount: null, promocode_promotion: null },
  ],
  total_items: 3,
});

test.each([
  [194.7, 0, 0, { redeemed: 0, gift: 0, discount: 30.3, total: 194.7, payable: 194.7 }],
  [194.7, 100, 0, { redeemed: 100, gift: 0, discount: 130.3, total: 94.7, payable: 94.7 }],
  [194.7, 500, 0, { redeemed: 194.7, gift: 0, discount: 225, total: 0, payable: 0 }],
  [194.7, 100, 250, { redeemed: 100, gift: 94.7, discount: 225, total: 0, payable: 0 }],
  // A third decimal stays in the total but can't be paid, and the noise of 0.1 + 0.2 isn't one.
  [194.124, 0, 0, { redeemed: 0, gift: 0, discount: 30.3, total: 194.124, payable: 194.13 }],
  [0.1 + 0.2, 0, 0, { redeemed: 0, gift: 0, discount: 30.3, total: 0.3, payable: 0.3 }],
])('of a total of %d, %d points and a voucher of %d leave what is due', (total_amount, points, amount, expected) => {
  const voucher = { code: 'GIFT', row_id: 1, gift_voucher_amount: amount, gift_voucher_name: '' };
  expect(totalsOf({ ...cart, total_amount }, { points, voucher })).toEqual({
    items: 3,
    quantity: 6,
    price: 230,
    promo: 5,
    ...expected,
  });
});

test.each([
  [1000, 750, 25],
  [999, 799, 21],
])('%d reduced to %d is %d per cent off', (mrp, item_effective_price, percent) => {
  expect(percentOff({ mrp, item_effective_price })).toBe(percent);
});

test('the OTP countdown runs for two minutes, and another send does not restart it', async () => {
  jest.useFakeTimers();
  const { result } = await renderHook(useCountdown);
  const after = async (seconds: number) => {
    await act(async () => result.current.start());
    await act(async () => jest.advanceTimersByTime(seconds * 1000));
    return [result.current.text, result.current.hasRunOut];
  };

  expect(await after(1)).toEqual(['2 : 0', false]);
  expect(await after(55)).toEqual(['1 : 5', false]);
  expect(await after(64)).toEqual(['0 : 1', false]);
  expect(await after(1)).toEqual(['2 : 0', true]);
  jest.useRealTimers();
});
