import { useSyncExternalStore } from 'react';

/** Longer than the gap within a double tap, shorter than anybody needs to read a new screen. */
const holdFor = 300;

let timer: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

/** Drops taps for a moment, so that the second tap of a double tap doesn't land on whatever came next. */
export function holdTaps() {
  if (listeners.size === 0) return;
  clearTimeout(timer);
  setTimer(setTimeout(() => setTimer(undefined), holdFor));
}

export const useTapsHeld = () => useSyncExternalStore(subscribe, () => timer !== undefined);

function setTimer(next: typeof timer) {
  timer = next;
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
