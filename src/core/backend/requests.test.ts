import { SetGlobalConstants } from '@/core/session/session';
import { toast } from '@/platform/feedback';
import { get, post } from './legacy/requests';
import { bareList, dropdownList, rowsUnder } from './legacy/responses';
import { GETAPICALL, POSTAPICALL, POSTAPICALL_otp, POSTAPICALL_string } from './requests';

jest.mock('@/platform/feedback', () => ({ toast: jest.fn() }));
jest.mock('@/platform/localStore', () => ({ localStore: { setItem: jest.fn(async () => {}) } }));

const expired = { messages: ['Please try with new Bearer Token - from Trevalo'] };
const wrong = 'Something went wrong!!';
const SignOutF = jest.fn();
const backend = jest.fn();
const answers = (body: unknown) => backend.mockResolvedValue({ text: async () => body });
let logged: jest.SpyInstance;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  logged = jest.spyOn(console, 'log').mockImplementation();
  globalThis.fetch = backend;
  SetGlobalConstants({ GlobalUrl: 'https://t.test/', DBName: 'db', OAuth: 'CL', ApiTokenValue: 'secret', SignOutF });
});
afterEach(() => {
  jest.runOnlyPendingTimers();
  jest.useRealTimers();
});

const ok = { api_status_id: 200, status_message: 'Fine', data: [] };
const outcomes: [what: string, call: () => Promise<unknown>, body: string, StatusId: number, StatusMessage: string][] =
  [
    ['success', () => post('x'), JSON.stringify(ok), 200, 'Fine'],
    ['an error with its reasons', () => post('x'), '{"api_status_id":500,"messages":["a","b"]}', 400, 'a,b'],
    ['a status that is a text', () => post('x'), '{"api_status_id":"200","messages":["a"]}', 400, 'a'],
    ['an error without reasons', () => post('x'), '{"api_status_id":500}', 400, wrong],
    ['an error with an empty reason', () => post('x'), '{"api_status_id":500,"messages":[""]}', 400, wrong],
    ['a bare list', () => get('x'), '[{"status_id":1}]', 400, wrong],
    ['an empty record', () => get('x'), '{}', 400, wrong],
    ['JSON within a text', () => POSTAPICALL_string('x', '{}'), JSON.stringify(JSON.stringify(ok)), 200, 'Fine'],
    ['plain JSON where a text is due', () => POSTAPICALL_string('x', '{}'), JSON.stringify(ok), 400, wrong],
    ['an accepted code', () => POSTAPICALL_otp('x', '{}'), 'true', 200, 'Success'],
    ['a refused code', () => POSTAPICALL_otp('x', '{}'), 'false', 400, wrong],
    ['a code answered by a record', () => POSTAPICALL_otp('x', '{}'), JSON.stringify(ok), 400, wrong],
  ];
test.each(outcomes)('%s', async (_what, call, body, StatusId, StatusMessage) => {
  answers(body);
  expect(await call()).toMatchObject({ StatusId, StatusMessage });
});

test('what fails on the way is told in words for people', async () => {
  const poorNetwork = 'Poor network... please try again!!';
  const failure = { StatusId: 400, StatusMessage: poorNetwork, Response: { messages: [poorNetwork] } };
  backend.mockRejectedValue(new TypeError('Network request failed'));
  expect(await get('x')).toEqual(failure);
  answers('<html>');
  expect(await get('x')).toEqual(failure);
});

test('an answer that stalls half-way times out', async () => {
  backend.mockResolvedValue({ text: () => new Promise(() => {}) });
  const result = get('x');
  await jest.advanceTimersByTimeAsync(60_000);
  const StatusMessage = 'Poor network... please try again!!';
  expect(await result).toEqual({ StatusId: 511, StatusMessage, Response: { messages: [''] } });
  expect(toast).toHaveBeenCalledWith(StatusMessage, { long: true });
});

test('without a tenant only the question for the tenant is sent', async () => {
  SetGlobalConstants({ DBName: '' });
  expect(await post('x')).toMatchObject({ StatusId: 400, StatusMessage: wrong });
  expect(backend).not.toHaveBeenCalled();
  answers(JSON.stringify(ok));
  expect(await post('UserLoginDBName')).toMatchObject({ StatusId: 200 });
  SetGlobalConstants({ OAuth: 'IL' });
  expect(await post('x')).toMatchObject({ StatusId: 200 });
});

test.each([
  ['', 'https://t.test/x/'],
  ['98/1', 'https://t.test/x/98/1'],
  ['a b?c#d', 'https://t.test/x/a%20b%3Fc%23d'],
  ['../admin', undefined],
])('the parameter "%s" stays below its operation', async (parameter, address) => {
  answers('[]');
  await GETAPICALL('x', parameter);
  expect(backend.mock.calls[0]?.[0]).toBe(address);
});

test('sessions that expire together end in one sign-out, a later one in another', async () => {
  answers(JSON.stringify(expired));
  await Promise.all([get('a'), post('b'), get('c')]);
  await jest.advanceTimersByTimeAsync(1900);
  expect(SignOutF).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(600);
  await get('d');
  await jest.advanceTimersByTimeAsync(0);
  expect(SignOutF).toHaveBeenCalledTimes(2);
});

test('neither an enveloped marker nor an answer to an earlier token signs out', async () => {
  answers(JSON.stringify({ api_status_id: 400, ...expired }));
  await get('a');
  answers(JSON.stringify(expired));
  const late = get('b');
  SetGlobalConstants({ ApiTokenValue: 'newer' });
  await late;
  await jest.advanceTimersByTimeAsync(0);
  expect(SignOutF).not.toHaveBeenCalled();
});

test('the log shows bodies, but no token, password or code', async () => {
  answers(JSON.stringify(ok));
  await POSTAPICALL('list', '{"visible":1}');
  await POSTAPICALL('UserLogin', '{"password":"secret"}');
  await POSTAPICALL_otp('check_otp', '{"otp":"secret"}');
  const text = logged.mock.calls.flat().join('\n');
  expect(text).toContain('BODYDATA : {"visible":1}');
  expect(text).not.toContain('secret');
});

test('readers find rows wherever an operation keeps them', async () => {
  answers(JSON.stringify({ ...ok, alerts: [1, 2], total: 45, list_model: [3] }));
  const result = await get('x');
  expect(rowsUnder('alerts', 'total')(result)).toEqual({ rows: [1, 2], total: 45 });
  expect(rowsUnder('nothing')(result)).toEqual({ rows: [], total: 0 });
  expect(dropdownList(result)).toEqual([3]);
  answers('[4]');
  expect(bareList(await get('x'))).toEqual([4]);
  answers('{"api_status_id":500,"messages":["no"]}');
  const refused = await get('x');
  expect([rowsUnder()(refused), bareList(refused), dropdownList(refused)]).toEqual([{ message: 'no' }, [], []]);
});
