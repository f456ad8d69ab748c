import { post } from '@/core/backend/requests';
import { pageOf } from '@/core/backend/responses';
import { useRequest } from '@/core/backend/useRequest';
import { registerFilter } from '@/core/filters/listFilters';
import { ListScreen } from '@/core/lists/ListScreen';
import { RecordRow } from '@/core/lists/RecordRow';
import { useFilteredList } from '@/core/lists/useFilteredList';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import { loadStatuses } from '@/core/statuses/statuses';
import { dateTimeText } from '@/core/values/dates';
import { GetCorrespondingName } from '@/core/values/lookups';
import type { Tone } from '@/core/widgets/Badge';
import {
  listBody,
  openingFilter,
  type StoreVisitRow,
  statusTabs,
  VisitListStatuses,
  visitNumber,
  visitRow,
} from './visits';

/** Visits are planned elsewhere: the app has no form for one. */
const addBand = { title: 'Add a New Visit' };

/** The store visits of a period, by status. */
export function VisitList({ route }: ScreenProps<'BPMVisitList'>) {
  const opening = () => openingFilter(route.params);
  const list = useFilteredList(
    registerFilter('BPMVisitListFilter', { opening, afterSearch: opening }),
    (request, filter) => post('voucher_list_data', listBody(request, filter), pageOf(visitRow)),
  );
  const statuses = useRequest(loadStatuses, '', { reloadOn: ['return'] });

  return (
    <ListScreen
      title={{ fixed: 'Visits' }}
      list={list}
      add={addBand}
      search={{ on: 'submit' }}
      tabs={{
        options: statusTabs(statuses.data),
        value: list.filter.StatusId ?? 0,
        onChange: (StatusId) => list.applyFilter({ ...list.filter, StatusId }),
      }}
      renderRow={(visit) => <VisitRow {...visit} />}
    />
  );
}

const tones: Record<number, Tone> = { 1: 'warning', 2: 'brand', 3: 'good', 4: 'danger' };

function VisitRow({ guid_id, name, createdBy, createdOn, status, image_url }: StoreVisitRow) {
  return (
    <RecordRow
      wide
      reference={visitNumber(guid_id)}
      title={name}
      picture={image_url}
      icon="storefront-outline"
      lines={[
        ['Scheduled By :', createdBy],
        ['Scheduled On :', dateTimeText(createdOn)],
      ]}
      badge={{ text: GetCorrespondingName(VisitListStatuses, status), tone: tones[status] }}
      onPress={() => go('BPMVisitDetails', { params: { guid_id } })}
    />
  );
}
