/*
 * Sends text and event queries to a Dialogflow agent and obtains the access tokens that authorise
 * them. A session is a closure with an id and the contexts still to be sent; a query builds its
 * body from these, gets a token if the account can sign, and posts. Tokens are kept per account
 * email outside the sessions, in one map for those received and another for requests under way. A
 * 401 drops the cached token, so the next query fetches a new one; the rejected query is not
 * repeated.
 */
import { inTime } from '@/core/backend/inTime';
import { logError } from '@/core/log';
import { GetGlobalConstants } from '@/core/session/session';
import * as s from '@/core/values/shape';
import { settings } from '@/settings';

type AgentAccount = { email: string; privateKey: string; projectId: string };
type Context = { name: string; lifespan: number; parameters: Record<string, string> };

type AgentOptions = {
  /** Sent with the first query; the agent counts their lifespan down. */
  contexts?: Context[];
  /** Sent with every query. */
  permanentContexts?: Omit<Context, 'lifespan'>[];
};

const agentResponse = s.record({
  queryResult: s.optional({ queryText: s.text, fulfillmentText: s.text, fulfillmentMessages: s.list(s.unknown) }),
});
export type AgentResponse = s.Of<typeof agentResponse>;

export const agentLanguage = 'en-US';

/**
 * Starts a session with a Dialogflow agent. Without a service account the queries carry no credential, which is for a
 * relay that adds its own. Queries reject when they fail.
 */
export function configureAgent(account: AgentAccount, { contexts = [], permanentContexts = [] }: AgentOptions = {}) {
  const sessionId = Date.now().toString(36) + Math.random().toString(36).slice(2);
  const session = `projects/${account.projectId}/agent/sessions/${sessionId}`;
  // A copy, because sending empties it and the caller's array must stay as it was.
  const unsent = [...contexts];
  const isSigned = Boolean(account.email && account.privateKey);

  async function detectIntent(queryInput: object): Promise<AgentResponse> {
    // `splice(0)` empties the list before the first `await`, so an overlapping query can't send
    // the same contexts again. Permanent contexts last for one query and are renewed by the next.
    const active = [...unsent.splice(0), ...permanentContexts.map((context) => ({ ...context, lifespan: 1 }))].map(
      ({ name, lifespan, parameters }) => ({
        name: `${session}/contexts/${name}`,
        lifespanCount: lifespan,
        parameters,
      }),
    );
    // `JSON.stringify` leaves out an undefined member, so without contexts the body has no
    // `queryParams`.
    const body = JSON.stringify({ queryInput, queryParams: active.length > 0 ? { contexts: active } : undefined });
    try {
      const headers: Record<string, string> = { 'Content-Type': 'application/json' };
      if (isSigned) headers.Authorization = `Bearer ${await accessToken(account)}`;
      return agentResponse(await postJson(`${settings.agents.address}v2/${session}:detectIntent`, headers, body));
    } catch (error) {
      if (error instanceof Unauthorised) tokens.delete(account.email);
      throw error;
    }
  }

  return {
    /** Gets the access token ahead of the first query, which would otherwise stall on the signing. */
    prepare() {
      // A failure is only logged, since nobody awaits this call. The next query then makes its own
      // attempt.
      if (isSigned) accessToken(account).catch((error) => logError(error, 'Agent token'));
    },
    textQuery: (text: string) => detectIntent({ text: { text, languageCode: agentLanguage } }),
    eventQuery: (name: string) => detectIntent({ event: { name, languageCode: agentLanguage } }),
  };
}

const tokenService = 'https://oauth2.googleapis.com/token';
const tokenResponse = s.record({ access_token: s.text, expires_in: s.number });

/** By account. They outlive the sessions, because signing is slow on a phone. */
const tokens = new Map<string, { value: string; renewAt: number }>();
const tokenRequests = new Map<string, Promise<string>>();

async function accessToken(account: AgentAccount) {
  const { email } = account;
  const cached = tokens.get(email);
  if (cached && Date.now() < cached.renewAt) return cached.value;
  // The entry is removed on failure too, so a later caller doesn't get an old rejection. `finally`
  // runs its callback asynchronously, hence after the `set` below.
  const request = tokenRequests.get(email) ?? requestToken(account).finally(() => tokenRequests.delete(email));
  tokenRequests.set(email, request);
  return request;
}

async function requestToken({ email, privateKey }: AgentAccount) {
  // Imported on demand, so sessions without a service account never load the signing library.
  const { signedToken } = await import('./rs256');
  const iat = Math.floor(Date.now() / 1000);
  const scope = 'https://www.googleapis.com/auth/dialogflow';
  const assertion = signedToken({ iss: email, scope, aud: tokenService, iat, exp: iat + 3600 }, privateKey);
  const { access_token: value, expires_in } = tokenResponse(
    await postJson(
      tokenService,
      { 'Content-Type': 'application/x-www-form-urlencoded' },
      `grant_type=${encodeURIComponent('urn:ietf:params:oauth:grant-type:jwt-bearer')}&assertion=${assertion}`,
    ),
  );
  // Counts from the signing and renews a minute early: an `iat` of 1,800,000,000 with 3600 seconds
  // gives 1,800,003,540,000 in milliseconds.
  tokens.set(email, { value, renewAt: (iat + expires_in - 60) * 1000 });
  return value;
}

/**
 * Lets `detectIntent` tell a rejected token from other failures, which leave the cache alone.
 */
class Unauthorised extends Error {}

async function postJson(url: string, headers: Record<string, string>, body: string): Promise<unknown> {
  const response = await inTime(fetch(url, { method: 'POST', headers, body }), GetGlobalConstants().APICallWaitFor);
  if (response.ok) return response.json();
  const reason = `HTTP ${response.status} from ${url}`;
  throw response.status === 401 ? new Unauthorised(reason) : new Error(reason);
}
