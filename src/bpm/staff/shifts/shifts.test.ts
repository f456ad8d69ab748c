import dayjs from 'dayjs';
import { shiftListBody } from './shifts';
import { timeLabel } from './timeLabel';

test.each([
  [{ flag: 'MyShifts' as const, UserId: 4 }, ''],
  [{ flag: 'TeamShifts' as const, UserId: 4 }, '"row_id":4,'],
  [{ flag: 'TeamShifts' as const }, '"row_id":0,'],
  [undefined, '"status_message":"all",'],
])('the request of the shift list opened with %j', (params, fields) => {
  const body = shiftListBody({ page: 1, search: '', size: 20 }, { StatusId: 1 }, params);
  expect(JSON.stringify(body)).toBe(
    `{"master_type":2,"voucher_type":64,"search_text":"","page_number":1,"page_limit":20,${fields}"voucher_status":1}`,
  );
});

test.each([
  ['2026-03-12 00:05', '00:05'],
  ['2026-03-11 23:59', "Y'day 23:59"],
  ['2026-03-06 14:05', 'Fri 14:05'],
  ['2026-03-05 14:05', '05 Mar'],
  ['', ''],
])('on 12 March a message of "%s" is labelled "%s"', (time, label) => {
  expect(timeLabel(time, dayjs('2026-03-12T08:00:00'))).toBe(label);
});
