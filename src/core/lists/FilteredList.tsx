import { type ReactElement, type ReactNode, useState } from 'react';
import type { PageOf } from '@/core/backend/legacy/responses';
import { FilterButton } from '@/core/filters/FilterButton';
import { FilterDataChips } from '@/core/filters/FilterDataChips';
import { type FilterOpening, openingFilter } from '@/core/filters/filters';
import { Screen } from '@/core/frame/Screen';
import type { ScreenName } from '@/core/navigation/navigation';
import type { FilterData } from '@/core/navigation/routeTypes';
import { useReturn } from '@/core/navigation/useReturn';
import { PagedList } from './PagedList';
import { type PagedRows, type PageRequest, usePagedList } from './usePagedList';

export interface FilteredListProps<Row> {
  /** "Tasks" makes "Tasks(45)". */
  title: string;
  /** The period and status that the list opens with, and returns to when their chips are closed. */
  opening: FilterOpening;
  filterScreen: ScreenName;
  filterParams?: object;
  load: (ask: PageRequest, filter: FilterData) => Promise<PageOf<Row>>;
  renderRow: (row: Row) => ReactElement;
  keyOf: (row: Row) => string | number;
  /** A search field of another kind. */
  search?: (list: PagedRows<Row>) => ReactNode;
  /** Stands above the search, such as a way to add a record. */
  children?: ReactNode;
}

/** Records of one period and status: counted in the title, searched, filtered, and fresh whenever the user returns. */
export function FilteredList<Row>({
  title,
  opening: given,
  filterScreen,
  filterParams,
  load,
  renderRow,
  keyOf,
  search,
  children,
}: FilteredListProps<Row>) {
  const [opening] = useState(() => openingFilter(given));
  const [filter, setFilter] = useState(opening);
  const list = usePagedList((ask) => load(ask, filter));
  useReturn(list.renew);

  const applyFilter = (chosen: FilterData) => {
    setFilter(chosen);
    list.reload();
  };

  return (
    <Screen title={`${title}(${list.total})`}>
      {children}
      <PagedList
        list={list}
        searchPlaceholder="Search..."
        ownSearch={search?.(list)}
        besideSearch={
          <FilterButton screen={filterScreen} params={filterParams} filter={filter} onApply={applyFilter} />
        }
        header={<FilterDataChips filter={filter} opening={opening} onChange={applyFilter} />}
        renderRow={renderRow}
        keyOf={keyOf}
      />
    </Screen>
  );
}

/** The one status that a list's request names; an emptied filter asks for all. */
export const statusOf = ({ allSelectedIdsArray }: FilterData) => allSelectedIdsArray.Status?.[0]?.id ?? 0;
