/*
 * Answers the cloud project's sign-in, account lookup and token refresh requests without storing
 * any accounts. The user id travels inside the ID token and also serves as the refresh token, so
 * lookup and refresh recover it from what the client sends back.
 */
import { randomUUID } from 'node:crypto';
import { json, type Service } from '../http';

const hour = 3600;
const part = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');

/** An unsigned token: nothing here checks it, and the SDK only reads its expiry. */
function tokens(uid: string) {
  // Token times are whole seconds, while `Date.now()` counts milliseconds.
  const now = Math.floor(Date.now() / 1000);
  const claims = { sub: uid, user_id: uid, iat: now, exp: now + hour, provider_id: 'anonymous' };
  return { idToken: [part({ alg: 'none' }), part(claims), 'demo'].join('.'), refreshToken: uid, localId: uid };
}

/** Anonymous sign-in to the cloud project. */
export const cloudAuth: Service = (path, call) => {
  if (path.endsWith('accounts:signUp')) return json({ ...tokens(randomUUID()), expiresIn: String(hour) });
  if (path.endsWith('accounts:lookup')) {
    const { idToken } = JSON.parse(String(call.body)) as { idToken: string };
    const claims = JSON.parse(String(Buffer.from(idToken.split('.')[1] ?? '', 'base64url'))) as { sub: string };
    return json({ users: [{ localId: claims.sub }] });
  }
  return undefined;
};

/** Refreshes an expired token. */
export const cloudTokens: Service = (_path, call) => {
  // This body is form-encoded, unlike the JSON of a lookup. Reusing the uid it carries keeps the
  // user the same after a refresh.
  const uid = new URLSearchParams(String(call.body)).get('refresh_token') ?? '';
  const { idToken, refreshToken } = tokens(uid);
  return json({
    id_token: idToken,
    access_token: idToken,
    refresh_token: refreshToken,
    expires_in: String(hour),
    user_id: uid,
  });
};
