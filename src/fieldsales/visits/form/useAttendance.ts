import dayjs from 'dayjs';
import { whilePending } from '@/core/backend/pending';
import { type APICallResult, dataOr, isSuccess, mapResult, success } from '@/core/backend/result';
import { untilSent } from '@/core/backend/turns';
import { useSubmit } from '@/core/backend/useSubmit';
import { useFormValues } from '@/core/forms/useFormValues';
import type { Choice } from '@/core/values/choice';
import { useToday } from '@/core/values/useToday';
import { toast } from '@/platform/feedback';
import { requirePosition } from '../../position';
import { loadCurrentAttendance, loadRecord, saveRecord, timeStamp, todaysCheckIn } from '../record';
import {
  type Attendance,
  blankAttendance,
  checkInBody,
  checkOutBody,
  isOfEarlierDay,
  isOver,
  withRecord,
} from './attendance';
import { useTrack } from './useTrack';

const toasts = { done: 'Attendance added successfully!!', failed: 'Failed to add Attendance' };

/** What a check-in or check-out is pending as. */
const attendanceWork = 'attendance';

/** The attendance that the user hasn't checked out of. Its guid is '' when there is none. */
const findOpen = async () =>
  mapResult(await loadCurrentAttendance(), (current) => ({
    guid: isOver(current) ? '' : current.guid_id,
    checkInTime: current.from_date,
  }));

/** The guid of what the user has just begun, which is of today unless midnight passed since. */
async function findTodays() {
  const { guid, checkInTime } = dataOr(await findOpen(), { guid: '', checkInTime: '' });
  return isOfEarlierDay(checkInTime, dayjs().subtract(1, 'minute')) ? '' : guid;
}

/** The attendance that the user hasn't checked out of, or a blank one. A second check-in would be a second record. */
export async function loadOpening(user: Choice): Promise<APICallResult<Attendance>> {
  const blank = blankAttendance(user);
  // The user may have left the form during a check-in, and the look-up must not overtake that.
  await untilSent(attendanceWork);
  const open = await findOpen();
  if (!isSuccess(open)) return open;
  const { guid } = open.Response;
  if (!guid) return success(blank);
  return mapResult(await loadRecord(guid), (record) => withRecord({ ...blank, guid }, record));
}

/** One attendance, from the check-in to the check-out, with its track. */
export function useAttendance(opening: Attendance) {
  const { values: attendance, setValues: setAttendance, change } = useFormValues(opening);
  const { busy, submit } = useSubmit();

  // In a form that has stayed open, the next day begins a new one.
  if (isOfEarlierDay(attendance.checkOutTime, useToday())) setAttendance(blankAttendance(attendance.user));

  /** Resolves with the attendance as far as it could be loaded. */
  async function reload(knownGuid?: string) {
    const guid = knownGuid ?? (await findTodays());
    if (!guid) return attendance;
    change({ guid });
    const record = await loadRecord(guid);
    if (!isSuccess(record)) return { ...attendance, guid };
    setAttendance((before) => withRecord(before, record.Response));
    return withRecord({ ...attendance, guid }, record.Response);
  }

  useTrack(attendance, reload);

  async function checkIn() {
    const position = await requirePosition();
    if (!position) return;
    const body = checkInBody(attendance, position, timeStamp());
    const { outcome } = await saveRecord(body, { ...toasts, identity: todaysCheckIn() });
    if (outcome === 'refused' || outcome === 'cancelled') return;
    if (outcome === 'unknown' && !(await findTodays())) return;
    change({ isCheckedIn: true, checkInPosition: position, checkInTime: body.from_date });
    reload();
  }

  async function checkOut() {
    const position = await requirePosition();
    if (!position) return;
    // Without the guid the backend would create a second record. The body also repeats the record's status.
    const known = attendance.statusId ? attendance : await reload(attendance.guid);
    if (!known.guid) return toast(toasts.failed);
    const body = checkOutBody(known, position, timeStamp());
    const { outcome } = await saveRecord(body, { ...toasts, sets: known.guid });
    if (outcome === 'done') change({ checkOutTime: body.end_date });
    if (outcome !== 'refused') reload(known.guid);
  }

  const step = (isDone: boolean, work: () => Promise<void>) => () =>
    isDone || submit(() => whilePending(work(), attendanceWork));

  return {
    attendance,
    change,
    busy,
    checkIn: step(attendance.isCheckedIn, checkIn),
    checkOut: step(Boolean(attendance.checkOutTime), checkOut),
  };
}
