import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';

dayjs.extend(customParseFormat);

/** A time in the backend's format. */
export const timeStamp = (time = dayjs()) => time.format('YYYY-MM-DD HH:mm:ss');

export const dayStamp = (time = dayjs()) => time.format('YYYY-MM-DD');

/** The day as "YYYY-MM-DD", from any date format that the app sends; "" stays "". */
export const day = (text: string) =>
  text && dayjs(text.slice(0, 10), ['MM/DD/YYYY', 'YYYY-MM-DD', 'YYYY/MM/DD'], true).format('YYYY-MM-DD');
