import { calendarRequest, calendarTitle } from './calendar';

const entry = { name: 'Riverside', row_id: 14, guid_id: 'g-14', task_count: 7 };

test.each([
  [{ flag: 'UserTasks' as const }, 'Tasks', { Visitor_Type: 0, StatusId: 1 }],
  [{ flag: 'ProcessResource' as const, type: 5, guid_id: 'g' }, 'Tasks', { Visitor_Type: 0, StatusId: 1 }],
  [
    { flag: 'AllCategories' as const, type: 5, dataRow: entry },
    'Riverside(7)',
    { Visitor_Type: 5, StatusId: 1, Id: 14 },
  ],
  [
    { flag: 'AllCategories' as const, type: 5, dataRow: { ...entry, task_count: undefined } },
    'Riverside',
    { Visitor_Type: 5, StatusId: 1, Id: 14 },
  ],
  [
    { flag: 'launched_product' as const, type: 8, dataRow: entry },
    'Riverside',
    { Visitor_Type: 8, StatusId: 1, voucher_type: 1, guid_id: 'g-14' },
  ],
])('the calendar opened with %j', (params, title, request) => {
  expect(calendarTitle(params)).toBe(title);
  expect(calendarRequest(params, 1)).toEqual(request);
});
