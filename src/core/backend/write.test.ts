import { act, renderHook } from '@testing-library/react-native';
import { useTapsHeld } from '@/core/focus/tapHold';
import { endSessionWork } from '@/core/session/lifetime';
import { SetGlobalConstants } from '@/core/session/session';
import { emptyUser } from '@/core/session/user';
import * as s from '@/core/values/shape';
import { confirm, toast } from '@/platform/feedback';
import { useChanges } from './changes';
import { anyResponse, envelope } from './responses';
import { perform, unknownOutcomeMessage, write } from './write';

jest.mock('@/platform/feedback', () => ({ toast: jest.fn(), confirm: jest.fn(), tell: jest.fn() }));

const backend = jest.fn();
const respond = (text: string, status = 200) => backend.mockResolvedValue({ status, text: async () => text });
const toasts = () => jest.mocked(toast).mock.calls.map(([text]) => text);
const ok = '{"api_status_id":200,"id":"5"}';
const refusal = '{"api_status_id":400,"messages":["Out of stock"]}';

beforeEach(() => {
  jest.useFakeTimers();
  for (const mock of [backend, toast, confirm]) jest.mocked(mock).mockReset();
  globalThis.fetch = backend;
  // Unknown outcomes are remembered per tenant, so each test has its own.
  SetGlobalConstants({ GlobalUrl: 'https://t.test/', DBName: expect.getState().currentTestName });
});

test.each([
  [ok, 200, 'done'],
  ['true', 200, 'unknown'],
  ['null', 200, 'unknown'],
  ['{"error":"Bin is locked"}', 200, 'unknown'],
  ['{"status":"fail","messages":["Task expired"]}', 200, 'unknown'],
  ['{"api_status_id":"200"}', 200, 'unknown'],
  [refusal, 200, 'refused'],
  ['false', 200, 'refused'],
  ['{"messages":["Out of stock"],"id":0}', 200, 'refused'],
  ['{"Message":"Bad request"}', 400, 'refused'],
  ['{"Message":"An error has occurred"}', 500, 'unknown'],
  ['<h1>Bad gateway</h1>', 502, 'unknown'],
])('%s with HTTP %i is %s', async (text, status, outcome) => {
  const onChange = jest.fn();
  renderHook(() => useChanges(onChange));
  respond(text, status);
  expect(await write('save', {})).toMatchObject({ outcome });
  expect(onChange).toHaveBeenCalledTimes(outcome === 'refused' ? 0 : 1);
  expect(toasts()).toEqual(outcome === 'unknown' ? [unknownOutcomeMessage] : []);
});

test("a timer's write reloads no screen", async () => {
  const onChange = jest.fn();
  renderHook(() => useChanges(onChange));
  respond(ok);
  await write('track', {}, { repeatable: true, silent: true });
  expect(onChange).not.toHaveBeenCalled();
});

test('a time-out is unknown, and the user is not told to try again', async () => {
  backend.mockReturnValue(new Promise(() => {}));
  const result = write('save', {});
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await result).toEqual({ outcome: 'unknown' });
  expect(toasts()).toEqual([unknownOutcomeMessage]);
});

test('a caller that needs the response gets it shaped, or an unknown outcome', async () => {
  const read = envelope({ id: s.number });
  respond(ok);
  expect(await write('save', {}, { read })).toMatchObject({ outcome: 'done', data: { id: 5 } });
  respond('true');
  expect(await write('save', {}, { read })).toEqual({ outcome: 'unknown' });
});

test('an operation whose response nobody relies on is done unless it is refused', async () => {
  const outcomes = [];
  for (const text of ['true', '{"id":5}', ok, refusal, '<html>']) {
    respond(text);
    outcomes.push((await write('save', {}, { read: anyResponse })).outcome);
  }
  expect(outcomes).toEqual(['done', 'done', 'done', 'refused', 'unknown']);
});

test.each([
  ['identical writes are joined', [1, 1], {}, [1]],
  ['different ones are sent side by side', [1, 2], {}, [1, 2]],
  ['those about the same thing take turns', [1, 1, 2], { identity: 'task 7' }, [1], [1, 2]],
  ['the latest value goes out last', [5, 6, 5], { sets: 'line 7' }, [5], [5, 6, 5]],
  ['repeatable writes are never joined', [1, 1], { repeatable: true }, [1, 1]],
])('%s', async (_what, ids, options, atOnce, inAll = atOnce) => {
  respond(ok);
  const sent = () => backend.mock.calls.map(([, { body }]) => JSON.parse(body).id);
  const writes = ids.map((id) => write('save', { id }, options));
  expect(sent()).toEqual(atOnce);
  expect(await Promise.all(writes)).toMatchObject(ids.map(() => ({ outcome: 'done' })));
  expect(sent()).toEqual(inAll);
});

test('a line that is changed and removed at once ends removed', async () => {
  respond(ok);
  const change = write('change', { id: 7, quantity: 5 }, { sets: 7 });
  const removal = write('remove', { id: 7 }, { sets: 7 });
  expect(backend).toHaveBeenCalledTimes(1);
  await Promise.all([change, removal]);
  expect(backend).toHaveBeenLastCalledWith('https://t.test/remove', expect.anything());
});

