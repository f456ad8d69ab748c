import { ListScreen } from '@/core/lists/ListScreen';
import { RecordRow } from '@/core/lists/RecordRow';
import { useFilteredList } from '@/core/lists/useFilteredList';
import type { ScreenProps } from '@/core/navigation/navigation';
import { loadOffers } from './offers';

/** The distributor's margins. A search finds those of every status. */
export function VoucherListMyOffers({ route }: ScreenProps<'VoucherListMyOffers'>) {
  const { reference } = route.params;
  const offers = useFilteredList(
    { opening: () => ({ statusId: reference.statusId }), afterSearch: () => ({ statusId: undefined }) },
    (request, { statusId }) => loadOffers(reference, request, statusId),
  );
  return (
    <ListScreen
      title={{ fixed: reference.sub_title1 ?? '' }}
      list={offers}
      search={{ on: 'submit' }}
      renderRow={({ name, code }) => (
        <RecordRow icon="pricetags-outline" title={`Margin Name: ${name}`} fullTitle lines={[['Margin Code:', code]]} />
      )}
    />
  );
}
