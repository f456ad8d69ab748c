import { generalFilters } from '@/core/screens/GeneralFilterScreen';
import { periodFilters } from '@/core/screens/PeriodFilterScreen';

const names = ['All', 'Pending', 'Expired', 'Pending_Review', 'Reviewed_Commented', 'Completed'];

export const TaskReportFilter = periodFilters({
  BPMTaskReportFilter: { categories: ['Period', 'Status'], statuses: names.map((name, id) => ({ id, name })) },
});

/** The Tasks tab counts every status, so it offers only the period. */
export const TaskFilter = generalFilters({
  BPMStoreFilter: { categories: [{ id: 1, name: 'Date Range' }], holds: ['Date Range', 'Status'] },
});
