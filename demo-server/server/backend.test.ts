/*
 * Tests the demo server from outside, over HTTP and web sockets. One server runs for all the
 * tests, so those that sign in use an app key of their own, which gives them a separate tenant
 * copy with its own sessions and faults. Faults are set through the _fault path and then observed
 * in ordinary replies.
 */
import { once } from 'node:events';
import { WebSocket } from 'ws';
import { startDemo } from './server';

let demo: Awaited<ReturnType<typeof startDemo>>;
beforeAll(async () => {
  // Port 0 lets the system choose a free port, so the tests read the address from the demo object.
  demo = await startDemo({ port: 0 });
});
afterAll(() => demo.close());

const expired = { messages: ['Please try with new Bearer Token - from Trevalo'] };

/** A device bound to a tenant copy, signed in as its manager. */
async function signedIn(appKey: string) {
  // Empty for the login itself. Later requests read the variable when they run and so send the
  // token that the login returned.
  let token = '';
  // The database name follows from the app key, demo-bpm-one giving demo_bpm_one. A test can pass
  // another to be refused.
  const request = async (path: string, body: object = {}, DataBase = appKey.replaceAll('-', '_')) => {
    const response = await fetch(`${demo.url}/t/${appKey}/${path}`, {
      method: 'POST',
      headers: { DataBase, Authorization: `Bearer ${token}` },
      body: JSON.stringify(body),
    });
    return response.json();
  };
  token = (await request('UserdedicatedLogin', { email: 'manager@demo.test', password: 'demo' })).TokenUserKey;
  return { request, fault: (fault: object) => request('_fault', fault) };
}

test('an operation is the same however many slashes surround its name', async () => {
  const { request } = await signedIn('demo-bpm-slashes');
  for (const path of ['get_user_wise_viewinfo', 'get_user_wise_viewinfo/', '/get_user_wise_viewinfo//']) {
    expect(await request(path)).toMatchObject({ api_status_id: 200, name: 'Priya Raman' });
  }
});

test('unknown operations, foreign databases and revoked sessions are refused', async () => {
  const { request, fault } = await signedIn('demo-bpm-refused');
  expect(await request('make_coffee')).toMatchObject({
    api_status_id: 404,
    messages: [expect.stringContaining('make_coffee')],
  });
  expect(await request('get_user_wise_viewinfo', {}, 'demo_bpm')).toMatchObject({ api_status_id: 401 });
  await fault({ kind: 'revoke' });
  // The expected reply is compared exactly: an ended session is reported by its message alone,
  // without an api_status_id.
  expect(await request('get_user_wise_viewinfo')).toEqual(expired);
});

test('a fault applies to its operation, the given number of times, in its own copy', async () => {
  const [one, other] = await Promise.all([signedIn('demo-bpm-one'), signedIn('demo-bpm-other')]);
  await one.fault({ kind: 'refuse', operation: 'get_user_wise_viewinfo', messages: ['No', 'Never'], times: 1 });
  expect(await other.request('get_user_wise_viewinfo')).toMatchObject({ api_status_id: 200 });
  // Another operation neither meets the fault nor uses up its single time, so the next request
  // still fails and the one after it succeeds.
  expect(await one.request('get_user_special_alerts')).toMatchObject({ api_status_id: 200 });
  expect(await one.request('get_user_wise_viewinfo')).toMatchObject({ api_status_id: 500, messages: ['No', 'Never'] });
  expect(await one.request('get_user_wise_viewinfo')).toMatchObject({ api_status_id: 200 });
});

test('"nulls" sends empty values as null and whole numbers as text, also in wrapped JSON', async () => {
  const { request, fault } = await signedIn('demo-bpm-nulls');
  await fault({ kind: 'nulls' });
  expect(await request('get_mobile_brand_dashboard')).toMatchObject({
    api_status_id: 200,
    notifications_count: '45',
  });
  expect(await request('get_user_special_alerts')).toMatchObject({ data: [{ image_url: null }] });
  expect(await request('bring_users_for_ticket_by_search', { search_text: 'nobody' })).toMatchObject({ Data: null });
  // No status has the id 99, so the list of next statuses is empty and arrives as null.
  expect(await request('BringStatusByCurrentStatusId', { voucher_type: 28, item_row_id: 99 })).toBeNull();
  // This operation returns JSON as text inside JSON, so it is parsed a second time. The fault must
  // reach the inner values too.
  const wrapped = JSON.parse(await request('bring_mobile_visual_data_Info'));
  expect(wrapped).toMatchObject({ api_status_id: 200, notification_count: '45' });
});

test('"lost" applies the operation, then drops the connection', async () => {
  const { request, fault } = await signedIn('demo-bpm-lost');
  await fault({ kind: 'lost', times: 1 });
  await expect(request('mark_user_notification', { row_id: 1, notification_type: 1 })).rejects.toThrow();
  // The count is 44 instead of 45, which shows that the notification was marked although no reply
  // arrived.
  expect(await request('get_mobile_brand_dashboard')).toMatchObject({ notifications_count: 44 });
});

// Every plain object inherits these names, so a simple property lookup would find something under
// them. The 404 also shows that a missing operation is reported before the session is checked.
test.each(['constructor', 'toString', '__proto__'])('"%s" is not an operation', async (name) => {
  const response = await fetch(`${demo.url}/t/demo-bpm/${name}`, { headers: { DataBase: 'demo_bpm' } });
  expect(await response.json()).toEqual({ api_status_id: 404, messages: [expect.stringContaining(name)] });
});

test.each([
  ['no JSON', '{oops'],
  ['a request without a body', '{"t":"d","d":{}}'],
  ['invalid UTF-8', Buffer.from([0xff, 0xfe])],
])('a web-socket frame with %s closes only its own connection', async (_, frame) => {
  const socket = new WebSocket(`ws://127.0.0.1:${demo.port}/.ws`);
  await once(socket, 'open');
  // Sent as a text frame even when the data is a buffer, since only text frames must be valid
  // UTF-8.
  socket.send(frame, { binary: false });
  await once(socket, 'close');
  // An HTTP reply after the socket has closed shows that the server is still running.
  expect((await fetch(`${demo.url}/guid/api/generate/v1`)).ok).toBe(true);
});
