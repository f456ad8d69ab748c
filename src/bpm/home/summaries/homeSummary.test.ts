import { listOfBox, performanceText } from './homeSummary';

test('the performance is not rounded, and is 0 % without a target', () => {
  expect(performanceText({ sales: 50, target: 60 })).toBe('Sales: 50L\nTarget: 60L\nAchieved: 83.33333333333334%');
  expect(performanceText({ sales: 5, target: 0 })).toContain('Achieved: 0%');
});

test.each([
  [1, 'BPMTasksCalendar', { params: { title: 'Pending', flag: 'UserTasks', statusId: 7 } }],
  [2, 'BPMTicketList', { statusId: 7, ticketViewType: 'ticket' }],
  [3, 'BPMVisitList', { statusId: 7 }],
  [4, undefined, undefined],
])('a box of type %s opens %s', (type, navigateTo, params) => {
  const box = { type, name: 'Pending', count: 3, status_id: 7, icon_family: '', icon_name: '', guid_id: '' };
  expect(listOfBox(box)).toEqual(navigateTo && { navigateTo, params });
});
