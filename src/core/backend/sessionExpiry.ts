import { log, logError } from '@/core/log';
import { GetGlobalConstants } from '@/core/session/session';
import * as s from '@/core/values/shape';
import { toast } from '@/platform/feedback';
import { localStore } from '@/platform/storage/localStore';
import { messagesOf } from './result';

/** The backend's way to say that the session is over. */
const expiryMarker = 'Please try with new Bearer Token - from Trevalo';

/** True for the backend's notice that the session is over. */
export const saysExpired = (body: unknown) =>
  s.isRecord(body) && !('api_status_id' in body) && messagesOf(body)[0] === expiryMarker;

/**
 * `token` is the one that the request carried: a response to an earlier session says nothing about the current one.
 * Nor does one to a request without a token: a web tenant's user is signed in on the portal's page alone.
 */
export function endSessionIfExpired(body: unknown, token: string) {
  if (saysExpired(body) && token && token === GetGlobalConstants().ApiTokenValue) handleSessionExpiry();
}

let isSigningOut = false;

/** However many requests come back expired together, the user is signed out once. */
function handleSessionExpiry() {
  if (isSigningOut) return;
  isSigningOut = true;
  setTimeout(() => {
    isSigningOut = false;
  }, 2000);
  const text = 'Session has been expired';
  toast(text, { long: true });
  log(text);
  logOutF();
}

/** Forgets the session token, then shows the sign-in. */
export async function logOutF() {
  for (const step of [() => localStore.setItem('SessionToken', ''), () => GetGlobalConstants().SignOutF()]) {
    try {
      await step();
    } catch (error) {
      logError(error, 'logOutF');
    }
  }
  return true;
}
