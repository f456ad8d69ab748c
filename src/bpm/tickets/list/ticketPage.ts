import { post } from '@/core/backend/requests';
import { bareList, type PageOf, pageOf } from '@/core/backend/responses';
import { dataOr } from '@/core/backend/result';
import { QOVStringConsts } from '@/core/constants/enums';
import { chosenIn } from '@/core/filters/filters';
import { type PageRequest, pageKeys } from '@/core/lists/usePagedList';
import type { Screens } from '@/core/navigation/navigation';
import type { FilterData } from '@/core/navigation/routeTypes';
import { statusFields } from '@/core/statuses/statuses';
import * as s from '@/core/values/shape';
import { viewSettings } from './views';

type ListParams = NonNullable<Screens['BPMTicketList']>;

const ticketListRow = s.record({
  guid_id: s.text,
  row_id: s.number,
  TicketNumber: s.text,
  CreatedonUTC: s.text,
  Title: s.text,
  facility_name: s.text,
  facility_code: s.text,
  TicketStatus: s.number,
});

export type TicketListRow = s.Of<typeof ticketListRow> & { statusName: string };

/** The bodies of a page and of the status counts that go with it. */
export function ticketRequests(params: ListParams, page: PageRequest, filter: FilterData) {
  const { isMainUser = true, type }: ListParams = params.flag === 'FromDashboard' ? params : {};
  const { losFilterType, allStatusId = 0 } = viewSettings(params.ticketViewType);
  const status = chosenIn(filter, 'Status')[0]?.id ?? allStatusId;
  const scope = {
    from_main_dashboard: type !== 'toBeResolved',
    voucher_status: status,
    start_date: filter.fromDate,
    end_date: filter.toDate,
  };
  return {
    counts: {
      voucher_type: QOVStringConsts.ticket,
      is_main_user: isMainUser,
      ...scope,
      los_filter_type: losFilterType,
    },
    list: {
      ...pageKeys('general', page),
      is_main_user: isMainUser,
      task_status_id: status,
      ...scope,
      ...(params.ticketViewType === 'stationary' && { is_stationary: true }),
      los_filter_type: losFilterType,
    },
  };
}

/** The counts are requested only for the tenant's status names; without them the rows have none. */
export async function loadTickets({ counts, list }: ReturnType<typeof ticketRequests>): Promise<PageOf<TicketListRow>> {
  const [statuses, page] = await Promise.all([
    post('BringStatusWithCountByVoucherType', counts, bareList(statusFields)),
    post('bring_top_level_ticket_info_by_search', list, pageOf(ticketListRow, 'Data', 'Total')),
  ]);
  if ('failed' in page) return page;
  const names = new Map(dataOr(statuses, []).map(({ status_id, status_name }) => [status_id, status_name]));
  return { ...page, rows: page.rows.map((row) => ({ ...row, statusName: names.get(row.TicketStatus) ?? '' })) };
}
