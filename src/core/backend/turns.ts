import { duringSession } from '@/core/session/lifetime';
import { beginPending, untilNothingPending, type Work, works } from './pending';

async function untilEnded(some: readonly Work[]) {
  if (some.length > 0) await duringSession(untilNothingPending((work) => some.includes(work)));
}

/** Waits for what has been begun so far `of` something, such as a cart. More may follow without a pause. */
export const untilSent = (of: string) => untilEnded(works().filter((work) => work.of === of));

/**
 * Units add up in any order, and several quantities are set side by side. But units on their way would add to a quantity
 * that was typed over them, or bring a removed line back. So neither kind overtakes the other.
 */
export function untilTurn(own: Work) {
  const earlier = works().slice(0, works().indexOf(own));
  return untilEnded(earlier.filter(({ of, quantity }) => of === own.of && quantity && quantity !== own.quantity));
}

/** Sends a change of quantities in its turn. */
export async function inOrder<Value>(of: string, quantity: 'adds' | 'sets', send: () => Promise<Value>) {
  const work: Work = { kind: 'change', of, quantity };
  const end = beginPending(work);
  await untilTurn(work);
  return send().finally(end);
}
