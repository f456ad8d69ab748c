/*
 * Tests how modules are joined into one router and how each tenant copy gets its data. The routing
 * tests build small modules in place, and requests are made for real tenants opened by app key.
 */
import { type DemoModule, joinModules, moduleData } from './module';
import { BackendRequest } from './request';
import { openTenant, type Tenant } from './tenants';

const requestOf = (appKey: string, parameter = '', body = {}) =>
  new BackendRequest(openTenant(appKey) as Tenant, undefined, parameter, body);

/**
 * Joining never runs an operation, so its result is irrelevant.
 */
const run = () => ({});

test.each<[string, DemoModule, DemoModule]>([
  ['an operation', { operations: [{ save: run }] }, { publicOperations: { save: run } }],
  ['a list kind', { masterLists: { 7: run } }, { masterLists: { 7: run } }],
  ['a voucher type', { byVoucherType: { 7: { save: run } } }, { byVoucherType: { 7: { save: run } } }],
  ['a shared operation, whole and in part', { byVoucherType: { 7: { save: run } } }, { operations: [{ save: run }] }],
])('two modules cannot both claim %s', (_, one, other) => {
  // Both orders are tried because different checks catch them: a whole operation blocks later
  // kinds through its "" entry, while existing kinds block a later whole operation by their
  // number.
  expect(() => joinModules([one, other])).toThrow('Duplicate operation');
  expect(() => joinModules([other, one])).toThrow('Duplicate operation');
});

// "8/1" has no `voucher_type` in its body, so the type comes from the first path parameter. No
// module serves type 9, which yields the description of the missing route.
test.each([
  ['voucher_list_data', '', { master_type: 1, voucher_type: 7 }, 'documents'],
  ['voucher_list_data', '', { master_type: 2, voucher_type: 7 }, 'masters'],
  ['statuses', '', { voucher_type: 7 }, 'seven'],
  ['statuses', '8/1', {}, 'eight'],
  ['statuses', '9', {}, '"statuses" for voucher type 9'],
])('%s/%s with %j is routed to %s', (name, parameter, body, expected) => {
  const request = requestOf('demo-bpm', parameter, body);
  const route = joinModules([
    { documentLists: { 7: () => 'documents' }, byVoucherType: { 7: { statuses: () => 'seven' } } },
    { masterLists: { 7: () => 'masters' }, byVoucherType: { 8: { statuses: () => 'eight' } } },
  ])(name, request);
  expect('missing' in route ? route.missing : route.run(request)).toBe(expected);
});

test('each tenant copy gets its own, equal data, created on first use', () => {
  const create = jest.fn((random) => ({ guid: random.guid() }));
  const dataOf = moduleData(1, create);
  const [one, other] = [requestOf('demo-bpm-one'), requestOf('demo-bpm-other')];
  // This must come before the first `dataOf` call, which creates the data.
  expect(create).not.toHaveBeenCalled();
  expect(dataOf(one)).toBe(dataOf(one));
  expect(dataOf(other)).not.toBe(dataOf(one));
  // Both copies start from the same seed, so their generated guids match although the objects
  // differ.
  expect(dataOf(other)).toEqual(dataOf(one));
});
