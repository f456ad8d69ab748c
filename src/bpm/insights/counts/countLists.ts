import { post } from '@/core/backend/requests';
import { asPage, listUnder, type PageOf, pageOf } from '@/core/backend/responses';
import { mapResult } from '@/core/backend/result';
import { matching } from '@/core/lists/matching';
import type { PageRequest } from '@/core/lists/usePagedList';
import type { Screens } from '@/core/navigation/navigation';
import * as s from '@/core/values/shape';
import { buildInsightsRequestF, jobWork, onlineReturns } from '../charts/requests';
import type { CountFlag } from '../screens';
import { type CountRow, onlineRow, plainRow, type RowShape, salesRow } from './countRows';

type CountParams = Screens['BPMInsightsCountList'];

type CountList = {
  operation: string;
  row: RowShape;
  /** The field that names the block. Where that is `search_text`, the typed text can't reach the backend. */
  blockIn?: 'search_text' | 'group_name';
  /** For a paged operation, the field with its rows. The others return all rows at once. */
  pagesIn?: 'data' | 'sales';
  fields?: { los_filter_type: number };
};

const whole = (operation: string): CountList => ({ operation, row: plainRow, blockIn: 'search_text' });

const tickets = whole('bring_ticket_department_store_wise_data');
const online: CountList = {
  operation: 'bring_online_sales_report_data',
  row: onlineRow,
  blockIn: 'search_text',
  pagesIn: 'data',
};

const countLists: Record<CountFlag, CountList> = {
  'Tasks Status Wise': { ...whole('bring_user_task_store_wise_data'), blockIn: 'group_name' },
  'Tickets Store Wise': tickets,
  'JobWorks Store Wise': { ...tickets, fields: jobWork },
  'LOS Store Wise': whole('bring_los_category_store_wise_data'),
  'User Login User Wise': whole('bring_user_wise_user_login_data'),
  'Sales Store Wise': { operation: 'bring_store_sales_vs_target', row: salesRow, pagesIn: 'sales' },
  'Online Sale Channel Wise': online,
  'Online Returns Channel Wise': { ...online, fields: onlineReturns },
};

/** One that comes in pages can't be searched here, nor by an operation that takes the block's name in place of a text. */
export function canSearch(flag: CountFlag) {
  const { pagesIn, blockIn }: Partial<CountList> = countLists[flag] ?? {};
  return !pagesIn || blockIn !== 'search_text';
}

const withCurrency = s.record({ currency: s.text });

/** One page of the counts behind a block, and its currency: the response's, or else the one in use so far. */
export async function loadCounts(
  params: CountParams,
  request: PageRequest,
  currencySoFar: string,
): Promise<{ page: PageOf<CountRow>; currency: string }> {
  const list: CountList | undefined = countLists[params.flag];
  if (!list) return { page: { rows: [] }, currency: currencySoFar };

  return post(list.operation, bodyOf(list, params, request), (result) => {
    const currency = withCurrency(result.Response).currency || currencySoFar;
    const row = list.row(currency);
    if (list.pagesIn) return { page: pageOf(row, list.pagesIn, 'total')(result), currency };
    // A whole list that the backend can't search is searched here.
    const search = list.blockIn === 'search_text' ? request.search : '';
    const narrow = (rows: CountRow[]) => matching(rows, search, ({ title }) => [title]);
    return { page: asPage(mapResult(listUnder('data', row)(result), narrow)), currency };
  });
}

const bodyOf = (
  { blockIn, pagesIn, fields }: CountList,
  { dataRow, filterData, fromDate = '', toDate = '' }: CountParams,
  { page, size, search }: PageRequest,
) => ({
  ...(filterData && buildInsightsRequestF(filterData)),
  ...(pagesIn && { page_number: page, page_limit: size }),
  search_text: search,
  ...(blockIn && { [blockIn]: dataRow.name_text }),
  start_date: fromDate,
  end_date: toDate,
  ...fields,
});
