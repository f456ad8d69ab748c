import { isPermitted } from './brandDashboard';
import { counters, type DashboardView, listBehind, permittedCounters } from './counters';

const app = (app_type: number, app_name = 'Granted') => ({ app_type, app_name });

test.each([
  ['all three', [app(10), app(3), app(4)], ['tasks', 'support', 'visits']],
  ['one', [app(10), app(2)], ['tasks']],
  ['an app without a name', [app(10, '')], []],
  ['of two entries the last', [app(3), app(3, ''), app(4, ''), app(4)], ['visits']],
  ['no list', undefined, []],
])('a user sees the counters that the granted apps bring: %s', (_, apps, seen) => {
  expect(permittedCounters(apps)).toEqual(seen);
});

test('what is no list of apps grants nothing', () => {
  expect(isPermitted({ 0: app(2) } as never, 2)).toBe(false);
  expect(isPermitted([null, app(2)] as never, 2)).toBe(true);
});

const month = { fromDate: '2026-03-01', toDate: '2026-03-31' };

test.each([
  ['tasks', 'mine', 'Summary', 'BPMTaskList', { statusId: 1, type: 'mine', isMainUser: true }],
  ['tasks', 'mine', 'Team', 'BPMTaskList', { statusId: 1, type: 'mine', isMainUser: false }],
  ['tasks', 'toBeResolved', 'Summary', 'BPMTaskList', { statusId: 3, type: 'toBeResolved', isMainUser: true }],
  ['support', 'mine', 'Team', 'BPMTicketList', { statusId: 2, ticketViewType: 'ticket', isMainUser: false }],
  ['support', 'toBeResolved', 'Summary', 'BPMTicketList', { statusId: 2, type: 'toBeResolved' }],
] as const)('%s (%s, %s) lead to what they count', (name, band, view, screen, params) => {
  expect(listBehind(name, band, view, month)).toEqual({
    screen,
    params: expect.objectContaining({ ...params, ...month, flag: 'FromDashboard' }),
  });
});

test('each view reads its own field of the answer', () => {
  const answer = {
    task_pending: 1,
    teamtask_pending: 2,
    task_pending_review: 3,
    my_tickets: { Pending: 4 },
    team_tickets: { Pending: 5 },
    tickets_to_resolved: { Pending: 6 },
    visit_pending: 7,
    teamvisit_pending: 8,
    visit_Expired: 9,
  };
  const shown = (view: DashboardView) => Object.values(counters).map(({ pending }) => pending[view](answer));
  expect(shown('Summary')).toEqual([1, 4, 7]);
  expect(shown('Team')).toEqual([2, 5, 8]);
  expect(Object.values(counters).map(({ toApprove }) => toApprove(answer))).toEqual([3, 6, 9]);
});
