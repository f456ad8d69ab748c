import { periodFilters } from '@/core/filterScreens/PeriodFilterScreen';

export const StaffFilter = periodFilters({ BPMAdminStoreOrTeamListFilter: {} });
