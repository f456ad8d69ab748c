/*
 * Runs agent sessions against a fake `fetch` and a frozen clock, so that the signed token request,
 * the reuse of tokens and the query itself can be checked without a network. The fake records each
 * request and answers by address: the token service hands out numbered tokens, and other addresses
 * get an agent reply whose status a test can change. The agent module's token cache outlives a
 * test, so the two tests that sign use different account emails.
 */
import { generateKeyPairSync, verify } from 'node:crypto';
import { configureAgent } from './agent';

const { publicKey, privateKey } = generateKeyPairSync('rsa', {
  modulusLength: 2048,
  publicKeyEncoding: { type: 'spki', format: 'pem' },
  privateKeyEncoding: { type: 'pkcs8', format: 'pem' },
});
const tokenService = 'https://oauth2.googleapis.com/token';

let requests: { url: string; headers: Record<string, string>; body: string }[];
let agentStatus: number;
const tokenRequests = () => requests.filter(({ url }) => url === tokenService);

beforeEach(() => {
  jest.useFakeTimers({ now: 1_800_000_000_000 });
  requests = [];
  agentStatus = 200;
  globalThis.fetch = jest.fn(async (url, request) => {
    requests.push({ url, ...request });
    // The request is already recorded when the token is numbered, so the first one is `token-1`.
    return url === tokenService
      ? new Response(JSON.stringify({ access_token: `token-${tokenRequests().length}`, expires_in: 3600 }))
      : new Response('{"queryResult":{"fulfillmentText":"Hi"}}', { status: agentStatus });
  }) as jest.Mock;
});

test('a service account signs its token request with RS256', async () => {
  await configureAgent({ email: 'bot@p.test', privateKey, projectId: 'p' }).textQuery('Hello');

  const form = new URLSearchParams(requests[0]?.body);
  expect(form.get('grant_type')).toBe('urn:ietf:params:oauth:grant-type:jwt-bearer');
  expect(form.get('assertion')).toMatch(/^[\w-]+\.[\w-]+\.[\w-]+$/);
  const [header = '', claims = '', signature = ''] = String(form.get('assertion')).split('.');
  const decoded = (part: string) => Buffer.from(part, 'base64url');
  // Checked over the very text that was sent, not over a new encoding of the decoded parts.
  expect(verify('RSA-SHA256', Buffer.from(`${header}.${claims}`), publicKey, decoded(signature))).toBe(true);
  expect([header, claims].map((part) => JSON.parse(String(decoded(part))))).toEqual([
    { alg: 'RS256', typ: 'JWT' },
    {
      iss: 'bot@p.test',
      scope: 'https://www.googleapis.com/auth/dialogflow',
      aud: tokenService,
      iat: 1_800_000_000,
      exp: 1_800_003_600,
    },
  ]);
  expect(requests[1]?.headers.Authorization).toBe('Bearer token-1');
});

test('one token is requested, and reused until it expires or is rejected', async () => {
  const session = () => configureAgent({ email: 'reuse@p.test', privateKey, projectId: 'p' });
  const query = () => session().textQuery('Hello');
  // `prepare` and the first two queries overlap and must share one pending request; the third
  // query finds the cached token.
  session().prepare();
  await Promise.all([query(), query()]);
  await query();
  expect(tokenRequests()).toHaveLength(1);

  // After an hour the cached token is past its renewal time, so the query fetches `token-2`. The
  // 401 drops that one, and the last query needs `token-3`.
  jest.advanceTimersByTime(3600_000);
  agentStatus = 401;
  await expect(query()).rejects.toThrow('HTTP 401');
  agentStatus = 200;
  await query();
  expect(requests.at(-1)?.headers.Authorization).toBe('Bearer token-3');
});

test('without a service account the query goes to the agent’s address, with no credential', async () => {
  const response = await configureAgent({ email: '', privateKey: '', projectId: 'p' }).textQuery('Hello');
  expect(response.queryResult?.fulfillmentText).toBe('Hi');
  // The whole list is compared, so a token request or an `Authorization` header would fail the
  // test.
  expect(requests).toEqual([
    {
      method: 'POST',
      url: expect.stringMatching(
        /^http:\/\/demo\.test\/agent\/v2\/projects\/p\/agent\/sessions\/\w{1,36}:detectIntent$/,
      ),
      headers: { 'Content-Type': 'application/json' },
      body: '{"queryInput":{"text":{"text":"Hello","languageCode":"en-US"}}}',
    },
  ]);
});
