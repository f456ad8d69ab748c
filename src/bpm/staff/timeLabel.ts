import dayjs from 'dayjs';
import { readDate } from '@/core/values/dates';

/** When a message was sent: the older it is, the coarser the label. */
export function timeLabel(time: string, today = dayjs()) {
  const sent = readDate(time);
  if (!sent.isValid()) return '';
  const days = today.startOf('day').diff(sent.startOf('day'), 'day');
  if (days === 0) return sent.format('HH:mm');
  if (days === 1) return sent.format("[Y'day] HH:mm");
  return sent.format(days > 1 && days < 7 ? 'ddd HH:mm' : 'DD MMM');
}
