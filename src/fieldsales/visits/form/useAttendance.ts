import { type APICallResult, dataOr, isSuccess, mapResult, success } from '@/core/backend/result';
import { useSubmit } from '@/core/backend/useSubmit';
import { useFormValues } from '@/core/forms/useFormValues';
import type { Choice } from '@/core/values/choice';
import { readDate } from '@/core/values/dates';
import { toast } from '@/platform/feedback';
import { requirePosition } from '../../position';
import { loadCurrentAttendance, loadRecord, saveRecord, timeStamp } from '../record';
import { type Attendance, blankAttendance, checkInBody, checkOutBody, isOver, withRecord } from './attendance';
import { useTrack } from './useTrack';

const toasts = { done: 'Attendance added successfully!!', failed: 'Failed to add Attendance' };

/** The attendance that the user hasn't checked out of, or a blank one. A second check-in would be a second record. */
export async function loadOpening(user: Choice): Promise<APICallResult<Attendance>> {
  const blank = blankAttendance(user);
  const current = await loadCurrentAttendance();
  if (!isSuccess(current)) return current;
  const { guid_id: guid } = current.Response;
  if (!guid || isOver(current.Response)) return success(blank);
  return mapResult(await loadRecord(guid), (record) => withRecord({ ...blank, guid }, record));
}

/** One attendance, from the check-in to the check-out, with its track. */
export function useAttendance(opening: Attendance) {
  const { values: attendance, setValues: setAttendance, change } = useFormValues(opening);
  const { busy, submit } = useSubmit();

  /** Resolves with the attendance as far as it could be loaded. */
  async function reload(knownGuid?: string) {
    const guid = knownGuid ?? dataOr(await loadCurrentAttendance(), undefined)?.guid_id;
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
    const time = timeStamp();
    const identity = ['check-in', time.slice(0, 10)];
    const { outcome } = await saveRecord(checkInBody(attendance, position, time), { ...toasts, identity });
    if (outcome === 'done' || (outcome === 'unknown' && (await wasCheckedInAt(time)))) {
      change({ isCheckedIn: true, checkInPosition: position });
      reload();
    }
  }

  async function checkOut() {
    const position = await requirePosition();
    if (!position) return;
    // Without the guid the backend would create a second record.
    const known = attendance.guid ? attendance : await reload();
    if (!known.guid) return toast(toasts.failed);
    const body = checkOutBody(known, position, timeStamp());
    const { outcome } = await saveRecord(body, { ...toasts, sets: known.guid });
    if (outcome === 'done') change({ isCheckedOut: true });
    if (outcome !== 'refused') reload(known.guid);
  }

  return {
    attendance,
    change,
    busy,
    checkIn: () => attendance.isCheckedIn || submit(checkIn),
    checkOut: () => attendance.isCheckedOut || submit(checkOut),
  };
}

/** Finds out whether a check-in whose response was lost has been saved. */
async function wasCheckedInAt(time: string) {
  const current = await loadCurrentAttendance();
  return isSuccess(current) && readDate(current.Response.from_date).isSame(readDate(time));
}
