import { sum } from '@/core/values/money';
import { readNumber } from '@/core/values/numbers';

/** The leading whole number of a text, or null. */
export function typedQuantity(text: string) {
  const quantity = Math.trunc(readNumber(text));
  return Number.isNaN(quantity) ? null : quantity;
}

/** The text after so many taps on plus or, below 0, on minus. A quantity beyond a limit moves only towards it. */
export function stepped(text: string, steps: number, { min = 1, max = Number.POSITIVE_INFINITY } = {}) {
  const from = readNumber(text) || 0;
  const to = sum([from, steps]);
  return String(Math.min(Math.max(to, Math.min(min, from)), Math.max(max, from)));
}
