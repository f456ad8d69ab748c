import { DataConstants } from '@/core/constants/lists';
import { generalFilters } from '@/core/filterScreens/GeneralFilterScreen';
import { periodFilters } from '@/core/filterScreens/PeriodFilterScreen';

const names = ['All', 'Pending', 'Expired', 'Pending_Review', 'Reviewed_Commented', 'Completed'];

/** The statuses of the task report, under names of its own. */
export const reportStatuses = names.map((name, id) => ({ id, name }));

export const TaskReportFilter = periodFilters({
  BPMTaskReportFilter: { categories: ['Period', 'Status'], statuses: reportStatuses },
});

export const TaskFilter = generalFilters({
  /** The Tasks tab counts every status, so it offers only the period. */
  BPMStoreFilter: { categories: [{ id: 1, name: 'Date Range' }], holds: ['Date Range', 'Status'] },
  BPMTaskListFilter: {
    categories: DataConstants.TaskListFilterLeftData,
    opening: { Process: [{ id: 0, name: 'All' }] },
    statuses: DataConstants.TaskStatusData,
  },
});
