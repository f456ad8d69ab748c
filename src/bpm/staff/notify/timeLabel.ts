import type { Dayjs } from 'dayjs';
import { recentTime } from '@/core/values/dates';

/** When a message was sent. */
export const timeLabel = (time: string, today: Dayjs) => recentTime(time, "Y'day", today);
