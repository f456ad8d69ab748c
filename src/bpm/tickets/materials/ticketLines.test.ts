import { blankDraft } from './materialDraft';
import { addBody, editBody, isReceivable, notesWithComment, ticketMaterialItem } from './ticketLines';

const user = { UserId: 7, UserName: 'Asha' };
const json = JSON.stringify;

test.each([
  [
    '{"comments":[{"id":3,"name":"Ravi","comment":"Ties"}],"notes":"Ties","other":1}',
    '{"notes":"Ties","comments":[{"id":3,"name":"Ravi","comment":"Ties"},{"id":7,"name":"Asha","comment":"OK"}]}',
  ],
  ...['not JSON', '{}', 'null', '[1]', null].map((notes) => [
    notes,
    '{"notes":"","comments":[{"id":7,"name":"Asha","comment":"OK"}]}',
  ]),
])('a decision on a line with the notes %s appends its comment once, also on a retry', (notes, expected) => {
  const line = ticketMaterialItem({ notes });
  expect([notesWithComment(line, 'OK', user), notesWithComment(line, 'OK', user)]).toEqual([expected, expected]);
});

test('a request in free text waits for approval', () => {
  expect(json(addBody('g', { ...blankDraft('new'), details: ' Ties ', required: '4' }, user))).toBe(
    json({
      required_quantity: '4',
      available_quantity: '0',
      ticket_guid: 'g',
      uom_row_id: '0',
      description: '',
      category: '',
      sku_row_id: 0,
      notes: '{"notes":"Ties","comments":[{"id":7,"name":"Asha","comment":"Ties"}]}',
      status_id: 2,
    }),
  );
});

test('an edit sends all seven quantities as text', () => {
  const line = ticketMaterialItem({
    row_id: 9,
    uom_id: 2,
    available_quantity: 1,
    required_quantity: 2.5,
    issued_quantity: 3,
    received_quantity: 4,
    consumed_quantity: 1,
    extra_quantity: 6,
    returned_quantity: 7,
  });
  expect(json(editBody('g', line, { consumed: '5' }))).toBe(
    '{"row_id":9,"required_quantity":"2.5","available_quantity":"1","returned_quantity":"7","extra_quantity":"6",' +
      '"consumed_quantity":"5","ticket_guid":"g","remove_item":false,"issued_quantity":"3","received_quantity":"4",' +
      '"uom_row_id":2}',
  );
});

test.each([
  ['5', '5', true],
  ['3.', '5', true],
  ['35', '5', false],
  ['', '5', false],
  ['0', '', false],
])('"%s" received of "%s" issued is accepted: %s', (text, issued, expected) => {
  expect(isReceivable(text, { issued })).toBe(expected);
});
