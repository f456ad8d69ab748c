import { post } from '@/core/backend/legacy/requests';
import { rowsUnder } from '@/core/backend/legacy/responses';
import { EnumTypes, QOVStringConsts } from '@/core/constants/enums';
import { statusOf } from '@/core/filters/filters';
import { type PageRequest, pageKeys } from '@/core/lists/usePagedList';
import type { Screens } from '@/core/navigation/navigation';
import type { FilterData } from '@/core/navigation/routeTypes';
import type { TaskRecord } from '../taskRecord';

type ListParams = Pick<Screens['BPMTaskList'], 'flag' | 'isMainUser' | 'type'>;

const trainings = 4;

/** The body of a page of tasks. */
export function taskPageRequest({ flag, isMainUser = true, type }: ListParams, ask: PageRequest, filter: FilterData) {
  const status = statusOf(filter);
  return {
    ...pageKeys('general', ask),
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
  post('BringProcessWiseTasksbySearchData', body).then(rowsUnder<TaskRecord>('Data', 'Total'));

/** Today's pending tasks of the user that are called so; a task that was just created is among them. */
export const newTaskRequest = (processName: string, today: string) =>
  taskPageRequest(
    { flag: 'FromDashboard' },
    { search: processName, page: 1, size: 20 },
    {
      allSelectedIdsArray: { Status: [{ id: EnumTypes.TASK_STATUS.Pending, name: 'Pending' }] },
      fromDate: today,
      toDate: today,
    },
  );
