import { useRef, useState } from 'react';
import type { InTurn } from './useScanQueue';

/**
 * State for what a scanned code finds: the next one may be handled before React has rendered, or after the screen has
 * closed.
 */
export function useLive<Value>(initial: Value) {
  const [value, setValue] = useState(initial);
  const latest = useRef(initial);
  const tapsAhead = useRef(0);
  return {
    /** For renders. */
    value,
    /** For handlers. */
    now: () => latest.current,
    set(next: Value) {
      latest.current = next;
      if (tapsAhead.current === 0) setValue(next);
    },
    /** For a tap: shows at once, but the codes scanned before it still find the old value. */
    setInTurn(next: Value, inTurn: InTurn) {
      tapsAhead.current += 1;
      setValue(next);
      inTurn(() => {
        tapsAhead.current -= 1;
        latest.current = next;
      });
    },
  };
}
