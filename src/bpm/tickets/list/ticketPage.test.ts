import type { Choice } from '@/core/values/choice';
import { ticketRequests } from './ticketPage';

const requestsOf = (params: Parameters<typeof ticketRequests>[0], Status: Choice[] = [{ id: 2, name: 'Pending' }]) =>
  ticketRequests(
    params,
    { search: 'TKT-7', page: 2, size: 20 },
    { allSelectedIdsArray: { Status }, fromDate: '2026-03-01', toDate: '2026-03-30' },
  );

test('the bodies of a stationery list, in the order that the backend expects', () => {
  const { counts, list } = requestsOf({ ticketViewType: 'stationary' });
  const scope = '"from_main_dashboard":true,"voucher_status":2,"start_date":"2026-03-01","end_date":"2026-03-30"';
  expect(JSON.stringify(counts)).toBe(`{"voucher_type":98,"is_main_user":true,${scope},"los_filter_type":1}`);
  expect(JSON.stringify(list)).toBe(
    `{"search_text":"TKT-7","page_number":2,"page_limit":20,"is_main_user":true,"task_status_id":2,${scope},"is_stationary":true,"los_filter_type":1}`,
  );
});

const team = { isMainUser: false, type: 'toBeResolved' };

test.each<[Parameters<typeof requestsOf>, object]>([
  [[{}], { los_filter_type: undefined }],
  [[{ ticketViewType: 'jobwork' }, []], { los_filter_type: 483, voucher_status: 0 }],
  [[{ ticketViewType: 'stationary' }, []], { voucher_status: -1 }],
  [[{ flag: 'FromDashboard', ...team }], { is_main_user: false, from_main_dashboard: false }],
  [[team], { is_main_user: true, from_main_dashboard: true }],
])('%j sends %j in both bodies', (call, fields) => {
  expect(requestsOf(...call)).toMatchObject({ counts: fields, list: fields });
});
