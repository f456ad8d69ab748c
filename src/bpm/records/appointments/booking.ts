import dayjs from 'dayjs';
import type { DropdownRow } from '../dropdownRow';

type Booking = {
  name: string;
  store?: DropdownRow;
  customer?: DropdownRow;
  requirements: string;
  day?: Date;
  /** Only its hour and minute count. */
  time?: Date;
};

export const emptyBooking: Booking = { name: '', requirements: '' };

/** The full hours from 7 AM to 8 PM. */
export const slots = Array.from({ length: 14 }, (_, index) => {
  const hour = 7 + index;
  return { hour, name: `${hour % 12 || 12} ${hour < 12 ? 'AM' : 'PM'}` };
});

export const todayAt = (hour: number) => dayjs().startOf('day').hour(hour).toDate();

export const isAtHour = (time: Date | undefined, hour: number) => time?.getHours() === hour && time.getMinutes() === 0;

/** The body of `the_appointment_insert`, or undefined while the day or the time is missing. */
export function bookingBody({ name, store, customer, requirements, day, time }: Booking) {
  if (!day || !time) return undefined;
  const start = new Date(day.getFullYear(), day.getMonth(), day.getDate(), time.getHours(), time.getMinutes());
  return {
    appointment_name: name,
    appointment_code: name,
    is_active: true,
    customer_id: customer?.parent_option_id ?? '',
    store_id: store?.parent_option_id ?? '',
    preferred_datetime: start.toISOString(),
    customer_remarks: requirements,
  };
}
