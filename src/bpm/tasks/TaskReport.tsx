import { rowsUnder } from '@/core/answers';
import type { ScreenProps } from '@/core/navigation';
import { post } from '@/core/requests';
import { last30Days, type RegisterFilter, useRegister } from '@/core/screens/MasterListScreen';
import type { PageAsk } from '@/core/usePagedList';
import { FilterButton } from '@/core/widgets/FilterButton';
import { PagedList } from '@/core/widgets/PagedList';
import { Screen } from '@/core/widgets/Screen';
import { SearchBox } from '@/core/widgets/SearchBox';
import { TabStrip } from '@/core/widgets/TabStrip';
import { reportStatuses } from './filters';
import { ReportRow } from './TaskRow';
import type { TaskRecord } from './taskRecord';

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

const loadReport = ({ page, size, search }: PageAsk, { StatusId, StartDate, EndDate }: RegisterFilter) =>
  post('BringProcessWiseTasksForASMbySearchData', {
    PageNumber: page,
    PageSize: size,
    StatusId,
    StartDate,
    EndDate,
    ...(search && { search_text: search }),
  }).then(rowsUnder<TaskRecord>('Data', 'Total'));
