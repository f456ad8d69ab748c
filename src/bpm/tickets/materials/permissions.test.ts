import { namesOf, type Role, sampleTicket } from '../details/sampleTicket';
import { materialPermissions } from './permissions';

type View = 'ticket' | 'stationary';

function permissionsOf(view: View, role: Role, status_id: number) {
  const { ticket, roles } = sampleTicket(view, role, { status_id, status_on_raised: 2 });
  return materialPermissions(ticket, roles);
}

/** Each control with the line statuses that show it. */
test.each<[View, Role, status: number, add: boolean, Record<string, string>]>([
  ['ticket', 'assignee', 24, true, { edit: '02', remove: '01234' }],
  ['ticket', 'assignee', 18, false, {}],
  ['ticket', 'assignee', 10, false, { edit: '5' }],
  ['ticket', 'outsider', 18, true, { replace: '2', remove: '01234', approve: '1234' }],
  ['ticket', 'outsider', 24, false, { approve: '1234' }],
  ['ticket', 'requester', 37, false, { edit: '4' }],
  ['ticket', 'requester', 2, false, {}],
  ['ticket', 'nobody', 18, false, {}],
  ['stationary', 'requester', 2, false, { edit: '012345' }],
  ['stationary', 'requester', 32, false, {}],
  ['stationary', 'requester', 34, false, { edit: '012345' }],
  ['stationary', 'assignee', 2, true, { remove: '01234' }],
  ['stationary', 'assignee', 24, true, { edit: '02', remove: '01234' }],
  ['stationary', 'assignee', 32, true, { edit: '01345', replace: '2', remove: '01234' }],
  ['stationary', 'outsider', 18, false, { approve: '1234' }],
])('%s, %s in status %d: may add %s, and has %j', (view, role, status, add, expected) => {
  const permissions = permissionsOf(view, role, status);
  const shown: Record<string, string> = {};
  for (const line of [0, 1, 2, 3, 4, 5]) {
    const [normal, removing] = [permissions.controls(line, false), permissions.controls(line, true)];
    expect(namesOf(normal)).not.toMatch(/remove|approve/);
    expect(namesOf(removing)).not.toMatch(/edit|replace/);
    for (const name of `${namesOf(normal)} ${namesOf(removing)}`.match(/\w+/g) ?? []) {
      shown[name] = `${shown[name] ?? ''}${line}`;
    }
  }
  expect({ add: permissions.add, ...shown }).toEqual({ add, ...expected });
});

/** Editable fields are in capitals. */
test.each<[View, Role, status: number, line: number, string]>([
  ['ticket', 'assignee', 24, 0, 'AVAILABLE REQUIRED issued received consumed'],
  ['ticket', 'assignee', 24, 2, 'REQUIRED'],
  ['ticket', 'outsider', 18, 0, 'available required ISSUED received consumed'],
  ['ticket', 'requester', 37, 4, 'available required issued RECEIVED consumed'],
  ['ticket', 'assignee', 10, 5, 'available required issued received CONSUMED'],
  ['stationary', 'assignee', 24, 0, 'required issued received'],
  ['stationary', 'assignee', 32, 0, 'required ISSUED received'],
  ['stationary', 'requester', 34, 4, 'required issued RECEIVED'],
  ['stationary', 'requester', 2, 0, 'required issued received'],
])('%s, %s in status %d edits a line in status %d with "%s"', (view, role, status, line, expected) => {
  const fields = permissionsOf(view, role, status).quantities(line);
  expect(fields.map(({ name, editable }) => (editable ? name.toUpperCase() : name)).join(' ')).toBe(expected);
});
