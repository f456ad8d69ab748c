import { post } from '@/core/backend/requests';
import { pageOf } from '@/core/backend/responses';
import { last30Days, type RegisterFilter, registerFilter } from '@/core/filters/listFilters';
import { ListScreen } from '@/core/lists/ListScreen';
import { useFilteredList } from '@/core/lists/useFilteredList';
import type { PageRequest } from '@/core/lists/usePagedList';
import type { ScreenProps } from '@/core/navigation/navigation';
import { reportStatuses } from '../filters';
import { taskRecord } from '../taskRecord';
import { ReportRow } from './TaskRow';

/** The tasks of everybody who reports to the manager, by status. */
export function TaskReport({ route }: ScreenProps<'BPMTaskReport'>) {
  const opening = () => everything(route.params?.statusId);
  const tasks = useFilteredList(
    registerFilter('BPMTaskReportFilter', { opening, afterSearch: everything }),
    loadReport,
  );
  const { filter, applyFilter } = tasks;
  return (
    <ListScreen
      title="Tasks"
      list={tasks}
      tabs={{
        options: reportStatuses,
        value: filter.StatusId ?? 0,
        onChange: (StatusId) => applyFilter({ ...filter, StatusId }),
      }}
      keyOf={(task) => task.Id}
      renderRow={(task) => <ReportRow task={task} />}
    />
  );
}

const everything = (StatusId = 0): RegisterFilter => ({ ...last30Days(), StatusId });

const loadReport = ({ page, size, search }: PageRequest, { StatusId, StartDate, EndDate }: RegisterFilter) =>
  post(
    'BringProcessWiseTasksForASMbySearchData',
    {
      PageNumber: page,
      PageSize: size,
      StatusId,
      StartDate,
      EndDate,
      ...(search && { search_text: search }),
    },
    pageOf(taskRecord, 'Data', 'Total'),
  );
