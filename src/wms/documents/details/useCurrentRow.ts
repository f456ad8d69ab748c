import { useState } from 'react';
import { useChanges } from '@/core/backend/changes';
import { post } from '@/core/backend/requests';
import { listUnder } from '@/core/backend/responses';
import { useRequest } from '@/core/backend/useRequest';
import { openingFilter } from '@/core/filters/filters';
import { listBody } from '../list/useVoucherList';
import { type VoucherRequest, voucherListRow } from '../listRow';

type ListedDocument = VoucherRequest & { PType?: string };

/**
 * The opener's list row, with its counts and retailer looked up again after every write: the header has no counts.
 * It comes without its status, which a move here makes wrong: the screens that it opens read the header's.
 */
export function useCurrentRow(params: ListedDocument) {
  const [isStale, setStale] = useState(false);
  useChanges(() => setStale(true));
  const { data, message, reload } = useRequest(searchByNumber, params, { enabled: isStale, reloadOn: ['change'] });

  const { voucher_status: _, ...opened } = params.voucherDataFromList ?? {};
  const { total_items, quantity, secondary_partner } =
    data?.find(({ guid_id }) => guid_id === opened.guid_id) ?? opened;
  return { row: { ...opened, total_items, quantity, secondary_partner }, message, reload };
}

/** Searches the day of the document's creation, in all statuses. */
function searchByNumber({ voucherDataFromList: row, ...kind }: ListedDocument) {
  const filter = openingFilter({ fromDate: row?.created_date, toDate: row?.created_date });
  const body = listBody(kind, { search: row?.number ?? '', page: 1, size: 20 }, filter);
  return post('voucher_list_data', body, listUnder('Data', voucherListRow));
}
