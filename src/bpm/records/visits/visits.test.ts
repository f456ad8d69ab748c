import dayjs from 'dayjs';
import { detailRows, historyOf, visitRecord } from './visitRecord';
import { listBody, openingFilter, statusTabs } from './visits';

test.each([
  [{ statusId: 3 }, 3, '02/09/2026 02:05:09 PM', '03/10/2026 02:05:09 PM'],
  [{ fromDate: 'from', toDate: 'to' }, 0, 'from', 'to'],
])('the first request of a list opened with %j', (params, status, from, to) => {
  const filter = openingFilter(params, dayjs('2026-03-10T14:05:09'));
  expect(JSON.stringify(listBody({ page: 1, search: '', size: 20 }, filter))).toBe(
    `{"master_type":2,"voucher_type":86,"voucher_status":${status},"search_text":"","page_number":1,"page_limit":20,"start_date":"${from}","end_date":"${to}"}`,
  );
});

test.each([
  [[], '0 All,1 Pending,2 started,3 completed,4 cancelled,5 Closed'],
  [[{ status_id: 7, status_name: 'Planned' }], '0 All,7 Planned'],
  [[{ status_id: 0, status_name: 'Any' }], '0 Any'],
])('the tabs for the statuses %j', (statuses, tabs) => {
  expect(String(statusTabs(statuses).map(({ id, name }) => `${id} ${name}`))).toBe(tabs);
});

test('only the boolean true is "Yes", and an unknown status has no name', () => {
  const visit = visitRecord({
    created_date: '2026-03-10T14:05:09',
    visit_updatedetails: { is_active: true, is_parent: 1, is_track: 'true', azenda: null },
    timeline: [{ ticket_id: '2' }, { ticket_id: 9 }],
  });
  expect(Object.fromEntries(detailRows(visit))).toMatchObject({
    'Scheduled On : ': '10/03/2026 14:05:09 PM',
    'Agenda : ': '',
    'Is Active : ': 'Yes',
    'Is Parent : ': 'No',
    'Is Track : ': 'No',
  });
  expect(historyOf(visit).map(({ status }) => status)).toEqual(['Started', '']);
});
