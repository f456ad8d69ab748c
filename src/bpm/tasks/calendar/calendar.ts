import { countedTitle } from '@/core/lists/usePagedList';
import type { Screens } from '@/core/navigation/navigation';
import * as s from '@/core/values/shape';

export const calendarTask = s.record({
  id: s.number,
  title: s.text,
  taskGuid: s.text,
  /** The status id; its name is `category`. */
  amount: s.number,
  status_id: s.optional(s.number),
  Status: s.text,
  category: s.text,
  ActivatedOn: s.text,
  expiresOn: s.text,
  /** The assignee. */
  type: s.text,
  color: s.text,
});

export type CalendarTask = s.Of<typeof calendarTask>;

export type CalendarParams = NonNullable<NonNullable<Screens['BPMTasksCalendar']>['params']>;

/** The request body for the calendar's owner and status. */
export function calendarRequest({ flag, type, dataRow }: CalendarParams, StatusId: number) {
  switch (flag) {
    case 'AllCategories':
      return { Visitor_Type: type, StatusId, Id: dataRow?.row_id };
    case 'launched_product':
      return { Visitor_Type: type, StatusId, voucher_type: 1, guid_id: dataRow?.guid_id };
    default:
      return { Visitor_Type: 0, StatusId };
  }
}

export function calendarTitle({ flag, dataRow }: CalendarParams) {
  if (!dataRow) return 'Tasks';
  return flag === 'AllCategories' ? countedTitle(dataRow.name, dataRow.task_count) : dataRow.name;
}
