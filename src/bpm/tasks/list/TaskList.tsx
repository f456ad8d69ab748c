import { EnumTypes } from '@/core/constants/enums';
import { DataConstants } from '@/core/constants/lists';
import { chipFilter } from '@/core/filters/listFilters';
import { ListScreen } from '@/core/lists/ListScreen';
import { useFilteredList } from '@/core/lists/useFilteredList';
import type { ScreenProps } from '@/core/navigation/navigation';
import { TaskRow } from './TaskRow';
import { loadTasks, statusChoice, taskPageRequest } from './taskPage';

/** The tasks of one status and period, the user's own or the team's. */
export function TaskList({ route: { params } }: ScreenProps<'BPMTaskList'>) {
  const { isMainUser = true, statusId = EnumTypes.TASK_STATUS.Pending, fromDate, toDate, followsToday } = params;
  const tasks = useFilteredList(
    chipFilter('BPMTaskListFilter', {
      fromDate,
      toDate,
      followsToday,
      status: statusChoice(statusId),
      categories: DataConstants.TaskListFilterLeftData.map(({ name }) => name),
    }),
    (request, filter) => loadTasks(taskPageRequest(params, request, filter)),
  );
  return (
    <ListScreen
      title="Tasks"
      list={tasks}
      keyOf={(task) => task.Id}
      renderRow={(task) => <TaskRow task={task} view={isMainUser ? 'own' : 'team'} />}
    />
  );
}
