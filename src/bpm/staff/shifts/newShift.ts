import type { Choice } from '@/core/values/choice';
import { breakKind } from '../choices';
import type { Span } from '../SpanRow';

export type NewShift = {
  name: string;
  timeZone?: Choice;
  /** 0 until one is chosen. */
  hoursKindId: number;
  sameHours: Span;
  /** In the order in which they were ticked. */
  days: readonly Choice[];
  /** By day number. A day keeps its hours while it isn't ticked. */
  dayHours: Readonly<Record<number, Span>>;
  breakType: Choice;
  breakHours: Span;
};

export const emptyShift: NewShift = {
  name: '',
  hoursKindId: 0,
  sameHours: {},
  days: [],
  dayHours: {},
  breakType: breakKind.none,
  breakHours: {},
};

const timeText = (time: Date | undefined) => time?.toISOString() ?? '';

/** The body of `shift_insert`. It also holds what was entered under a kind that is no longer chosen. */
export const shiftBody = (shift: NewShift) => ({
  shift_name: shift.name,
  shift_code: shift.name,
  shift_time_zone: shift.timeZone?.id ?? '',
  shift_hrs: shift.hoursKindId,
  same_hours_from_time: timeText(shift.sameHours.from),
  same_hours_to_time: timeText(shift.sameHours.to),
  shift_hours: shift.breakType.id !== breakKind.none.id,
  break_same_hours_from_time: timeText(shift.breakHours.from),
  break_same_hours_to_time: timeText(shift.breakHours.to),
  // Despite their names, these are working hours.
  shift_breaks: shift.days.map(({ id, name }) => ({
    day_number: id,
    day_name: name,
    break_hours_from_time: timeText(shift.dayHours[id]?.from),
    break_hours_to_time: timeText(shift.dayHours[id]?.to),
  })),
  break_hrs: [],
});
