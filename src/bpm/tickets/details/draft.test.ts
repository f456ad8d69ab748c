import { type Draft, draftOf, missingForVisit, updateBody } from './draft';
import { namesOf, sampleTicket } from './sampleTicket';

const loaded = { status_id: 2, priority_id: 3, type_id: 5, primary_assign_type: 1 };

function bodyOf(edits: Partial<Draft>, details = {}) {
  const { ticket } = sampleTicket('ticket', 'outsider', { ...loaded, ...details });
  return updateBody(ticket, draftOf(ticket, edits));
}

test('a comment alone is sent under the current status, without a target date or rating', () => {
  expect(JSON.stringify(bodyOf({ comment: 'Any news?', rating: 4 }))).toBe(
    '{"guid_id":"g","updatedetails":{"description":"Any news?","status_id":2,"priority_id":3,"type_id":5,' +
      '"assign_to_type":1,"assign_to":8,"new_user_assigned":false,"primary_assign_type":0}}',
  );
});

test.each<[Partial<Draft>, object, object]>([
  [{ status: 4, comment: 'Done', rating: 3 }, {}, { description: 'Done#rating#3', status_id: 4 }],
  [{ status: 4 }, {}, { description: '#rating#0' }],
  [
    { assignType: 2, assignee: { id: 0, name: '' } },
    {},
    { assign_to_type: 2, assign_to: 0, new_user_assigned: true, primary_assign_type: 1 },
  ],
  [{}, { target_date: '2026-03-01T10:00:00' }, { target_date: '2026-03-01T10:00:00' }],
  [{}, { target_date: null }, { target_date: null }],
  [{ pickedDate: new Date(Date.UTC(2026, 2, 2, 9, 30)) }, {}, { target_date: '2026-03-02T09:30:00.000Z' }],
])('%j on a ticket with %j sends %j', (edits, details, expected) => {
  expect(bodyOf(edits, details).updatedetails).toMatchObject(expected);
});

test.each<[Partial<Draft>, unknown, string]>([
  [{ status: 24 }, undefined, 'targetDate'],
  [{ status: 24 }, '0001-01-01T00:00:00', 'targetDate'],
  [{ status: 24 }, '2026-03-01T10:00:00', ''],
  [{ status: 24, pickedDate: new Date() }, null, ''],
  [{ status: 24, assignee: { id: 0, name: '' } }, '2026-03-01T10:00:00', 'assignee'],
  [{ status: 10, assignee: { id: 0, name: '' } }, null, ''],
])('%j with target date %j lacks "%s" for a visit', (edits, target_date, expected) => {
  const { ticket } = sampleTicket('ticket', 'outsider', { ...loaded, target_date });
  expect(namesOf(missingForVisit(ticket, draftOf(ticket, edits)))).toBe(expected);
});

test.each<[[status: number, comment: string][], number]>([
  [[[4, 'Good#rating#2#rating# 4 ']], 4],
  [[[4, '3']], 3],
  [[[10, '#rating#5']], 0],
  [
    [
      [4, '#rating#1'],
      [4, '#rating#2'],
      [4, '#rating#0'],
      [4, '#rating#4.5'],
      [4, 'Thanks'],
    ],
    2,
  ],
])('a closed ticket with the history %j shows %d stars', (entries, stars) => {
  const timeline = entries.map(([ticket_id, ticket_subject]) => ({
    ticket_id,
    ticket_subject,
    status_updated_by: '',
    ticket_date: '',
  }));
  expect(draftOf(sampleTicket('ticket', 'outsider', { status_id: 4 }, { timeline }).ticket).rating).toBe(stars);
});
