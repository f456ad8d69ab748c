import type { PageOf } from '@/core/backend/responses';
import { type FilterScreen, type RegisterFilter, registerFilter } from '@/core/filters/listFilters';
import { useFilteredList } from '@/core/lists/useFilteredList';
import type { PageRequest } from '@/core/lists/usePagedList';

/** A register whose filter survives typing. `ListScreen` reloads when a search is submitted, and only that drops it. */
export function useRegisterList<Row>(
  load: (request: PageRequest, filter: RegisterFilter) => Promise<PageOf<Row>>,
  filterScreen?: FilterScreen<RegisterFilter>,
) {
  const list = useFilteredList({ ...registerFilter(filterScreen), afterSearch: undefined }, load);
  return { ...list, reload: () => list.applyFilter({}) };
}
