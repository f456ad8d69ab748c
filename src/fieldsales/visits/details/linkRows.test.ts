import { linkRow } from './linkRows';
import { visitLinkItem } from './requests';

const rowOf = (section: string, fields: object) =>
  linkRow(section, visitLinkItem({ order_row_id: 9, order_guid: 'g', order_number: 'Audit', ...fields }), '₹');

test.each([
  ['Next Visits', { purpose_type: 1, purpose_id: 3, purpose_note: 'Tea' }, [['Purpose:', 'Visual Merchandising']]],
  ['Next Visits', { purpose_type: 2, purpose_id: 3, purpose_note: 'Tea' }, ['Tea']],
  ['Next Visits', { purpose_type: 0, purpose_id: 3, purpose_note: 'Tea' }, []],
  ['Surveys', { payment: 0, order_date: '2026-03-05 14:07:00' }, [['Crt:', '05/03/2026 2:07 PM']]],
  ['Surveys', { payment: 250 }, [['Payment:', expect.stringMatching(/^₹\s?250/)]]],
])('a row of "%s" with %j', (section, fields, lines) => {
  expect(rowOf(section, fields).lines.filter((line) => line !== false && line[1])).toEqual(lines);
});

test.each([
  [1, 'BPMQuestionnaire', { taskId: 9, PageTitle: 'Audit' }],
  [
    3,
    'ProcessReadOnlyMode',
    { SelectedItem: { id: 9, taskGuid: 'g', title: 'Audit', status_id: 3, Status: 'Submitted', amount: 3 } },
  ],
])('a task with status %i opens %s', (status_id, navigateTo, reference) => {
  expect(rowOf('Surveys', { status_id, order_status: 'Submitted' }).opens).toEqual({
    navigateTo,
    params: { reference },
  });
});
