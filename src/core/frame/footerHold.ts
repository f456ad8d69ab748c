import { NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';
import { beginPending, useIsPending } from '@/core/backend/pending';

/** Returns a function that makes the main buttons in the screen's footer wait, until the function it returns is called. */
export function useFooterHold() {
  const screen = use(NavigationRouteContext)?.key;
  return () => beginPending({ kind: 'action', of: screen });
}

export const useIsFooterHeld = () => useIsPending(use(NavigationRouteContext)?.key ?? '');
