import { openingFilter, withChoice } from '@/core/filters/filters';
import { statusChoice, taskPageRequest } from './taskPage';

test('the request of a page follows the filter, and an emptied filter requests every status', () => {
  const opening = openingFilter({ fromDate: '2026-12-03', toDate: '2026-12-04', categories: ['Status', 'Process'] });
  const chosen = [
    { id: 9, name: 'Audit' },
    { id: 4, name: 'Opening' },
  ].reduce((filter, process) => withChoice(filter, 'Process', process), opening);
  const page = { search: 'till', page: 2, size: 20 };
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
  const submittedOnes = withChoice(chosen, 'Status', { id: 3, name: 'Submitted' });
  // The backend counts on the order of the fields.
  expect(JSON.stringify(taskPageRequest(request, page, submittedOnes))).toBe(JSON.stringify(body));
  expect(taskPageRequest({ flag: 'TrainingAndAssessment' }, page, opening)).toMatchObject({
    is_main_user: true,
    from_main_dashboard: true,
    task_status_id: 0,
    tasks_ids: '',
    los_filter_type: 4,
  });
});

test("a tenant's own status is sent as it is", () => {
  const filter = openingFilter({ status: statusChoice(12) });
  const body = taskPageRequest({ flag: 'FromDashboard' }, { search: '', page: 1, size: 20 }, filter);
  expect(body).toMatchObject({ task_status_id: 12, voucher_status: 12 });
});
