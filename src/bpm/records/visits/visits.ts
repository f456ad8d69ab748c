import dayjs from 'dayjs';
import { QOVStringConsts } from '@/core/constants/enums';
import { last30Days, type RegisterFilter } from '@/core/filters/listFilters';
import { type PageRequest, pageKeys } from '@/core/lists/usePagedList';
import type { Screens } from '@/core/navigation/navigation';
import type { Status } from '@/core/statuses/statuses';
import { asChoice } from '@/core/statuses/statuses';
import type { Choice } from '@/core/values/choice';
import * as s from '@/core/values/shape';

export const visitRow = s.record({
  guid_id: s.text,
  name: s.text,
  createdBy: s.text,
  createdOn: s.text,
  status: s.number,
  image_url: s.text,
});
export type StoreVisitRow = s.Of<typeof visitRow>;

const all = { id: 0, name: 'All' };

export const VisitListStatuses: readonly Choice[] = [
  all,
  { id: 1, name: 'Pending' },
  { id: 2, name: 'started' },
  { id: 3, name: 'completed' },
  { id: 4, name: 'cancelled' },
  { id: 5, name: 'Closed' },
];

/** The backend's statuses replace the fixed tabs if it has any. */
export function statusTabs(statuses: Status[] = []): readonly Choice[] {
  const tabs = statuses.map(asChoice);
  if (tabs.length === 0) return VisitListStatuses;
  return tabs.some(({ id }) => id === all.id) ? tabs : [all, ...tabs];
}

export function openingFilter({ fromDate, toDate, statusId = 0 }: Screens['BPMVisitList'] = {}, now = dayjs()) {
  const { StartDate, EndDate, DateId } = last30Days(now);
  return {
    StartDate: fromDate || StartDate,
    EndDate: toDate || EndDate,
    StatusId: statusId,
    // Dates that the list was opened with don't move on.
    DateId: fromDate || toDate ? 0 : DateId,
  };
}

export const listBody = (request: PageRequest, { StatusId, StartDate, EndDate }: RegisterFilter) => ({
  master_type: 2,
  voucher_type: QOVStringConsts.SalesVisit,
  voucher_status: StatusId,
  ...pageKeys('general', request),
  start_date: StartDate,
  end_date: EndDate,
});

export const visitNumber = (guid: string) => `#SV-${guid}`;
