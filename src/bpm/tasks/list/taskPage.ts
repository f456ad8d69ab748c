import { post } from '@/core/backend/requests';
import { pageOf } from '@/core/backend/responses';
import { EnumTypes, QOVStringConsts } from '@/core/constants/enums';
import { DataConstants } from '@/core/constants/lists';
import { statusOf } from '@/core/filters/filters';
import { type PageRequest, pageKeys } from '@/core/lists/usePagedList';
import type { Screens } from '@/core/navigation/navigation';
import type { FilterData } from '@/core/navigation/routeTypes';
import { taskRecord } from '../taskRecord';

type ListParams = Pick<Screens['BPMTaskList'], 'flag' | 'isMainUser' | 'type'>;

const trainings = 4;

/** The filter entry of a status. Tenants may have statuses beyond the built-in ones, whose names aren't known here. */
export const statusChoice = (statusId: number) =>
  DataConstants.TaskStatusData.find(({ id }) => id === statusId) ?? { id: statusId, name: `Status ${statusId}` };

/** The body of a page of tasks. */
export function taskPageRequest({ flag, isMainUser = true, type }: ListParams, page: PageRequest, filter: FilterData) {
  const status = statusOf(filter);
  return {
    ...pageKeys('general', page),
    is_main_user: isMainUser,
    from_main_dashboard: type !== 'toBeResolved',
    task_status_id: status,
    voucher_type: QOVStringConsts.task,
    voucher_status: status,
    tasks_ids: (filter.allSelectedIdsArray.Process ?? []).map(({ id }) => id).join(),
    start_date: filter.fromDate,
    end_date: filter.toDate,
    ...(flag === 'TrainingAndAssessment' && { los_filter_type: trainings }),
  };
}

export const loadTasks = (body: ReturnType<typeof taskPageRequest>) =>
  post('BringProcessWiseTasksbySearchData', body, pageOf(taskRecord, 'Data', 'Total'));

/** The user's pending tasks of today that match the search, which include one that was just created. */
export const newTaskRequest = (search: string | number, today: string) => ({
  ...taskPageRequest(
    { flag: 'FromDashboard' },
    { search: '', page: 1, size: 20 },
    {
      allSelectedIdsArray: { Status: [{ id: EnumTypes.TASK_STATUS.Pending, name: 'Pending' }] },
      fromDate: today,
      toDate: today,
    },
  ),
  search_text: search,
});
