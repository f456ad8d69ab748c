import { EnumTypes } from '@/core/constants/enums';
import { formatDateTimeF } from '@/core/values/dates';
import type { Tone } from '@/core/widgets/Badge';

/** A task as the lists get it. */
export type TaskRecord = {
  Id: number;
  guid_id: string;
  ProcessName: string;
  StoreName: string;
  StoreCode: string;
  Status: string;
  status_id: number;
  CreatedOnUTC: string;
  CompletedAt: string;
  process_type: number;
  image_url?: string;
};

const { Pending, Expired, Submitted, Completed, Approved, Rejected, Onhold } = EnumTypes.TASK_STATUS;

const visualMerchandising = 3;

/** The row as the screens that read and review it know it. */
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

/** When the task was given out or, once answered, when that was. */
export function timeLine(row: TaskRecord) {
  const [label, time] = isAnswered(row) ? ['Sbtd On', row.CompletedAt] : ['Crtd On', row.CreatedOnUTC];
  return `${label} : ${formatDateTimeF('datetime', time ?? '', 'DD/MM/YYYY h:mm A')}`;
}

const tones: Record<number, Tone> = {
  [Pending]: 'warning',
  [Expired]: 'danger',
  [Completed]: 'good',
  [Approved]: 'good',
  [Rejected]: 'danger',
  [Onhold]: 'neutral',
};

export const statusTone = (statusId: number): Tone => tones[statusId] ?? 'brand';
