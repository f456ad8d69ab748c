import { RetryBanner } from '@/core/backend/RetryBanner';
import { useRequest } from '@/core/backend/useRequest';
import { StatusTiles } from '@/core/homes/StatusTiles';
import { go } from '@/core/navigation/navigation';
import type { PeriodDates } from '@/core/values/periods';
import { listParams, loadCounts, type OrderView } from './orderViews';

/** The counts of one view in a period; each opens the documents behind it. */
export function OrderTiles({ view, dates }: { view: OrderView; dates: PeriodDates }) {
  const { data: counts, message, reload } = useRequest(loadCounts, { view, dates }, { reloadOn: ['return', 'wake'] });
  const tiles = view.tiles.map((tile) => ({
    id: tile.name,
    name: tile.name,
    count: counts && (counts[tile.field] ?? 0),
    onPress: () => go('B2BVoucherList', listParams(view, tile, dates)),
  }));
  return (
    <>
      <RetryBanner message={message} onRetry={reload} />
      <StatusTiles tiles={tiles} columns={3} />
    </>
  );
}
