import { type ReactNode, useDeferredValue } from 'react';

/** For what a start needn't wait for, such as the closed drawer's content. */
export function AfterFirstPaint({ children }: { children: ReactNode }) {
  return useDeferredValue(true, false) ? children : null;
}
