import { EnumTypes } from '@/core/constants/enums';
import { dateTimeText } from '@/core/values/dates';
import * as s from '@/core/values/shape';
import type { BadgeProps, Tone } from '@/core/widgets/Badge';

/** A row of the task list and of the report. */
export const taskRecord = s.record({
  Id: s.number,
  guid_id: s.text,
  ProcessName: s.text,
  StoreName: s.text,
  StoreCode: s.text,
  Status: s.text,
  status_id: s.number,
  CreatedOnUTC: s.text,
  CompletedAt: s.text,
  process_type: s.number,
  image_url: s.text,
});

export type TaskRecord = s.Of<typeof taskRecord>;

const { Pending, Expired, Submitted, Completed, Approved, Rejected, Onhold } = EnumTypes.TASK_STATUS;

const visualMerchandising = 3;

/** The row with the fields that the review screens read. */
export const forReview = (row: TaskRecord) => ({
  ...row,
  id: row.Id,
  title: row.ProcessName,
  taskGuid: row.guid_id,
  amount: row.status_id,
});

const isAnswered = ({ status_id }: TaskRecord) => status_id !== Pending && status_id !== Expired;

const isPhotoTask = ({ process_type }: TaskRecord) => process_type === visualMerchandising;

export const hasPhotos = (row: TaskRecord) => isPhotoTask(row) && isAnswered(row);

export const hasPhotosToReview = (row: TaskRecord) => isPhotoTask(row) && row.status_id === Submitted;

/** When the task was created or, once answered, submitted. */
export function timeLine(row: TaskRecord) {
  const [label, time] = isAnswered(row) ? ['Sbtd On :', row.CompletedAt] : ['Crtd On :', row.CreatedOnUTC];
  return [label, dateTimeText(time)] as const;
}

const tones: Record<number, Tone> = {
  [Pending]: 'warning',
  [Expired]: 'danger',
  [Completed]: 'good',
  [Approved]: 'good',
  [Rejected]: 'danger',
  [Onhold]: 'neutral',
};

export const statusPill = (text: string, statusId: number): BadgeProps => ({ text, tone: tones[statusId] ?? 'brand' });
