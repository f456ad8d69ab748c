import dayjs from 'dayjs';
import type { PeriodFilterData } from '@/core/navigation/routeTypes';
import type { Choice } from '@/core/values/choice';
import { type PeriodDates, type PeriodName, periodDates, renewedDates } from '@/core/values/periods';
import { dayText } from './filters';

const names: PeriodName[] = ['Today', 'Yesterday', 'Last 7 days', 'Last 30 days', 'This Month', 'Last Month'];

/** The periods of the period filter. Their ids are its own, not those of the other filters. */
export const filterPeriods: Choice[] = names.map((name, place) => ({ id: place + 1, name }));

export const last30DaysId = 4;

export const recordStatuses = ['Open', 'Active', 'MoreInfo', 'Resolved', 'Closed'].map((name, place) => ({
  id: place + 1,
  name,
}));

/** The period filter's record as it opens: at the period and status that it was given. */
export function openPeriodFilter(given: Partial<PeriodFilterData> = {}): PeriodFilterData {
  const dates = { fromDate: dayText(given.StartDate), toDate: dayText(given.EndDate) };
  const isTyped = given.DateId === 0 && dates.fromDate && dates.toDate;
  const { fromDate, toDate } = isTyped ? dates : datesOfPeriod(given.DateId ?? last30DaysId);
  return {
    StartDate: fromDate,
    EndDate: toDate,
    FacilityId: 0,
    SupplierId: 0,
    StatusId: given.StatusId,
    DateId: given.DateId,
  };
}

export const clearedPeriodFilter = (): PeriodFilterData => ({
  ...openPeriodFilter({ DateId: last30DaysId }),
  StatusId: 0,
});

/** The period shown as chosen; none for dates picked by hand. */
export const periodIdOf = ({ DateId = last30DaysId }: PeriodFilterData) => DateId;

export function withPeriodId(filter: PeriodFilterData, id: number): PeriodFilterData {
  const { fromDate, toDate } = datesOfPeriod(id);
  return { ...filter, StartDate: fromDate, EndDate: toDate, DateId: id };
}

/** A date picked by hand; the same one again leaves the period chosen. */
export function withPeriodDates(filter: PeriodFilterData, picked: Partial<PeriodDates>): PeriodFilterData {
  const { fromDate = filter.StartDate, toDate = filter.EndDate } = picked;
  const isUnchanged = fromDate === filter.StartDate && toDate === filter.EndDate;
  return isUnchanged ? filter : { ...filter, StartDate: fromDate, EndDate: toDate, DateId: 0 };
}

export const datesOfPeriod = (id: number, today = dayjs()) => periodDates(periodName(id), today);

const periodName = (id: number) => names[id - 1] ?? 'Last 30 days';

/** Moves a period that was chosen by name, or left as it opened, on to now. An empty filter has none. */
export function periodUpToDate<Filter extends Partial<PeriodFilterData>>(filter: Filter): Filter {
  const { DateId = last30DaysId, StartDate = '', EndDate = '' } = filter;
  if (!DateId || !EndDate) return filter;
  const { fromDate, toDate } = renewedDates(periodName(DateId), { fromDate: StartDate, toDate: EndDate });
  return { ...filter, StartDate: fromDate, EndDate: toDate };
}
