import { useEffect, useEffectEvent } from 'react';

const watchers = new Set<() => void>();

/** To be called once the user has created, answered or moved a task or ticket: screens with counts count again. */
export function noteChange() {
  for (const countAgain of watchers) countAgain();
}

/** Runs after each such change, also while another screen lies on top. */
export function useChanges(onChange: () => void) {
  const run = useEffectEvent(onChange);
  useEffect(() => {
    const watcher = () => run();
    watchers.add(watcher);
    return () => {
      watchers.delete(watcher);
    };
  }, []);
}
