import { useState } from 'react';
import { post } from '@/core/backend/requests';
import { pageOf } from '@/core/backend/responses';
import { EnumTypes, StatusStringConsts } from '@/core/constants/enums';
import { statusOf } from '@/core/filters/filters';
import { chipFilter } from '@/core/filters/listFilters';
import { ListScreen } from '@/core/lists/ListScreen';
import { useFilteredList } from '@/core/lists/useFilteredList';
import { pageKeys } from '@/core/lists/usePagedList';
import { useModal } from '@/core/modals/useModal';
import type { ScreenProps } from '@/core/navigation/navigation';
import { currentUser } from '@/core/session/session';
import { toast } from '@/platform/feedback';
import { MoveSheet } from './MoveSheet';
import { RequestHistory } from './RequestHistory';
import { RequestRow } from './RequestRow';
import {
  historyOf,
  type Move,
  type StockRequestHistoryEntry,
  type StockRequestRecord,
  statusName,
  stockRequest,
} from './requests';

/** The requests from the sales floor to the back store. */
export function RequestList({ route }: ScreenProps<'BPMBackStoreStockRequestList'>) {
  const {
    statusId = EnumTypes.BACK_STORE_SR_STATUS.Pending,
    voucherType,
    masterType,
    fromDate,
    toDate,
    orderDetailsFromList,
  } = route.params;
  const sheet = useModal<{ request: StockRequestRecord; move: Move }>();
  const [history, setHistory] = useState<StockRequestHistoryEntry[]>();
  const status = { id: statusId, name: statusName(statusId) };
  const list = useFilteredList(
    chipFilter('BPMBackStoreStockRequestListFilter', { fromDate, toDate, period: 'Today', status }),
    (page, filter) => {
      const body = {
        ...pageKeys('general', { ...page, search: orderDetailsFromList?.number || page.search }),
        user_id: currentUser().UserId,
        voucher_status: statusOf(filter),
        start_date: filter.fromDate,
        end_date: filter.toDate,
        voucher_type: voucherType,
        master_type: masterType,
      };
      return post('voucher_list_data', body, pageOf(stockRequest));
    },
  );

  function showHistory(request: StockRequestRecord) {
    const entries = historyOf(request);
    if (entries) setHistory(entries);
    else toast(StatusStringConsts.errorMessage);
  }

  return (
    <>
      <ListScreen
        title="Stock Request"
        list={list}
        search={{ placeholder: 'Search by no....', trims: true }}
        keyOf={(request) => request.row_id}
        renderRow={(request) => (
          <RequestRow
            request={request}
            onMove={(move) => sheet.open({ request, move })}
            onHistory={() => showHistory(request)}
          />
        )}
      />
      {sheet.subject ? <MoveSheet {...sheet.subject} onRefused={list.renew} onClose={sheet.close} /> : null}
      <RequestHistory entries={history} onClose={() => setHistory(undefined)} />
    </>
  );
}
