import { periodFilters } from '@/core/screens/PeriodFilterScreen';

export const StaffFilter = periodFilters({ BPMAdminStoreOrTeamListFilter: {} });
