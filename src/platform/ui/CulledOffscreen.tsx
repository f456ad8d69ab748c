import type { ReactNode } from 'react';

/** For each item of a long scroll view that keeps all its items mounted. Android skips hidden ones by itself. */
export function CulledOffscreen({ children }: { children: ReactNode }) {
  return children;
}
