import { SetGlobalConstants } from '@/core/session/session';
import { counters, counterTarget, permittedCounters } from './counters';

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

const month = { fromDate: '2026-03-01', toDate: '2026-03-31' };

test.each([
  ['tasks', 'mine', 'Summary', 'BPMTaskList', { statusId: 1, type: 'mine', isMainUser: true }],
  ['tasks', 'mine', 'Team', 'BPMTaskList', { statusId: 1, type: 'mine', isMainUser: false }],
  ['tasks', 'toBeResolved', 'Summary', 'BPMTaskList', { statusId: 3, type: 'toBeResolved', isMainUser: true }],
  ['support', 'mine', 'Team', 'BPMTicketList', { statusId: 2, ticketViewType: 'ticket', isMainUser: false }],
  ['support', 'toBeResolved', 'Summary', 'BPMTicketList', { statusId: 2, type: 'toBeResolved' }],
] as const)('%s (%s, %s) opens the list it counts', (name, band, view, navigateTo, params) => {
  expect(counterTarget(name, band, view, month)).toEqual({
    navigateTo,
    params: expect.objectContaining({ ...params, ...month, flag: 'FromDashboard' }),
  });
});

test.each([
  ['tasks', { task_pending: 1, teamtask_pending: '2', task_pending_review: 3 }, [1, 2, 3]],
  ['support', { my_tickets: { Pending: 4 }, team_tickets: null, tickets_to_resolved: { Pending: 6 } }, [4, 0, 6]],
  ['visits', { visit_pending: 7, teamvisit_pending: 8, visit_Expired: 9 }, [7, 8, 9]],
] as const)('%s reads its counts from %j', async (name, fields, [Summary, Team, toApprove]) => {
  SetGlobalConstants({ DBName: 'demo' });
  global.fetch = async () => new Response(JSON.stringify({ api_status_id: 200, ...fields }));
  expect((await counters[name].load(month)).Response).toEqual({ Summary, Team, toApprove });
});
