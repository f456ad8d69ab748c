import { breakKind, timeZones, weekdays } from '../choices';
import { emptyShift, shiftBody } from './newShift';
import { breakRows, hoursRows, shiftRecord } from './shiftRecord';
import { assignmentLines, assignmentName, shiftListBody, shiftRow } from './shiftRows';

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
  [{ code: 'oFF', name: 'Leave' }, 'Wedding'],
  [{ code: 'MOR', name: 'off' }, ''],
])('the reason of the assignment %j is "%s"', (shift, reason) => {
  const row = shiftRow({ ...shift, date1: '2026-03-05 14:05:00', date2: null, description: 'Wedding' });
  expect(assignmentLines(row)).toEqual([
    ['From :', '05/03/2026 02:05 PM'],
    ['To :', ''],
    ['Reason :', reason],
  ]);
  expect(assignmentName(row)).toBe(`${shift.name}, 05/03/2026 02:05 PM`);
});

describe('a new shift', () => {
  test('is sent also when nothing was entered', () => {
    expect(JSON.stringify(shiftBody(emptyShift))).toBe(
      '{"shift_name":"","shift_code":"","shift_time_zone":"","shift_hrs":0,"same_hours_from_time":"","same_hours_to_time":"",' +
        '"shift_hours":false,"break_same_hours_from_time":"","break_same_hours_to_time":"","shift_breaks":[],"break_hrs":[]}',
    );
  });

  test('sends only the ticked days, in the order of ticking, whatever kinds are chosen', () => {
    const time = '2026-03-05T03:30:00.000Z';
    const body = shiftBody({
      ...emptyShift,
      name: 'Early',
      timeZone: timeZones.find(({ name }) => name.endsWith('NewDelhi')),
      hoursKindId: 1,
      days: weekdays.filter(({ name }) => name.startsWith('S')).reverse(),
      dayHours: { 1: { from: new Date(time) }, 6: { to: new Date(time) } },
      breakType: breakKind.different,
      breakHours: { from: new Date(time) },
    });
    expect(body).toMatchObject({
      shift_code: 'Early',
      shift_time_zone: 24,
      shift_hours: true,
      break_same_hours_from_time: time,
      shift_breaks: [
        { day_number: 7, day_name: 'Sunday', break_hours_from_time: '', break_hours_to_time: '' },
        { day_number: 6, day_name: 'Saturday', break_hours_from_time: '', break_hours_to_time: time },
      ],
    });
  });
});

test.each([
  [{ shift_hrs: 1, shift_hours: false }, ['Same hours every day', '9  to  17', 'No break hours']],
  [{ shift_hrs: 2, shift_hours: true }, ['Different hours every day', 'Same break hours every day', '13  to  14']],
  [{ shift_hrs: 3 }, ['', 'Same break hours every day', '13  to  14']],
])('the details of the shift %j', (kinds, values) => {
  const shift = shiftRecord({
    ...kinds,
    same_hours_from_time: '9',
    same_hours_to_time: '17',
    break_same_hours_from_time: '13',
    break_same_hours_to_time: '14',
  });
  expect([...hoursRows(shift), ...breakRows(shift)].map(([, value]) => value)).toEqual(values);
});
