import { get, post } from '@/core/backend/requests';
import { envelope, listUnder } from '@/core/backend/responses';
import { type APICallResult, isSuccess } from '@/core/backend/result';
import { chosenIn } from '@/core/filters/filters';
import { rowIdAndName } from '@/core/lists/pickerSources';
import type { FilterData } from '@/core/navigation/routeTypes';
import * as s from '@/core/values/shape';
import type { ChartSource } from './chartSources';

/** The body that every block and chart request starts with. No operation takes the filter's status. */
export function buildInsightsRequestF(filter: FilterData) {
  const ids = (category: string) =>
    chosenIn(filter, category)
      .map(({ id }) => id)
      .join(',');
  return {
    user_group_ids: ids('User Groups'),
    store_group_ids: ids('Store Groups'),
    storetypes_ids: ids('Store Types'),
    state_ids: ids('States'),
    tasks_ids: ids('Tasks'),
    facility_ids: ids('Stores'),
    store_ids: ids('Stores'),
    department_ids: ids('Departments'),
    region_ids: ids('Regions'),
    user_ids: ids('Users'),
    tab_name: '',
    // The backend's spelling.
    dasboard_name: '',
    group_name: '',
    start_date: filter.fromDate,
    end_date: filter.toDate,
  };
}

/** Whether a filter's requests carry more than its period. */
export const hasIds = (filter: FilterData) =>
  Object.entries(buildInsightsRequestF(filter)).some(([field, ids]) => field.endsWith('_ids') && ids !== '');

export type InsightsRequest = ReturnType<typeof buildInsightsRequestF> & {
  los_filter_type?: number;
  /** The user group of a chart. */
  los_filter_id?: number;
};

/** What turns a ticket request into one for job work, and an online sales request into one for returns. */
export const jobWork = { los_filter_type: 483 };
export const onlineReturns = { los_filter_type: 1 };

const insightBlockRow = s.record({
  name: s.text,
  /** Shown as sent. */
  numbers: s.text,
  /** The backend's key of the block, which the count list sends back. */
  name_text: s.text,
});
export type InsightBlockRow = s.Of<typeof insightBlockRow>;

const withFixedMessage = <Data>(result: APICallResult<Data>) =>
  isSuccess(result) ? result : { ...result, StatusMessage: 'Something went wrong !!' };

export const loadBlocks = (operation: string, body: InsightsRequest) =>
  post(operation, body, listUnder('data', insightBlockRow)).then(withFixedMessage);

export const loadChart = ({ operation, fill }: ChartSource, body: Partial<InsightsRequest>) =>
  post(operation, body, envelope(fill)).then(withFixedMessage);

export const loadUserGroups = () =>
  get('get_usergroups_dropdown_by_hierarchy', '', listUnder('data', rowIdAndName)).then(withFixedMessage);
