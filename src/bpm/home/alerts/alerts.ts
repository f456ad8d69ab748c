import type { Dayjs } from 'dayjs';
import { logError } from '@/core/log';
import { recentTime } from '@/core/values/dates';
import * as s from '@/core/values/shape';

export const userAlert = s.record({
  row_id: s.number,
  mail_subject: s.text,
  description_text: s.text,
  date_time: s.text,
  /** `notify_params` is JSON text. */
  data: { type: s.text, notify_params: s.text },
});
export type UserAlertRecord = s.Of<typeof userAlert>;

const order = s.record({ guid_id: s.text });

/** The external order that an alert is about, if any. */
export function orderOf({ data }: UserAlertRecord) {
  if (data.type !== 'external_order') return undefined;
  try {
    const params: unknown = JSON.parse(data.notify_params);
    return s.isRecord(params) ? order(params) : undefined;
  } catch (error) {
    logError(error, 'orderOf');
    return undefined;
  }
}

export const alertTime = (time: string, now: Dayjs) => recentTime(time, 'Yesterday', now);
