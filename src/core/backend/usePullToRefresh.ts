import { useState } from 'react';

/** Props for a `RefreshControl` that spins for the user's own pull, but not for reloads in the background. */
export function usePullToRefresh({ isLoading, reload }: { isLoading: boolean; reload: () => void }) {
  const [isPulled, setPulled] = useState(false);
  if (isPulled && !isLoading) setPulled(false);
  return {
    refreshing: isPulled,
    onRefresh: () => {
      setPulled(true);
      reload();
    },
  };
}
