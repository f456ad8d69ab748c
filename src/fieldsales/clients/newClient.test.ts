import { assignmentBody, emptyClient, missingFields, type NewClient } from './newClient';

const filled: NewClient = { ...emptyClient, code: 'D9', postalCode: '411014' };
const distributor = { id: 505, name: 'Deccan' };

test.each<[Partial<NewClient>, string[]]>([
  [{}, []],
  [{ code: '  ', postalCode: '' }, ['code', 'postalCode']],
  [{ typeId: 1 }, []],
  [{ typeId: 2 }, ['distributor']],
  [{ typeId: 2, distributor }, []],
])('a client with %j misses %j', (changes, missing) => {
  const fields = Object.entries(missingFields({ ...filled, ...changes }));
  expect(fields.filter(([, isMissing]) => isMissing).map(([field]) => field)).toEqual(missing);
});

test.each([
  [2, 505],
  [1, 0],
  [undefined, 0],
])('type %s is assigned to %d', (typeId, id) => {
  expect(assignmentBody({ ...filled, typeId, distributor }, 'guid').update_row_id).toBe(id);
});
