import { EnumTypes } from '@/core/constants/enums';
import { DataConstants } from '@/core/constants/lists';
import { FilteredList } from '@/core/lists/FilteredList';
import type { ScreenProps } from '@/core/navigation/navigation';
import { TaskRow } from './TaskRow';
import { loadTasks, taskPageRequest } from './taskPage';

/** The tasks of one status and period, the user's own or the team's. */
export function TaskList({ route: { params } }: ScreenProps<'BPMTaskList'>) {
  const { isMainUser = true, statusId = EnumTypes.TASK_STATUS.Pending, fromDate, toDate } = params;
  return (
    <FilteredList
      title="Tasks"
      opening={{
        fromDate,
        toDate,
        status: DataConstants.TaskStatusData.find(({ id }) => id === statusId),
        categories: DataConstants.TaskListFilterLeftData.map(({ name }) => name),
      }}
      filterScreen="BPMTaskListFilter"
      load={(ask, filter) => loadTasks(taskPageRequest(params, ask, filter))}
      keyOf={(task) => task.Id}
      renderRow={(task) => <TaskRow task={task} view={isMainUser ? 'own' : 'team'} />}
    />
  );
}
