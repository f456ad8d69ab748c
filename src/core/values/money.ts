import Big from 'big.js';

// Exact decimal arithmetic on amounts, which stay plain numbers everywhere else: 100.10 + 200.20 is 300.30.

/** Big throws on NaN and infinities, which an empty field or a division by zero can produce. */
const exact = (amount: number) => Big(Number.isFinite(amount) ? amount : 0);

export const sum = (amounts: readonly number[]) =>
  amounts.reduce((total, amount) => total.plus(exact(amount)), Big(0)).toNumber();

export const minus = (amount: number, deduction: number) => exact(amount).minus(exact(deduction)).toNumber();

/** Without the noise of binary arithmetic, which the backend's sums can have: 0.1 + 0.2 is 0.3. */
export const withoutNoise = (amount: number) => exact(amount).round(6).toNumber();

/** The least that pays an amount: a percentage can give a third decimal, which nobody can hand over. */
export const payable = (amount: number) => Math.ceil(withoutNoise(times(amount, 100))) / 100 || 0;

export const times = (amount: number, factor: number) => exact(amount).times(exact(factor)).toNumber();
