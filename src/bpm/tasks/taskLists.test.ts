import { openingFilter, withChoice } from '@/core/filters';
import { calendarRequest, calendarTitle } from './calendar';
import { type TaskView, wayInto } from './openTask';
import { taskPageRequest } from './taskPage';
import { hasPhotos, hasPhotosToReview, type TaskRecord, timeLine } from './taskRecord';

const [pending, expired, submitted, approved] = [1, 2, 3, 6];

test.each<[TaskView, ReturnType<typeof wayInto>[]]>([
  ['own', ['answer', undefined, 'read', 'read']],
  ['team', ['read', undefined, 'read', 'read']],
  ['calendar', ['answer', 'read', 'read', 'read']],
  ['report', ['read', 'read', 'read', 'read']],
])('opens pending, expired, submitted and approved tasks of the view "%s"', (view, ways) => {
  expect([pending, expired, submitted, approved].map((status) => wayInto(status, view))).toEqual(ways);
});

const task = (status_id: number, process_type = 3) =>
  ({ status_id, process_type, CreatedOnUTC: '2026-12-05T07:05:00', CompletedAt: '2026-12-05 13:40' }) as TaskRecord;

test.each([
  ['pending', task(pending), 'Crtd On : 05/12/2026 7:05 AM', false, false],
  ['expired', task(expired), 'Crtd On : 05/12/2026 7:05 AM', false, false],
  ['submitted', task(submitted), 'Sbtd On : 05/12/2026 1:40 PM', true, true],
  ['approved', task(approved), 'Sbtd On : 05/12/2026 1:40 PM', true, false],
  ['submitted, of another process', task(submitted, 2), 'Sbtd On : 05/12/2026 1:40 PM', false, false],
])('a task that is %s tells its time and offers its photos', (_, row, time, photos, review) => {
  expect([timeLine(row), hasPhotos(row), hasPhotosToReview(row)]).toEqual([time, photos, review]);
});

test('the request of a page follows the filter, and an emptied filter asks for every status', () => {
  const opening = openingFilter({ fromDate: '2026-12-03', toDate: '2026-12-04', categories: ['Status', 'Process'] });
  const chosen = [
    { id: 9, name: 'Audit' },
    { id: 4, name: 'Opening' },
  ].reduce((filter, process) => withChoice(filter, 'Process', process), opening);
  const ask = { search: 'till', page: 2, size: 20 };
  const body = {
    search_text: 'till',
    page_number: 2,
    page_limit: 20,
    is_main_user: false,
    from_main_dashboard: false,
    task_status_id: 3,
    voucher_type: 28,
    voucher_status: 3,
    tasks_ids: '9,4',
    start_date: '2026-12-03',
    end_date: '2026-12-04',
  };
  const request = { flag: 'FromDashboard', isMainUser: false, type: 'toBeResolved' } as const;
  const submittedOnes = withChoice(chosen, 'Status', { id: submitted, name: 'Submitted' });
  // The backend counts on the order of the fields.
  expect(JSON.stringify(taskPageRequest(request, ask, submittedOnes))).toBe(JSON.stringify(body));
  expect(taskPageRequest({ flag: 'TrainingAndAssessment' }, ask, opening)).toMatchObject({
    is_main_user: true,
    from_main_dashboard: true,
    task_status_id: 0,
    tasks_ids: '',
    los_filter_type: 4,
  });
});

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
    { flag: 'launched_product' as const, type: 8, dataRow: entry },
    'Riverside',
    { Visitor_Type: 8, StatusId: 1, voucher_type: 1, guid_id: 'g-14' },
  ],
])('the calendar opened with %j', (params, title, request) => {
  expect(calendarTitle(params)).toBe(title);
  expect(calendarRequest(params, 1)).toEqual(request);
});
