import Big from 'big.js';

// Exact decimal arithmetic on amounts, which stay plain numbers everywhere else: 100.10 + 200.20 is 300.30.

/** Big throws on NaN and infinities, which an empty field or a division by zero can produce. */
const exact = (amount: number) => Big(Number.isFinite(amount) ? amount : 0);

export const sum = (amounts: readonly number[]) =>
  amounts.reduce((total, amount) => total.plus(exact(amount)), Big(0)).toNumber();

export const minus = (amount: number, deduction: number) => exact(amount).minus(exact(deduction)).toNumber();

export const times = (amount: number, factor: number) => exact(amount).times(exact(factor)).toNumber();
