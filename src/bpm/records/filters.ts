import { periodFilters } from '@/core/filters/PeriodFilterScreen';

export const RecordFilter = periodFilters({
  BPMVisitListFilter: {},
  BPMAdminCustomerListFilter: {},
  BPMAdminFeedbackListFilter: {},
  BPMAdminAppointmentListFilter: {},
  BPMAdminShiftListFilter: {},
  BPMAdminLOSListFilter: { categories: ['Period', 'Status'] },
});
