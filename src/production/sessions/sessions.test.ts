import { resourceSessionBody } from './mapping';
import { formOf, processSessionBody } from './processSession';
import { materialKey, style } from './variants';

const date = new Date('2031-02-05T03:30:00Z');

/** Compares as JSON, because the backend depends on the order of the fields. */
const expectBody = (body: unknown, expected: object) =>
  expect(JSON.stringify(body, null, 1)).toBe(JSON.stringify(expected, null, 1));

describe('a process session', () => {
  const context = { proOrderGuid: 'order', proRoutingProcessCode: 'Cutting', proRoutingProcessId: 7 };
  const panels = { common_name: 'Panels', uom: null, inward_quantity: 0, raw_in_out_type: 2 };
  const fabric = { common_name: 'Fabric', uom: 'm', inward_quantity: 2.5, raw_in_out_type: 1, bom_id: '9' };
  const otherStyle = { code: 'B', variant_data: [{ rawmtrl_data: [fabric] }] };
  const styles = [{ code: 'A', variant_data: [{ row_id: 4, rawmtrl_data: [panels, fabric] }] }, otherStyle].map(style);

  const sentStyles = (variant: object) => [
    {
      code: 'A',
      variant_data: [
        { row_id: 0, common_name: 'Please Select', rawmtrl_data: [], rawIn: [], rawOut: [] },
        { row_id: 4, ...variant },
      ],
    },
    otherStyle,
  ];
  const common = { session_type: 1, voucher_type: 31, guid_id: 'order', row_id: 7 };

  test.each([
    [0, 0, 'Start Date'],
    [0, 42, 'Start Date'],
    [3, 0, 'Start Date'],
    [3, 42, 'End Date'],
    [1, 0, undefined],
    [1, 42, undefined],
  ])('with status %i and session %i has the date field %s', (status_id, session_id, label) => {
    expect(formOf({ status_id, session_id })?.fields.find(({ name }) => name === 'date')?.label).toBe(label);
  });

  test('starts with the inputs only, and with defaults for untouched fields', () => {
    const rawIn = [{ ...fabric, inward_quantity: '2.5' }];
    expectBody(processSessionBody(context, { status_id: 0, session_id: 0, styles }, {}), {
      style_data: sentStyles({ rawmtrl_data: rawIn, rawIn, rawOut: [{ ...panels, inward_quantity: '' }] }),
      ...common,
      is_started: true,
      session_start_by_id: 0,
      start_date: '',
      notes: '',
      bundle_no_in: '',
      reference_no: '',
      target_session_qty: 0,
    });
  });

  test('ends with the inputs, then the outputs, and without the session quantity', () => {
    const materials = { [materialKey(1, 'rawIn', 0)]: '', [materialKey(1, 'rawOut', 0)]: '38' };
    const person = { row_id: 5, value: 'Neha' };
    const entries = { person, date, comments: 'Torn', batch: '12', quantity: '40', completed: '38', materials };
    const [rawIn, rawOut] = [[{ ...fabric, inward_quantity: '' }], [{ ...panels, inward_quantity: '38' }]];
    expectBody(processSessionBody(context, { status_id: 3, session_id: 42, styles }, entries), {
      style_data: sentStyles({ rawmtrl_data: [...rawIn, ...rawOut], rawIn, rawOut }),
      ...common,
      session_id: 42,
      is_ended: true,
      session_end_by_id: 5,
      end_date: '2031-02-05T03:30:00.000Z',
      end_notes: 'Torn',
      bundle_no_out: '12',
      completed_session_qty: '38',
    });
  });

  test('has nothing to submit without a form or without style data', () => {
    expect(processSessionBody(context, { status_id: 1, session_id: 0, styles }, {})).toBeUndefined();
    expect(processSessionBody(context, { status_id: 0, session_id: 0, styles: [] }, {})).toBeUndefined();
  });
});

test.each([
  ['', { date, start: '8', end: '6' }, { from_date: '2031-02-05T03:30:00.000Z', capacity_assigned_order: '8' }],
  ['running', { start: '8' }, { end_date: '', capacity_used: 0 }],
])('a worker or machine with the session "%s" sends only its own form', (running_session_guid, entries, sent) => {
  expectBody(resourceSessionBody('order', { row_id: 3, running_session_guid }, entries), {
    voucher_type: 31,
    guid_id: 'order',
    row_id: 3,
    ...sent,
  });
});
