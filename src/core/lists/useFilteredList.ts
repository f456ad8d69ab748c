import { useState } from 'react';
import type { PageOf } from '@/core/backend/responses';
import type { ListFilter } from '@/core/filters/listFilters';
import { type PagedListOptions, type PageRequest, usePagedList } from './usePagedList';

export type FilteredRows<Row, Filter> = ReturnType<typeof useFilteredList<Row, Filter>>;

/** A paged list with a filter record, which `load` receives with every page request. `ListScreen` renders it. */
export function useFilteredList<Row, Filter>(
  filterSettings: ListFilter<Filter>,
  load: (request: PageRequest, filter: NoInfer<Filter>) => Promise<PageOf<Row>>,
  options?: PagedListOptions,
) {
  const [opening] = useState(filterSettings.opening);
  const [filter, setFilter] = useState(opening);
  const list = usePagedList((request) => {
    // Later pages belong to the period of the first.
    const current = request.page === 1 ? (filterSettings.upToDate?.(filter) ?? filter) : filter;
    if (current !== filter) setFilter(current);
    return load(request, current);
  }, options);

  const applyFilter = (chosen: Filter) => {
    setFilter(chosen);
    list.reload();
  };

  return {
    ...list,
    filterSettings,
    opening,
    filter,
    applyFilter,
    setSearch(text: string) {
      const next = filterSettings.afterSearch?.() ?? filter;
      // The search key can send the same text again, which alone would keep the former filter's rows.
      if (JSON.stringify(next) !== JSON.stringify(filter)) applyFilter(next);
      list.setSearch(text);
    },
    /** The user has pressed the search key or left the field. */
    finishSearch() {
      if (!filterSettings.afterFinishedSearch) return;
      setFilter(filterSettings.afterFinishedSearch());
      list.renew();
    },
  };
}
