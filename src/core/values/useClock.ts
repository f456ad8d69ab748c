import { useSyncExternalStore } from 'react';

function everyMinute(onChange: () => void) {
  const timer = setInterval(onChange, 60_000);
  return () => clearInterval(timer);
}

/** What depends on the time of day, for renders, where the React Compiler would cache it: `useClock(() => ageOf(date))`. */
export const useClock = (read: () => string) => useSyncExternalStore(everyMinute, read);
