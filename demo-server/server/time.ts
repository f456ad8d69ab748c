import dayjs from 'dayjs';

/** A time as the backend writes it. */
export const timeStamp = (time = dayjs()) => time.format('YYYY-MM-DD HH:mm:ss');
