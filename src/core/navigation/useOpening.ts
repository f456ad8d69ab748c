import { useEffect, useEffectEvent } from 'react';

/** Runs once, when the screen opens: `useOpening(() => order.load(guid))`. `useFocus` runs at every return, too. */
export function useOpening(onOpen: () => void) {
  const run = useEffectEvent(onOpen);
  useEffect(() => {
    run();
  }, []);
}
