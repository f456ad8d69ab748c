import { startDemo } from './server';

let demo: Awaited<ReturnType<typeof startDemo>>;
beforeAll(async () => {
  demo = await startDemo({ port: 0 });
});
afterAll(() => demo.close());

const expired = { messages: ['Please try with new Bearer Token - from Trevalo'] };

/** A device bound to a tenant copy, signed in as its manager. */
async function signedIn(appKey: string) {
  let token = '';
  const request = async (path: string, body: object = {}, DataBase = appKey.replaceAll('-', '_')) => {
    const answer = await fetch(`${demo.url}/t/${appKey}/${path}`, {
      method: 'POST',
      headers: { DataBase, Authorization: `Bearer ${token}` },
      body: JSON.stringify(body),
    });
    return answer.json();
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
  expect(await request('get_user_wise_viewinfo')).toEqual(expired);
});

test('a fault holds for its operation, as often as it was asked for, in its own copy', async () => {
  const [one, other] = await Promise.all([signedIn('demo-bpm-one'), signedIn('demo-bpm-other')]);
  await one.fault({ kind: 'refuse', operation: 'get_user_wise_viewinfo', messages: ['No', 'Never'], times: 1 });
  expect(await other.request('get_user_wise_viewinfo')).toMatchObject({ api_status_id: 200 });
  expect(await one.request('get_user_special_alerts')).toMatchObject({ api_status_id: 200 });
  expect(await one.request('get_user_wise_viewinfo')).toMatchObject({ api_status_id: 500, messages: ['No', 'Never'] });
  expect(await one.request('get_user_wise_viewinfo')).toMatchObject({ api_status_id: 200 });
});
