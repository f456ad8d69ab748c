import { periodFilters } from '@/core/filters/PeriodFilterScreen';

export const StaffFilter = periodFilters({ BPMAdminStoreOrTeamListFilter: {} });
