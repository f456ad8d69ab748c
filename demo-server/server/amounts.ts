/*
 * Rounds amounts to two decimals and totals a figure over rows.
 */
import { sum } from '../../src/core/values/money';

export const rounded = (amount: number) => Math.round(amount * 100) / 100;

export const sumOf = <Row>(rows: readonly Row[], amountOf: (row: Row) => number) => sum(rows.map(amountOf));
