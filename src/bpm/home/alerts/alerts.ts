import dayjs, { type Dayjs } from 'dayjs';
import { logError } from '@/core/log';
import { readDate } from '@/core/values/dates';

/** Something that the backend tells one user. */
export type UserAlert = {
  row_id: number;
  mail_subject: string;
  description_text: string;
  date_time: string;
  /** What it is about; `notify_params` is JSON text. */
  data?: { type?: string; notify_params?: string } | null;
};

/** The external order that an alert is about. */
export function orderOf({ data }: Pick<UserAlert, 'data'>): { guid_id?: string } | undefined {
  if (data?.type !== 'external_order') return undefined;
  try {
    const order: unknown = JSON.parse(data.notify_params ?? '');
    return typeof order === 'object' && order !== null ? order : undefined;
  } catch (error) {
    logError(error, 'orderOf');
    return undefined;
  }
}

/** The nearer the day, the more exact; "" for what is no time. */
export function alertTime(time: string, now: Dayjs = dayjs()): string {
  const raised = readDate(time);
  if (!raised.isValid()) return '';
  const daysAgo = now.startOf('day').diff(raised.startOf('day'), 'day');
  if (daysAgo === 0) return raised.format('HH:mm');
  if (daysAgo === 1) return `Yesterday ${raised.format('HH:mm')}`;
  return raised.format(daysAgo > 1 && daysAgo < 7 ? 'ddd HH:mm' : 'DD MMM');
}