test.each([
  ['another body', {}, 0],
  ['another body of the same thing', { identity: 'task 7' }, 1],
  ['another value of the same thing', { sets: 'line 7' }, 0],
])('after an unknown outcome, %s', async (_what, options, questions) => {
  jest.mocked(confirm).mockResolvedValue(true);
  backend.mockRejectedValueOnce(new TypeError('Network request failed'));
  const first = write('save', { quantity: 5 }, options);
  respond(ok);
  await Promise.all([first, write('save', { quantity: 6 }, options)]);
  expect(confirm).toHaveBeenCalledTimes(questions);
  await write('save', { quantity: 5 }, { sets: 'line 7' });
  expect(confirm).toHaveBeenCalledTimes(questions);
});

test('after an unknown outcome the same write needs a confirmation, until it is done', async () => {
  backend.mockRejectedValue(new TypeError('Network request failed'));
  await write('save', {});
  jest.mocked(confirm).mockResolvedValueOnce(false).mockResolvedValue(true);
  expect(await write('save', {})).toEqual({ outcome: 'unknown', isDeclined: true });
  expect(backend).toHaveBeenCalledTimes(1);

  for (const response of [refusal, ok, ok]) {
    respond(response);
    await write('save', {});
  }
  expect(backend).toHaveBeenCalledTimes(4);
  expect(confirm).toHaveBeenCalledTimes(3);
});

test('a write that never left the device is told as that alone, and the next try goes out unasked', async () => {
  const onChange = jest.fn();
  renderHook(() => useChanges(onChange));
  const save = (action?: Parameters<typeof perform>[2]) => perform('save', {}, action);
  backend.mockRejectedValue(
    new Error('fetch failed: java.io.IOException: Request not sent: java.net.ConnectException'),
  );
  const message = 'No connection. Nothing was sent.';
  expect(await save()).toMatchObject({ outcome: 'refused', message, response: { messages: [message] } });
  await save({ failed: 'Not saved' });
  await save({ failed: (reason) => `${reason}Not saved` });
  expect(toasts()).toEqual([message, message, message]);
  expect(onChange).not.toHaveBeenCalled();

  respond(ok);
  expect(await save()).toMatchObject({ outcome: 'done' });
  expect(confirm).not.toHaveBeenCalled();
});

test('a removal that may have been done is not sent again', async () => {
  backend.mockRejectedValue(new TypeError('Network request failed'));
  void write('remove', 7);
  await jest.advanceTimersByTimeAsync(5000);
  expect(backend).toHaveBeenCalledTimes(1);
});

test('writes that are repeated together share one confirmation', async () => {
  const sendAll = () => Promise.all([1, 2, 3].map((id) => write('save', { id })));
  backend.mockRejectedValue(new TypeError('Network request failed'));
  await sendAll();
  jest.mocked(confirm).mockResolvedValue(true);
  respond(ok);
  expect(await sendAll()).toMatchObject(Array(3).fill({ outcome: 'done' }));
  expect(confirm).toHaveBeenCalledTimes(1);
});

test('a question that nobody can answer any more holds up no later session', async () => {
  backend.mockRejectedValue(new TypeError('Network request failed'));
  await write('save', {});
  jest.mocked(confirm).mockReturnValueOnce(new Promise(() => {}));
  void write('save', {});
  await jest.advanceTimersByTimeAsync(0);
  endSessionWork();
  jest.mocked(confirm).mockResolvedValue(true);
  respond(ok);
  expect(await write('save', {})).toMatchObject({ outcome: 'done' });
});

test('a write that waits when its user leaves is never sent, and the next user is asked nothing', async () => {
  let loseFirst = () => {};
  backend.mockReturnValueOnce(
    new Promise((_resolve, reject) => {
      loseFirst = () => reject(new TypeError('Network request failed'));
    }),
  );
  const answer = (id: number) => write('save', { id }, { identity: 'task 7' });
  const settled = jest.fn();
  void Promise.race([answer(1), answer(2)]).then(settled);
  SetGlobalConstants({ ApiTokenValue: 'ben', UserData: { ...emptyUser(), UserId: 2 } });
  loseFirst();
  await jest.advanceTimersByTimeAsync(0);
  expect(backend).toHaveBeenCalledTimes(1);

  respond(ok);
  expect(await answer(1)).toMatchObject({ outcome: 'done' });
  for (const mock of [confirm, toast, settled]) expect(mock).not.toHaveBeenCalled();
});

test('a finished write holds taps for a moment, unless it is repeatable', async () => {
  const { result: isHeld } = renderHook(useTapsHeld);
  respond(ok);
  await act(() => write('scan', {}, { repeatable: true }));
  expect(isHeld.current).toBe(false);
  await act(() => write('save', {}));
  expect(isHeld.current).toBe(true);
  await act(() => jest.advanceTimersByTimeAsync(300));
  expect(isHeld.current).toBe(false);
});

test.each([
  [ok, 'Saved'],
  [refusal, 'Not saved\nOut of stock'],
  ['false', 'Not saved'],
  ['<html>', unknownOutcomeMessage],
])('perform reports %s as %j, once for a double tap', async (response, text) => {
  respond(response);
  const tap = () => perform('save', {}, { done: 'Saved', failed: 'Not saved' });
  await Promise.all([tap(), tap()]);
  expect(toasts()).toEqual([text]);
});

test('perform sends only after "Yes", and an id goes out as a GET', async () => {
  respond(ok);
  jest.mocked(confirm).mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  const remove = () => perform('remove', 7, { confirm: { title: 'Remove?', message: 'Item 7' } });
  expect([await remove(), await remove()]).toMatchObject([{ outcome: 'cancelled' }, { outcome: 'done' }]);
  expect(backend.mock.calls).toMatchObject([['https://t.test/remove/7', { method: 'GET' }]]);
});
