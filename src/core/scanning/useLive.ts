import { useRef, useState } from 'react';

/**
 * State for what a scanned code finds: the next one may be handled before React has rendered, or after the screen has
 * closed.
 */
export function useLive<Value>(initial: Value) {
  const [value, setValue] = useState(initial);
  const latest = useRef(initial);
  return {
    /** For renders. */
    value,
    /** For handlers. */
    now: () => latest.current,
    set(next: Value) {
      latest.current = next;
      setValue(next);
    },
  };
}
