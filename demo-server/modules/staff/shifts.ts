import { randomUUID } from 'node:crypto';
import dayjs from 'dayjs';
import { byGuid, byId, voucherList } from '../../server/lists';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { timeStamp } from '../../server/time';
import { organisationOf, type Store, type User } from '../organisation/data';
import { clockTime, type Hours, shiftsOf } from './shiftData';

/** All shifts whatever the period, or the assignments made in it to the user `row_id`, by default the signed-in one. */
function shiftRows(request: BackendRequest): { name: string; code: string }[] {
  const { shifts, assignments } = shiftsOf(request);
  if (request.text('status_message') === 'all')
    return shifts.map(({ guid_id, name, code }) => ({ guid_id, name, code }));
  const user = 'row_id' in request.body ? byId(organisationOf(request).users, request.number('row_id')) : request.user;
  return assignments
    .filter(({ target }) => target === user)
    .map(({ row_id, shift: { guid_id, name, code }, from, to, reason, created }) => ({
      guid_id,
      name,
      code,
      date1: from,
      date2: to,
      description: reason,
      parent_row_id: row_id,
      created_date: created,
    }));
}

export const shiftList = voucherList(shiftRows, ({ name, code }) => [name, code]);

const findShift = (request: BackendRequest, guid: string) =>
  byGuid(shiftsOf(request).shifts, guid) ?? refuse('There is no such shift');

function details(request: BackendRequest) {
  const { name, code, hoursKind, hours, days, breakHours } = findShift(request, request.parameter);
  return {
    shift_name: name,
    shift_code: code,
    shift_hrs: hoursKind,
    same_hours_from_time: hours?.from ?? null,
    same_hours_to_time: hours?.to ?? null,
    shift_breaks: days.map((day) => ({ day_name: day.name, shift_from_time: day.from, shift_to_time: day.to })),
    shift_hours: breakHours !== undefined,
    break_same_hours_from_time: breakHours?.from ?? null,
    break_same_hours_to_time: breakHours?.to ?? null,
  };
}

function hoursIn(record: Record<string, unknown>, prefix: string): Hours {
  const time = (end: string) => {
    const value = record[`${prefix}_${end}_time`];
    return value ? clockTime(dayjs(String(value))) : null;
  };
  return { from: time('from'), to: time('to') };
}

function insert(request: BackendRequest) {
  const { shifts } = shiftsOf(request);
  const name = request.text('shift_name') || refuse('The shift needs a name');
  const code = request.text('shift_code');
  if (shifts.some((shift) => shift.code.toLowerCase() === code.toLowerCase())) refuse('This shift exists already');
  shifts.unshift({
    guid_id: randomUUID(),
    name,
    code,
    hoursKind: request.number('shift_hrs') || refuse('The shift needs its hours'),
    hours: hoursIn(request.body, 'same_hours'),
    days: request.list('shift_breaks').map((day) => ({ name: String(day.day_name), ...hoursIn(day, 'break_hours') })),
    breakHours: request.body.shift_hours ? hoursIn(request.body, 'break_same_hours') : undefined,
  });
  return {};
}

/** Assigning the same shift from the same start again updates the assignment. */
function assign(request: BackendRequest) {
  const data = shiftsOf(request);
  const { users, stores } = organisationOf(request);
  const targets: Record<string, (User | Store)[]> = { users, Facility: stores };
  const target =
    byId(targets[request.text('list_type')] ?? [], request.number('update_row_id')) ??
    refuse('There is no such user or store');
  const shift = findShift(request, request.text('guid_id'));
  const minuteOf = (field: string) => dayjs(request.text(field)).startOf('minute');
  const [start, end] = [minuteOf('from_date'), minuteOf('to_date')];
  if (!end.isAfter(start)) refuse('The shift must end after it starts');

  const values = { from: timeStamp(start), to: timeStamp(end), reason: request.text('comments') || null };
  const existing = data.assignments.find(
    (one) => one.target === target && one.shift === shift && one.from === values.from,
  );
  if (existing) Object.assign(existing, values);
  else data.assignments.unshift({ row_id: ++data.lastRowId, target, shift, created: timeStamp(), ...values });
  return {};
}

function remove(request: BackendRequest) {
  const { assignments } = shiftsOf(request);
  const assignment = byId(assignments, request.number('row_id')) ?? refuse('This shift is no longer assigned');
  assignments.splice(assignments.indexOf(assignment), 1);
  return {};
}

export const shiftOperations: Operations = {
  get_shift_by_id: details,
  shift_insert: insert,
  insert_update_shift_assigned: assign,
  remove_assigned_shift_to_user: remove,
};
