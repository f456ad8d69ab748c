import { QOVStringConsts } from '@/core/constants/enums';
import type { RegisterFilter } from '@/core/filters/listFilters';
import { filterFields, masterList } from '@/core/lists/MasterListScreen';
import type { RecordLine } from '@/core/lists/RecordRow';
import type { PageRequest } from '@/core/lists/usePagedList';
import type { Screens } from '@/core/navigation/navigation';
import { formatDateTimeF } from '@/core/values/dates';
import * as s from '@/core/values/shape';

/** A shift; an assignment also has its span and, for a day off, the reason in `description`. */
export const shiftRow = s.record({
  guid_id: s.text,
  name: s.text,
  code: s.text,
  date1: s.text,
  date2: s.text,
  description: s.text,
  /** The id of the assignment. */
  parent_row_id: s.number,
});
export type ShiftRow = s.Of<typeof shiftRow>;

type Params = Screens['BPMAdminShiftList'];

/** Without either flag the list shows the shifts that can be assigned. */
export const listsAssignments = ({ flag }: Params = {}) => flag === 'MyShifts' || flag === 'TeamShifts';

export const shiftListBody = (request: PageRequest, filter: RegisterFilter, params: Params = {}) => ({
  ...masterList(QOVStringConsts.Shift, request),
  row_id: params.flag === 'TeamShifts' ? (params.UserId ?? 0) : undefined,
  status_message: listsAssignments(params) ? undefined : 'all',
  ...filterFields(filter),
});

/** Assignments are tested by the shift's `code`, the assign panel's choices by its `name`. */
export const isDayOff = (nameOrCode: string) => nameOrCode.toLowerCase() === 'off';

const timeText = (time: string) => formatDateTimeF('datetime', time, 'DD/MM/YYYY hh:mm A');

/** "Morning, 05/03/2026 09:00 AM to 05/03/2026 05:00 PM" */
export const assignmentName = ({ name, code, date1, date2 }: ShiftRow) =>
  [name || code, [date1, date2].map(timeText).filter(Boolean).join(' to ')].filter(Boolean).join(', ');

export const assignmentLines = ({ code, date1, date2, description }: ShiftRow): RecordLine[] => [
  ['From :', timeText(date1)],
  ['To :', timeText(date2)],
  ['Reason :', isDayOff(code) ? description : ''],
];
