import { useState } from 'react';
import { ListScreen } from '@/core/lists/ListScreen';
import { RecordRow } from '@/core/lists/RecordRow';
import { usePagedList } from '@/core/lists/usePagedList';
import type { ScreenProps } from '@/core/navigation/navigation';
import { useUser } from '@/core/session/session';
import { FigureGrid } from '@/core/widgets/FigureGrid';
import { QuantityPill } from '@/core/widgets/QuantityPill';
import { canSearch, loadCounts } from './countLists';
import type { CountRow } from './countRows';

/** The counts behind a highlight block, by store, user or channel. */
export function InsightCountList({ route: { params } }: ScreenProps<'BPMInsightsCountList'>) {
  const { Currency } = useUser();
  const [currency, setCurrency] = useState(Currency);
  const counts = usePagedList(async (request) => {
    const loaded = await loadCounts(params, request, currency);
    setCurrency(loaded.currency);
    return loaded.page;
  });
  return (
    <ListScreen
      title={params.flag}
      list={counts}
      search={canSearch(params.flag) && { placeholder: 'Search by code/name' }}
      note={params.ignoresFilter ? 'Only the dates of your filter apply to this list.' : undefined}
      renderRow={(row) => <Count {...row} />}
    />
  );
}

function Count({ picture, title, count, store, figures }: CountRow) {
  return (
    <RecordRow
      title={title}
      picture={picture}
      icon="bar-chart-outline"
      lines={[store]}
      right={<QuantityPill quantity={count} />}
      wide={figures !== undefined}
    >
      {figures ? <FigureGrid rows={figures} /> : null}
    </RecordRow>
  );
}
