import type { Screens } from '@/core/navigation/navigation';

/** A task as the calendar gets it. */
export type CalendarTask = {
  id: number;
  title: string;
  taskGuid: string;
  /** The status, also as `status_id`; its name is in `category` and `Status`. */
  amount: number;
  status_id?: number;
  Status?: string;
  category: string;
  ActivatedOn: string;
  expiresOn: string;
  /** Whom it was given to. */
  type: string;
  color: string;
};

export type CalendarParams = NonNullable<NonNullable<Screens['BPMTasksCalendar']>['params']>;

/** Whose tasks a calendar shows, as the request names it. */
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
  return flag === 'AllCategories' ? `${dataRow.name}(${dataRow.task_count ?? 0})` : dataRow.name;
}
