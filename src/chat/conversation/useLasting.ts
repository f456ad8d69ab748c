import { useEffect, useState } from 'react';

/**
 * True once `isTrue` has been so for a while: for what would only flicker, or alarm, when it is short. The time starts
 * anew with each `attempt`.
 */
export function useLasting(isTrue: boolean, milliseconds: number, attempt = 0) {
  const [lasted, setLasted] = useState<number>();
  useEffect(() => {
    if (!isTrue) return undefined;
    const timer = setTimeout(() => setLasted(attempt), milliseconds);
    return () => {
      clearTimeout(timer);
      setLasted(undefined);
    };
  }, [isTrue, milliseconds, attempt]);
  return isTrue && lasted === attempt;
}
