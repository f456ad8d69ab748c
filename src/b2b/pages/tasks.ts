import { statusChoice, taskRecord } from '@/bpm/tasks/public';
import { post } from '@/core/backend/requests';
import { pageOf } from '@/core/backend/responses';
import { EnumTypes } from '@/core/constants/enums';
import { openingFilter, statusOf } from '@/core/filters/filters';
import type { PageRequest } from '@/core/lists/usePagedList';
import type { Screens } from '@/core/navigation/navigation';
import type { FilterData } from '@/core/navigation/routeTypes';
import { asChoice, type Status } from '@/core/statuses/statuses';
import { last30DaysToNow } from '@/core/values/periods';

type Params = NonNullable<Screens['B2BListPages']>;

const { Expired } = EnumTypes.TASK_STATUS;

/** The opening dates keep their time of day; the filter screen returns plain days. */
export function openingTaskFilter({ fromDate, toDate, statusId = 0 }: Params): FilterData {
  const latest = last30DaysToNow();
  const dates = { fromDate: fromDate ?? latest.fromDate, toDate: toDate ?? latest.toDate };
  return { ...openingFilter({ ...dates, status: statusChoice(statusId) }), ...dates };
}

/** Not every backend lists "Expired"; it comes last either way. */
export const statusTabs = (statuses: readonly Status[]) => [
  ...statuses.filter(({ status_id }) => status_id !== Expired).map(asChoice),
  { id: Expired, name: 'Expired' },
];

export const loadTasks = ({ payment = 0, type = 0 }: Params, { page, size, search }: PageRequest, filter: FilterData) =>
  post(
    'voucher_list_data',
    {
      master_type: 1,
      PType: 'Customer',
      voucher_status: statusOf(filter),
      payment,
      voucher_type: type,
      start_date: filter.fromDate,
      end_date: filter.toDate,
      page_number: page,
      page_limit: size,
      search_text: search,
    },
    pageOf(taskRecord, 'Data', 'Total'),
  );
