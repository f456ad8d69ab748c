import { periodFilters } from '@/core/screens/PeriodFilterScreen';

export const RecordFilter = periodFilters({
  BPMVisitListFilter: {},
  BPMAdminCustomerListFilter: {},
  BPMAdminFeedbackListFilter: {},
  BPMAdminAppointmentListFilter: {},
  BPMAdminShiftListFilter: {},
  BPMAdminLOSListFilter: { categories: ['Period', 'Status'] },
});
