import dayjs from 'dayjs';
import type { ComponentType } from 'react';
import type { ScreenName, Screens } from '@/core/navigation/navigation';
import type { FilterData, PeriodFilterData } from '@/core/navigation/routeTypes';
import { last30DaysToNow } from '@/core/values/periods';
import { FilterDataChips } from './FilterDataChips';
import { type FilterOpening, openingFilter, upToDate } from './filters';
import { last30DaysId, periodUpToDate } from './periodFilter';

/** The names of the filter screens that return a record of this kind. */
export type FilterScreen<Filter> = {
  [Name in ScreenName]: Screens[Name] extends { filterCallBack(filter: infer Returned): void }
    ? [Returned, keyof Filter] extends [Filter, keyof Returned]
      ? Name
      : never
    : never;
}[ScreenName];

/** How a list is filtered. Most lists take `chipFilter` or `registerFilter`. */
export type ListFilter<Filter> = {
  opening: () => Filter;
  /** The filter as it is now, for each load: a period that was chosen by name, or by default, moves on. */
  upToDate?: (filter: Filter) => Filter;
  /** What the "Filter" button opens; without it there is no button. */
  screen?: FilterScreen<NoInfer<Filter>>;
  /** Further route parameters of that screen. */
  params?: object;
  /** The filter that a search switches to; without it a search keeps the filter. */
  afterSearch?: () => Filter;
  /** The same for a list that keeps its filter until the search key is pressed or the field is left. */
  afterFinishedSearch?: () => Filter;
  Chips?: ComponentType<{ filter: Filter; opening: Filter; onChange: (filter: Filter) => void }>;
};

/** A date-range and status filter, shown as chips. Closing the period or status chip restores its opening value. */
export const chipFilter = (
  screen: FilterScreen<FilterData>,
  opening?: FilterOpening,
  params?: object,
): ListFilter<FilterData> => ({
  screen,
  params,
  opening: () => openingFilter(opening),
  upToDate,
  Chips: FilterDataChips,
});

export type RegisterFilter = Partial<PeriodFilterData>;

/** A period filter that opens on the last 30 days. A search drops it, so that it finds every record. */
export const registerFilter = (
  screen?: FilterScreen<RegisterFilter>,
  {
    opening = last30Days,
    afterSearch = () => ({}),
  }: Partial<Record<'opening' | 'afterSearch', () => RegisterFilter>> = {},
): ListFilter<RegisterFilter> => ({ screen, opening, upToDate: periodUpToDate, afterSearch });

/** A register's opening filter. Its dates have a time of day; a filter screen returns plain days. */
export function last30Days(now = dayjs()): PeriodFilterData {
  const { fromDate, toDate } = last30DaysToNow(now);
  return {
    StartDate: fromDate,
    EndDate: toDate,
    FacilityId: 0,
    SupplierId: 0,
    StatusId: 1,
    DateId: last30DaysId,
  };
}
