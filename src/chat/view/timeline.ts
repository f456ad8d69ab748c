import type { Dayjs } from 'dayjs';
import { readDate } from '@/core/values/dates';

/** What the chat view needs of a message. */
export type ViewMessage = {
  _id: string | number;
  text: string;
  image: string;
  createdAt: Date;
  user: { name: string };
};

export type TimelineRow<Message> = {
  message: Message;
  isOwn: boolean;
  /** Set on the first message of each day. */
  day: string;
  /** A run is one sender's consecutive messages on one day. */
  startsRun: boolean;
  endsRun: boolean;
};

/** Lays out messages, oldest first, with their day labels and runs. */
export function timeline<Message extends ViewMessage>(
  messages: readonly Message[],
  isOwn: (message: Message) => boolean,
  today: Dayjs,
): TimelineRow<Message>[] {
  const entries = messages.map((message) => ({
    message,
    isOwn: isOwn(message),
    day: dayLabel(readDate(message.createdAt), today),
  }));
  return entries.map((entry, index) => {
    const [previous, next] = [entries[index - 1], entries[index + 1]];
    const joins = (other?: typeof entry) =>
      other?.day === entry.day && other.isOwn === entry.isOwn && other.message.user.name === entry.message.user.name;
    return {
      ...entry,
      day: previous?.day === entry.day ? '' : entry.day,
      startsRun: !joins(previous),
      endsRun: !joins(next),
    };
  });
}

function dayLabel(time: Dayjs, today: Dayjs) {
  if (!time.isValid()) return '';
  if (time.isSame(today, 'day')) return 'Today';
  if (time.isSame(today.subtract(1, 'day'), 'day')) return 'Yesterday';
  return time.format(time.isSame(today, 'year') ? 'ddd, D MMM' : 'D MMM YYYY');
}
