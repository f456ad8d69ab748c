import type { PeriodDates } from '@/core/values/periods';

/** The body of a chart request from a screen without a filter. */
export const unfilteredRequest = ({ fromDate, toDate }: PeriodDates, company = '') => ({
  user_group_ids: '',
  store_group_ids: '',
  storetypes_ids: '',
  state_ids: '',
  tasks_ids: '',
  tab_name: '',
  // The backend's spelling.
  dasboard_name: '',
  group_name: company,
  start_date: fromDate,
  end_date: toDate,
});
