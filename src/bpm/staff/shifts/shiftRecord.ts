import * as s from '@/core/values/shape';
import type { DetailRow } from '@/core/widgets/DetailRows';
import { breakKind, hoursKind } from '../choices';

export const shiftRecord = s.record({
  shift_name: s.text,
  shift_code: s.text,
  /** The hours kind. */
  shift_hrs: s.number,
  same_hours_from_time: s.text,
  same_hours_to_time: s.text,
  /** Despite its name, the working hours of each day. */
  shift_breaks: s.list({ day_name: s.text, shift_from_time: s.text, shift_to_time: s.text }),
  /** Whether the shift has breaks; only an explicit false means that it has none. */
  shift_hours: s.optional(s.boolean),
  break_same_hours_from_time: s.text,
  break_same_hours_to_time: s.text,
});
export type ShiftRecord = s.Of<typeof shiftRecord>;

const spanText = (from: string, to: string) => `${from}  to  ${to}`;

export function hoursRows(shift: ShiftRecord): DetailRow[] {
  const kind = Object.values(hoursKind).find(({ id }) => id === shift.shift_hrs);
  const type: DetailRow = ['Shift hours type : ', kind?.name ?? ''];
  if (kind !== hoursKind.same) return [type];
  return [type, ['Shift hours: ', spanText(shift.same_hours_from_time, shift.same_hours_to_time)]];
}

export const dayRows = ({ shift_breaks }: ShiftRecord): DetailRow[] =>
  shift_breaks.map((day) => [day.day_name, spanText(day.shift_from_time, day.shift_to_time)]);

export function breakRows(shift: ShiftRecord): DetailRow[] {
  if (shift.shift_hours === false) return [['Break hours type : ', breakKind.none.name]];
  return [
    ['Break hours type : ', breakKind.same.name],
    ['Shift hours: ', spanText(shift.break_same_hours_from_time, shift.break_same_hours_to_time)],
  ];
}
