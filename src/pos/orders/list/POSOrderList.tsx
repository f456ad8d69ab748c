import { EnumTypes } from '@/core/constants/enums';
import { chosenIn, statusOf, withChoice } from '@/core/filters/filters';
import { chipFilter } from '@/core/filters/listFilters';
import { Screen } from '@/core/frame/Screen';
import { ListScreen } from '@/core/lists/ListScreen';
import { noDataMessage } from '@/core/lists/listState';
import { useFilteredList } from '@/core/lists/useFilteredList';
import type { ScreenProps } from '@/core/navigation/navigation';
import type { FilterData } from '@/core/navigation/routeTypes';
import { StrayCodes } from '@/core/scanning/StrayCodes';
import { GetCorrespondingKey } from '@/core/values/lookups';
import { Message } from '@/core/widgets/Message';
import { type DocumentKind, documentKinds } from '../kinds/documentKinds';
import type { DocumentFlag } from '../screens';
import { DocumentCard } from './DocumentCard';

const { TICKET_STATUS } = EnumTypes;

/** The store's orders, returns or held bills, or the orders of the online channels. */
export function POSOrderList({ route: { params } }: ScreenProps<'POSOrderList'>) {
  const { flag } = params;
  const { title, kind } = flag ? documentKinds[flag] : { title: '', kind: undefined };
  return flag && kind ? (
    <DocumentList key={flag} flag={flag} title={title} kind={kind} params={params} />
  ) : (
    <Screen title={title}>
      <Message text={noDataMessage} />
    </Screen>
  );
}

interface DocumentListProps {
  flag: DocumentFlag;
  title: string;
  kind: DocumentKind;
  params: ScreenProps<'POSOrderList'>['route']['params'];
}

function DocumentList({ flag, title, kind, params }: DocumentListProps) {
  const { fromDate, toDate, statusId = TICKET_STATUS.Pending } = params;
  const status = { id: statusId, name: GetCorrespondingKey(TICKET_STATUS, statusId) || `Status ${statusId}` };
  const documents = useFilteredList(chipFilter('POSOrderListFilter', { fromDate, toDate, status }), (request, filter) =>
    kind.loadPage(request, {
      voucher_status: statusOf(filter),
      start_date: filter.fromDate,
      end_date: filter.toDate,
    }),
  );
  // Every request needs a status, and "CLEAR ALL" leaves none.
  const applyFilter = (filter: FilterData) =>
    documents.applyFilter(chosenIn(filter, 'Status').length > 0 ? filter : withChoice(filter, 'Status', status));

  const { rows, total, refuse } = documents;
  return (
    <>
      <StrayCodes />
      <ListScreen
        title={{ fixed: total === undefined ? title : `${title}(${rows.length}/${total})` }}
        list={{ ...documents, applyFilter }}
        keyOf={(row) => row.guid_id}
        renderRow={(row) => <DocumentCard flag={flag} kind={kind} row={row} onError={refuse} />}
      />
    </>
  );
}
