import type { FilterData, OpeningPeriod } from '@/core/navigation/routeTypes';
import type { Choice } from '@/core/values/choice';
import { dateRangeIdAndCodeToDateF, formatDateTimeF, readDate } from '@/core/values/dates';
import { DATE_RANGE, DATE_TO_CODE, type PeriodDates, type PeriodName, renewedDates } from '@/core/values/periods';

/** One chosen part of a filter, as the filtered list shows it. */
export type FilterChip = Choice & { category: string };

export type FilterOpening = OpeningPeriod & {
  /** Used when no dates are given. */
  period?: PeriodName;
  status?: Choice;
  /** What the filter can hold, in the order of its chips. */
  categories?: readonly string[];
};

/** A list's filter before the user touches it: the period that its dates match, and its own status. */
export function openingFilter({
  fromDate,
  toDate,
  followsToday = true,
  period = 'Last 30 days',
  status,
  categories = ['Date Range', 'Status'],
}: FilterOpening = {}): FilterData {
  const given = { fromDate: dayText(fromDate), toDate: dayText(toDate) };
  const name = dateRangeIdAndCodeToDateF(given.fromDate, given.toDate).code ?? period;
  return {
    allSelectedIdsArray: {
      ...Object.fromEntries(categories.map((category) => [category, []])),
      'Date Range': [{ id: DATE_RANGE[name], name }],
      ...(status && { Status: [status] }),
    },
    ...(name === 'Custom' ? given : DATE_TO_CODE[name]),
    followsToday: followsToday && name !== 'Custom',
  };
}

/** A filter that may lack parts, completed from another and with its categories in that one's order. */
export function completeFilter(given: Partial<FilterData> | undefined, missing: FilterData): FilterData {
  const chosen = given?.allSelectedIdsArray ?? missing.allSelectedIdsArray;
  const inOrder = Object.entries(missing.allSelectedIdsArray).filter(([category]) => category in chosen);
  return {
    allSelectedIdsArray: { ...Object.fromEntries(inOrder), ...chosen },
    fromDate: dayText(given?.fromDate) || missing.fromDate,
    toDate: dayText(given?.toDate) || missing.toDate,
    followsToday: given?.fromDate || given?.toDate ? given.followsToday : missing.followsToday,
  };
}

export function chipsOf({ allSelectedIdsArray, fromDate, toDate }: FilterData): FilterChip[] {
  const period = [fromDate, toDate].map((day) => readDate(day).format('MMM DD')).join(' - ');
  return Object.entries(allSelectedIdsArray).flatMap(([category, chosen]) =>
    category === 'Date Range'
      ? { id: chosen[0]?.id ?? DATE_RANGE.Custom, name: period, category }
      : chosen.map((choice) => ({ ...choice, category })),
  );
}

/** Removes a chip. A list always has a period and a status, so these two return to their opening values. */
export function withoutChip(filter: FilterData, { category, id }: FilterChip, opening: FilterData): FilterData {
  const atOpening = opening.allSelectedIdsArray[category] ?? [];
  switch (category) {
    case 'Date Range':
      return { ...opening, allSelectedIdsArray: withChosen(filter, category, atOpening).allSelectedIdsArray };
    case 'Status': {
      // Chips follow the order of the keys, and the restored status goes last.
      const { Status: _, ...others } = filter.allSelectedIdsArray;
      return withChosen({ ...filter, allSelectedIdsArray: others }, category, atOpening);
    }
    default:
      return withChosen(
        filter,
        category,
        chosenIn(filter, category).filter((choice) => choice.id !== id),
      );
  }
}

/** The one status that a list's request names; an empty filter requests all. */
export const statusOf = (filter: FilterData) => chosenIn(filter, 'Status')[0]?.id ?? 0;

export const withDateFormat = (filter: FilterData, format?: string): FilterData => ({
  ...filter,
  fromDate: dayText(filter.fromDate, format),
  toDate: dayText(filter.toDate, format),
});

export const chosenIn = (filter: FilterData, category: string) => filter.allSelectedIdsArray[category] ?? [];

/** One status at a time; of anything else a tap toggles an entry. */
export function withChoice(filter: FilterData, category: string, { id, name }: Choice): FilterData {
  if (category === 'Status') {
    return withChosen(filter, category, [{ id, name }]);
  }
  const chosen = chosenIn(filter, category);
  const others = chosen.filter((choice) => choice.id !== id);
  return withChosen(filter, category, others.length < chosen.length ? others : [...chosen, { id, name }]);
}

/** "Custom" has no dates of its own, so choosing it changes nothing. */
export function withPeriod(filter: FilterData, { id, name }: Choice): FilterData {
  const dates = DATE_TO_CODE[name as PeriodName];
  return dates.fromDate
    ? { ...withChosen(filter, 'Date Range', [{ id, name }]), ...dates, followsToday: true }
    : filter;
}

/** Moves a period that was chosen by name on to now. Returns the same object if nothing changed. */
export function upToDate(filter: FilterData): FilterData {
  const [period] = chosenIn(filter, 'Date Range');
  if (!filter.followsToday || !period) return filter;
  const { fromDate, toDate } = renewedDates(period.name as PeriodName, filter);
  const isSame =
    readDate(fromDate).isSame(readDate(filter.fromDate)) && readDate(toDate).isSame(readDate(filter.toDate));
  return isSame ? filter : { ...filter, fromDate, toDate };
}

/** Dates picked by hand choose the period that they match. */
export function withDates(filter: FilterData, picked: Partial<PeriodDates>): FilterData {
  const dated = { ...filter, ...picked, followsToday: false };
  const { code = 'Custom' } = dateRangeIdAndCodeToDateF(dated.fromDate, dated.toDate);
  return withChosen(dated, 'Date Range', [{ id: DATE_RANGE[code], name: code }]);
}

const withChosen = (filter: FilterData, category: string, chosen: Choice[]): FilterData => ({
  ...filter,
  allSelectedIdsArray: { ...filter.allSelectedIdsArray, [category]: chosen },
});

/** Returns "" for a value that is no date. */
export const dayText = (value = '', format = 'YYYY-MM-DD') => formatDateTimeF('date', value, format);
