import { sum } from '@/core/values/money';
import { readNumber } from '@/core/values/numbers';

/** The leading whole number of a text, or null. */
export function typedQuantity(text: string) {
  const quantity = Math.trunc(readNumber(text));
  return Number.isNaN(quantity) ? null : quantity;
}

/**
 * The text after so many taps on plus or, below 0, on minus. Plus stays where one more would exceed `max`; minus ends at
 * `min`. A quantity beyond a limit moves only towards it.
 */
export function stepped(text: string, steps: number, { min = 1, max = Number.POSITIVE_INFINITY } = {}): string {
  const from = readNumber(text) || 0;
  const to = sum([from, steps]);
  if (steps > 0 && to > max) return stepped(text, steps - 1, { min, max });
  const next = Math.max(to, Math.min(min, from));
  return next === from ? text : String(next);
}
