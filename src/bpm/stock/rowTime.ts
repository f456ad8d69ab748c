import { formatDateTimeF } from '@/core/values/dates';

/** A time as the stock screens show it; '' for a value that is no date. */
export const rowTime = (time: string) => formatDateTimeF('datetime', time, 'DD/MM/YYYY h:mm A');
