import * as s from '@/core/values/shape';
import type { Reader } from './requests';
import { anyRecord, asPage, bareList, dropdown, envelope, listUnder, pageOf } from './responses';
import { type APICallResult, dataOr, failure, success } from './result';

const row = { id: s.number };
const wrong = 'Something went wrong!!';
const bare = (body: unknown) => failure('unrecognised', wrong, body);
const refused = failure('refused', 'No', { api_status_id: 400, id: 1 });

test.each<[string, Reader<APICallResult>, APICallResult, unknown]>([
  ['envelope converts', envelope(row), success({ id: '1' }), { id: 1 }],
  ['envelope needs the envelope', envelope(row), bare({ id: 1 }), 'failed'],
  ['anyRecord takes an envelope', anyRecord(row), success({ id: '1' }), { id: 1 }],
  ['anyRecord takes a bare record', anyRecord(row), bare({ id: '1' }), { id: 1 }],
  ['anyRecord takes no bare true', anyRecord(row), bare(true), 'failed'],
  ['anyRecord takes no refusal', anyRecord(row), refused, 'failed'],
  ['bareList converts', bareList(row), bare([{ id: '1' }, null]), [{ id: 1 }]],
  ['bareList reads null as empty', bareList(row), bare(null), []],
  ['bareList takes no envelope', bareList(row), success({}), 'failed'],
  ['bareList takes no lost response', bareList(row), failure('lost'), 'failed'],
  ['listUnder reads null as empty', listUnder('data', row), success({ data: null }), []],
  ['listUnder takes no text', listUnder('data', row), success({ data: 'error' }), 'failed'],
  ['dropdown finds its list', dropdown(row), success({ list_model: [{ id: '1' }] }), [{ id: 1 }]],
])('%s', (_what, read, result, expected) => {
  expect(dataOr(read(result), 'failed')).toEqual(expected);
});

test.each([
  [success({ Data: [{ id: 1 }], Total: '36' }), { rows: [{ id: 1 }], total: 36 }],
  [success({ Data: [{ id: 1 }], Total: 0 }), { rows: [{ id: 1 }], total: undefined }],
  [success({ Data: {} }), { failed: 'unrecognised', reason: wrong }],
  [refused, { failed: 'refused', reason: 'No' }],
])('pageOf reads %j', (result, page) => {
  expect(pageOf(row, 'Data', 'Total')(result)).toEqual(page);
});

test('a whole list is one complete page', () => {
  expect([asPage(success([7, 8])), asPage(refused)]).toEqual([
    { rows: [7, 8], total: 2 },
    { failed: 'refused', reason: 'No' },
  ]);
});
