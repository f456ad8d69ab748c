import { useRef } from 'react';
import { useReturn } from '@/core/focus/useReturn';

/** Returns a function that closes the screen: at once, or on return if another screen was opened meanwhile. */
export function useLeave(navigation: { isFocused(): boolean; goBack(): void }) {
  const isLeaving = useRef(false);
  const leave = () => {
    // A tab stays mounted after it is left, and must open again.
    isLeaving.current = !navigation.isFocused();
    if (!isLeaving.current) navigation.goBack();
  };
  useReturn(() => isLeaving.current && leave());
  return leave;
}
