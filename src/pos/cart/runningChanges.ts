import { createVars, useVars } from '@/core/session/createVars';

/** Shared between screens: queued scans are still being added after the cart has opened. */
const changes = createVars(() => ({ running: 0 }));

const count = (step: 1 | -1) => changes.set({ running: changes.get().running + step });

/** Marks the cart's total as out of date until `work` has finished. */
export function trackCartChange<Result>(work: Promise<Result>) {
  count(1);
  return work.finally(() => count(-1));
}

export const useIsCartChanging = () => useVars(changes, ({ running }) => running > 0);
