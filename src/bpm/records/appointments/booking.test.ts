import { bookingBody, emptyBooking, isAtHour, slots } from './booking';

test('the slots run from 7 AM to 8 PM and match only full hours', () => {
  expect(slots.map(({ name }) => name).join()).toBe(
    '7 AM,8 AM,9 AM,10 AM,11 AM,12 PM,1 PM,2 PM,3 PM,4 PM,5 PM,6 PM,7 PM,8 PM',
  );
  expect(isAtHour(new Date(2020, 0, 1, 7, 0), 7)).toBe(true);
  expect(isAtHour(new Date(2020, 0, 1, 7, 30), 7)).toBe(false);
  expect(isAtHour(new Date(2020, 0, 1, 19, 0), 7)).toBe(false);
});

test('a time chosen on the 31st is booked on the chosen day of a shorter month', () => {
  const body = bookingBody({
    name: 'Fitting',
    customer: { name: 'Aisha', parent_option_id: 'c-1' },
    requirements: 'Two suits',
    day: new Date(2027, 1, 5, 23, 50),
    time: new Date(2027, 0, 31, 9, 0, 42),
  });
  expect(Object.entries(body ?? {})).toEqual([
    ['appointment_name', 'Fitting'],
    ['appointment_code', 'Fitting'],
    ['is_active', true],
    ['customer_id', 'c-1'],
    ['store_id', ''],
    ['preferred_datetime', new Date(2027, 1, 5, 9).toISOString()],
    ['customer_remarks', 'Two suits'],
  ]);
});

test.each(['day', 'time'])('a %s alone books nothing', (field) => {
  expect(bookingBody({ ...emptyBooking, [field]: new Date() })).toBeUndefined();
});
