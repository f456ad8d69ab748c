import dayjs, { type Dayjs } from 'dayjs';
import * as s from '@/core/backend/shape';
import { logError } from '@/core/log';
import { readDate } from '@/core/values/dates';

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

/** Recent alerts show their time, older ones their date; "" for an invalid date. */
export function alertTime(time: string, now: Dayjs = dayjs()): string {
  const raised = readDate(time);
  if (!raised.isValid()) return '';
  const daysAgo = now.startOf('day').diff(raised.startOf('day'), 'day');
  if (daysAgo === 0) return raised.format('HH:mm');
  if (daysAgo === 1) return `Yesterday ${raised.format('HH:mm')}`;
  return raised.format(daysAgo > 1 && daysAgo < 7 ? 'ddd HH:mm' : 'DD MMM');
}
