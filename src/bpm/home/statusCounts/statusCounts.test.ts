import { openingFilter } from '@/core/filters/filters';
import { countRequest, kindsFor, listParams } from './statusCounts';

const names = (apps: { app_type: number; app_name: string }[] | undefined) => kindsFor(apps).map(({ name }) => name);
const taskMonitor = { app_type: 10, app_name: 'TaskMonitor' };
const supportMonitor = { app_type: 3, app_name: 'SupportMonitor' };

test.each([
  [
    [taskMonitor, supportMonitor],
    ['Task', 'Support', 'Stationary'],
  ],
  [[supportMonitor], ['Support', 'Stationary']],
  [[{ ...taskMonitor, app_name: '' }], ['Stationary']],
  [undefined, ['Stationary']],
])('permissions %j show %j', (apps, shown) => {
  expect(names(apps)).toEqual(shown);
});

const filter = openingFilter({ fromDate: '2025-11-18', toDate: '2025-12-17' });
const dates = { start_date: '2025-11-18', end_date: '2025-12-17' };
const [task, support, stationery] = kindsFor([taskMonitor, supportMonitor]);
if (!task || !support || !stationery) throw new Error('A kind is missing');

test.each([
  [task, { isTeam: true, isToBeApproved: false }, { voucher_type: 28, is_main_user: false, from_main_dashboard: true }],
  [
    support,
    { isTeam: false, isToBeApproved: true },
    { voucher_type: 98, is_main_user: true, from_main_dashboard: false, los_filter_type: 0 },
  ],
  [
    stationery,
    { isTeam: false, isToBeApproved: false },
    { voucher_type: 98, is_main_user: true, from_main_dashboard: true, los_filter_type: 1 },
  ],
])('$name with %j is requested with %j', (kind, view, request) => {
  expect(countRequest(kind, { filter, ...view })).toEqual({ ...request, ...dates });
});

test('a count opens the list that it counts', () => {
  expect(listParams(stationery, { filter, isTeam: true, isToBeApproved: true }, 31)).toEqual({
    flag: 'FromDashboard',
    ticketViewType: 'stationary',
    isMainUser: false,
    type: 'toBeResolved',
    statusId: 31,
    fromDate: '2025-11-18',
    toDate: '2025-12-17',
    followsToday: false,
  });
});
