import { useRef } from 'react';
import { useReturn } from './useReturn';

/** Returns a function that closes the screen: at once, or on return if another screen was opened meanwhile. */
export function useLeave(navigation: { isFocused(): boolean; goBack(): void }) {
  const isLeaving = useRef(false);
  useReturn(() => isLeaving.current && navigation.goBack());
  return () => {
    isLeaving.current = true;
    if (navigation.isFocused()) navigation.goBack();
  };
}
