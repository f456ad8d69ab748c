import { rowsUnder } from '@/core/answers';
import { EnumTypes, QOVStringConsts } from '@/core/enums';
import type { Screens } from '@/core/navigation';
import { post } from '@/core/requests';
import type { FilterData } from '@/core/routeTypes';
import { statusOf } from '@/core/screens/FilteredList';
import { type PageAsk, pageKeys } from '@/core/usePagedList';
import type { TaskRecord } from './taskRecord';

type ListParams = Pick<Screens['BPMTaskList'], 'flag' | 'isMainUser' | 'type'>;

const trainings = 4;

/** The body of a page of tasks. */
export function taskPageRequest({ flag, isMainUser = true, type }: ListParams, ask: PageAsk, filter: FilterData) {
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
