import type { Dayjs } from 'dayjs';
import { QOVStringConsts } from '@/core/constants/enums';
import { currentUser } from '@/core/session/session';
import { readDate } from '@/core/values/dates';
import { requirePosition } from '../position';
import { entry, saveRecord, signInAt, timeStamp, todaysCheckIn } from '../visits/record';

export const attendanceStatus = { none: 0, checkedIn: 1 } as const;

/** A smaller body than the attendance form's, always for the user's own store and with another `device_type`. */
async function save(fields: object, repeat: { identity: string[] } | { sets: string }) {
  const { UserId, StoreId } = currentUser();
  const body = {
    signin_type: QOVStringConsts.UserFieldAttendance,
    signin_location_type: signInAt.office,
    facility_type: entry.picked,
    field_user_row_id: UserId,
    facility_row_id: StoreId,
    device_type: 1,
    ...fields,
  };
  const { outcome } = await saveRecord(body, { failed: 'Failed!', ...repeat });
  return outcome !== 'refused';
}

/** This and `checkOut` resolve with true when the record has or may have changed. */
export async function checkIn() {
  const position = await requirePosition();
  if (!position) return false;
  return save(
    { ...position, from_date: timeStamp(), status_id: attendanceStatus.checkedIn },
    { identity: todaysCheckIn() },
  );
}

export async function checkOut(guid_id: string) {
  const position = await requirePosition();
  if (!position) return false;
  const { latitude, longitude } = position;
  return save(
    { guid_id, end_date: timeStamp(), office_checkout_latitude: latitude, office_checkout_longitude: longitude },
    { sets: guid_id },
  );
}

/** "1:5:9". Days are dropped; an unreadable or future time counts as just now. */
export function elapsedText(since: string, now: Dayjs) {
  const seconds = Math.max(0, now.diff(readDate(since), 'second') || 0);
  return [Math.floor(seconds / 3600) % 24, Math.floor(seconds / 60) % 60, seconds % 60].join(':');
}
