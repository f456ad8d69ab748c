import { get } from '@/core/backend/requests';
import { asPage, listUnder } from '@/core/backend/responses';
import { mapResult } from '@/core/backend/result';
import { ListScreen } from '@/core/lists/ListScreen';
import { matching } from '@/core/lists/matching';
import { RecordRow } from '@/core/lists/RecordRow';
import { usePagedList } from '@/core/lists/usePagedList';
import type { ScreenProps } from '@/core/navigation/navigation';
import { GetRoundOffValue } from '@/core/values/numbers';
import * as s from '@/core/values/shape';

const alertItem = s.record({ image_url: s.text, data_name: s.text, data_quantity: s.number, data_value: s.number });

/** The operation neither pages nor searches, so the search narrows its one response. */
async function loadItems(guid: string, search: string) {
  const result = await get('get_alerts_items', guid, listUnder('item_data', alertItem));
  return asPage(mapResult(result, (items) => matching(items, search, ({ data_name }) => [data_name])));
}

/** What one alert found. */
export function AlertItems({ route }: ScreenProps<'BPMAlertList'>) {
  const items = usePagedList(({ search }) => loadItems(route.params.guid_id, search));
  return (
    <ListScreen
      title={{ fixed: 'Alert' }}
      list={items}
      search={{ on: 'submit' }}
      renderRow={({ image_url, data_name, data_quantity, data_value }) => (
        <RecordRow
          title={data_name}
          picture={image_url}
          icon="alert-circle-outline"
          lines={[
            ['Bills :', data_quantity],
            ['Amount :', GetRoundOffValue(data_value)],
          ]}
        />
      )}
    />
  );
}
