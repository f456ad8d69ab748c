import { post } from '@/core/backend/legacy/requests';
import { rowsUnder } from '@/core/backend/legacy/responses';
import { FilterButton } from '@/core/filters/FilterButton';
import { Screen } from '@/core/frame/Screen';
import { last30Days, type RegisterFilter, useRegister } from '@/core/lists/MasterListScreen';
import { PagedList } from '@/core/lists/PagedList';
import { SearchBox } from '@/core/lists/SearchBox';
import type { PageRequest } from '@/core/lists/usePagedList';
import type { ScreenProps } from '@/core/navigation/navigation';
import { TabStrip } from '@/core/widgets/TabStrip';
import { reportStatuses } from '../filters';
import type { TaskRecord } from '../taskRecord';
import { ReportRow } from './TaskRow';

/** The tasks of everybody that the manager answers for, a status at a time. */
export function TaskReport({ route }: ScreenProps<'BPMTaskReport'>) {
  const report = useRegister(loadReport, {
    openingFilter: () => everything(route.params?.statusId),
    searchFilter: everything,
  });
  const { list, filter, applyFilter } = report;
  return (
    <Screen title={`Tasks(${list.total})`}>
      <PagedList
        list={list}
        ownSearch={
          <SearchBox placeholder="Search..." value={list.search} onChange={report.type} onSubmit={list.reload} />
        }
        besideSearch={<FilterButton screen="BPMTaskReportFilter" filter={filter} onApply={applyFilter} />}
        header={
          <TabStrip
            options={reportStatuses}
            value={filter.StatusId ?? 0}
            onChange={(StatusId) => applyFilter({ ...filter, StatusId })}
          />
        }
        keyOf={(task) => task.Id}
        renderRow={(task) => <ReportRow task={task} />}
      />
    </Screen>
  );
}

const everything = (StatusId = 0): RegisterFilter => ({ ...last30Days(), StatusId });

const loadReport = ({ page, size, search }: PageRequest, { StatusId, StartDate, EndDate }: RegisterFilter) =>
  post('BringProcessWiseTasksForASMbySearchData', {
    PageNumber: page,
    PageSize: size,
    StatusId,
    StartDate,
    EndDate,
    ...(search && { search_text: search }),
  }).then(rowsUnder<TaskRecord>('Data', 'Total'));
