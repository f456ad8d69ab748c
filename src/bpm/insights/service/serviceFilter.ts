import dayjs from 'dayjs';
import { last30Days } from '@/core/filters/listFilters';
import { datesOfPeriod, filterPeriods, last30DaysId, recordStatuses } from '@/core/filters/periodFilter';
import type { Choice } from '@/core/values/choice';
import type { PeriodDates } from '@/core/values/periods';
import * as s from '@/core/values/shape';
import type { ChartsServiceFilterData } from '../screens';

export const periodCategory = 'Date Range';
const statusCategory = 'Status';

/** The entries of each category, in the order of the left pane. */
type Categories = ReadonlyMap<string, readonly Choice[]>;

export type Selection = {
  /** By category, in the order of choosing. */
  ids: ReadonlyMap<string, readonly number[]>;
  dates: PeriodDates;
};

/** What the charts open on. Unlike those of an applied filter, its dates have a time of day. */
export function defaultFilter(now = dayjs()): ChartsServiceFilterData {
  const { StartDate, EndDate } = last30Days(now);
  return { start_date: StartDate, end_date: EndDate, task_status_id: 1 };
}

const chartsServiceFilterLists = s.dictionary(s.list({ Id: s.number, Name: s.text }));
const notCategories = ['Id', 'UniqueID', 'StatusId', 'StatusMessage'];

/** The service's categories, then the app's two. One that the service also has keeps the service's position. */
export function categoriesOf(response: unknown): Categories {
  const own = Object.entries(chartsServiceFilterLists(response))
    .filter(([name]) => !notCategories.includes(name))
    .map(([name, entries]): [string, Choice[]] => [name, entries.map(({ Id, Name }) => ({ id: Id, name: Name }))]);
  return new Map([...own, [statusCategory, recordStatuses], [periodCategory, filterPeriods]]);
}

export const isSingleChoice = (category: string) => category === periodCategory || category === statusCategory;

export const emptySelection = (today = dayjs()): Selection => ({
  ids: new Map(),
  dates: datesOfPeriod(last30DaysId, today),
});

/** The default period is marked only where its pane is the first to show. */
export function openingSelection([first]: readonly string[], today = dayjs()): Selection {
  const marked = first === periodCategory ? [[first, [last30DaysId]] as const] : [];
  return { ...emptySelection(today), ids: new Map(marked) };
}

/** Choices don't toggle: a second tap adds the id again, and only "CLEAR ALL" removes it. */
export function withChoice({ ids, dates }: Selection, category: string, id: number): Selection {
  const kept = isSingleChoice(category) ? [] : (ids.get(category) ?? []);
  return {
    ids: new Map(ids).set(category, [...kept, id]),
    dates: category === periodCategory ? datesOfPeriod(id) : dates,
  };
}

/** By the category's name in capitals. Spaces count: "Store Groups" matches nothing. */
const idFields: Record<string, Extract<keyof ChartsServiceFilterData, `${string}_ids`>> = {
  CATEGORIES: 'categories_ids',
  DEPARTMENTS: 'department_ids',
  REASONS: 'reasons_ids',
  REGIONS: 'region_ids',
  STATES: 'state_ids',
  STOREGROUPS: 'store_group_ids',
  STORETYPES: 'storetypes_ids',
  TASKS: 'tasks_ids',
  USERGROUPS: 'user_group_ids',
};

export function filterOf(categories: readonly string[], { ids, dates }: Selection): ChartsServiceFilterData {
  const filter: ChartsServiceFilterData = { start_date: dates.fromDate, end_date: dates.toDate };
  for (const category of categories) {
    const name = category.toUpperCase();
    const chosen = ids.get(category) ?? [];
    const field = idFields[name];
    if (field) filter[field] = chosen.join(',');
    else if (name === 'STATUS' && chosen.length > 0) filter.task_status_id = chosen[0];
  }
  return filter;
}
