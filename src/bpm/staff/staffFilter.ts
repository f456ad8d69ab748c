import { type FilterScreen, type ListFilter, type RegisterFilter, registerFilter } from '@/core/filters/listFilters';

/** A period filter that survives typing, until the search is finished. */
export const staffFilter = (screen?: FilterScreen<RegisterFilter>): ListFilter<RegisterFilter> => ({
  ...registerFilter(screen),
  afterSearch: undefined,
  afterFinishedSearch: () => ({}),
});
