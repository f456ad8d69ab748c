import { periodFilters } from '@/core/filterScreens/PeriodFilterScreen';

export const RecordFilter = periodFilters({
  BPMVisitListFilter: {},
  BPMAdminCustomerListFilter: {},
  BPMAdminFeedbackListFilter: {},
  BPMAdminAppointmentListFilter: {},
  BPMAdminShiftListFilter: {},
  BPMAdminLOSListFilter: { categories: ['Period', 'Status'] },
});
