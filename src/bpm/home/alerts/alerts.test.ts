import dayjs from 'dayjs';
import { alertTime, orderOf, userAlert } from './alerts';

test.each([
  ['2025-12-17 00:10:00', '00:10'],
  ['2025-12-16 23:50:00', 'Yesterday 23:50'],
  ['2025-12-15 08:00:00', 'Mon 08:00'],
  ['2025-12-11 08:00:00', 'Thu 08:00'],
  ['2025-12-10 08:00:00', '10 Dec'],
  ['2025-12-18 08:00:00', '18 Dec'],
  ['soon', ''],
  ['', ''],
])('an alert of %s shows "%s"', (time, shown) => {
  expect(alertTime(time, dayjs('2025-12-17T09:30:00'))).toBe(shown);
});

test.each([
  [{ type: 'external_order', notify_params: '{"guid_id":"7"}' }, { guid_id: '7' }],
  [{ type: 'external_order', notify_params: 'no JSON' }, undefined],
  [{ type: 'ticket', notify_params: '{"guid_id":"7"}' }, undefined],
  [null, undefined],
])('an alert about %j opens %j', (data, order) => {
  expect(orderOf(userAlert({ data }))).toEqual(order);
});
