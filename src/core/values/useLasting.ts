import { useEffect, useState } from 'react';

/** True once `isTrue` has been so for a while: for what would only flicker, or alarm, when it is short. */
export function useLasting(isTrue: boolean, milliseconds: number) {
  const [hasLasted, setHasLasted] = useState(false);
  useEffect(() => {
    if (!isTrue) return undefined;
    const timer = setTimeout(() => setHasLasted(true), milliseconds);
    return () => {
      clearTimeout(timer);
      setHasLasted(false);
    };
  }, [isTrue, milliseconds]);
  return isTrue && hasLasted;
}
